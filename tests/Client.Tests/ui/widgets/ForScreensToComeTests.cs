/*
 * Runs a table of small cases against components, one theory row per case. Each entry in cases
 * pairs a function with the value it must return; Names hands the keys to the test runner, and the
 * test looks the function up again by name. After comparing the result the test lets assets finish
 * loading and then, going by the beginning of the name, expects the complaint that the case leaves
 * in the log. Renaming a case therefore means checking those beginnings too.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Common;
using Scenes.Shared;
using Scenes.Shared.Icon;
using Scenes.Shared.UnitList;

namespace Client.Tests.ui.widgets;

/// <summary>What is there for other screens and no screen calls yet.</summary>
public class ForScreensToComeTests() : GameTest(Path.Combine(ContentFolders.Root, "tests", "Client.Tests", "ui", "widgets", "content"))
{
    /// <summary>
    /// Results are compared as objects, so Seen needs the very type that Do returns, such as 56f
    /// for a scale or a tuple with the same element types.
    /// </summary>
    private static readonly Dictionary<string, (Func<Stage, object?> Do, object? Seen)> cases = new()
    {
        ["a gap in a list of values"] = (
            static _ =>
            {
                var line = Dialogs.New<StatusListItem>();
                // Sets a text first, so that the empty label afterwards is the work of InsertGap
                // and not just an untouched label.
                line.SetLabel("攻撃力");
                line.InsertGap();
                return line.Node.GetBelow<Label>()!.Text;
            },
            ""
        ),
        ["a stamp's place, where no badge shows it"] = (
            static _ =>
            {
                // A bare node has no badge to write to; the number must be kept all the same.
                var icon = new Node("Icon").Add<StampIcon>();
                icon.SetEditNum(12);
                return icon._editListNum;
            },
            12
        ),
        ["those who fight, not their supporters"] = (
            static stage =>
            {
                var row = stage.Assets.Template("templates/PartyRow").Create<PartyEditItem>();
                row.EditBattleUnits();
                return (row.Node.Find("PartyBattleUnits")!.Active, row.Node.Find("PartySupportUnits")!.Active);
            },
            (true, false)
        ),
        ["a title's ground"] = (static _ => new Node("Ground").Add<TitleBgResize>().Node.Scale.Y, 56f),
        ["a layout with nothing to copy"] = (
            static _ =>
            {
                var copier = new Node("Layout").Add<LayoutCopier>();
                copier.CreateCopies();
                return copier.Node.ChildCount;
            },
            0
        ),
        ["a piece of the garden that is drawn smaller"] = (
            static _ =>
            {
                var icon = Dialogs.New<GardenObjectIcon>();
                icon.SetGardenObjectIcon(new ItemMasterVO { image_name = "furniture_111111" });
                // hiddenToo lets the search find an image whose node is not active.
                var image = icon.Node.GetBelow<Image>(hiddenToo: true)!.Node;
                // The sizes are rounded to a tenth so that float error doesn't fail the
                // comparison. The height is taken relative to the icon, so the icon's own place on
                // the stage doesn't matter.
                return (MathF.Round(image.Width, 1), MathF.Round(image.Height, 1), image.StagePosition.Y - icon.Node.StagePosition.Y);
            },
            (115.2f, 115.2f, 15f)
        ),
        ["a tab's clothes"] = (
            static stage =>
            {
                var tab = stage.Assets.Template("templates/SkinnedTab").Create<RankingRewardToggle>(stage.Root);
                var (back, chosen) = (tab.Node[0].Get<Image>()!, tab.Node[1].Get<Image>()!);
                // Remembers both pictures as the template brings them. The normal look has to
                // change both, and the left look has to bring these same two back.
                var (left, leftChosen) = (back.Picture, chosen.Picture);
                tab.SetImageToNormalToggle();
                bool hasChanged = back.Picture != left && chosen.Picture != leftChosen;
                tab.SetImageToLeftToggle();
                return (hasChanged, back.Picture == left, chosen.Picture == leftChosen);
            },
            (true, true, true)
        ),
        ["a switch that nobody listens to"] = (
            static _ =>
            {
                // The cast gives the bare null a type, which settles the overload. Returning at
                // all is the result here; the complaint is checked in the test.
                new Node("Switch").Add<AutoDeployGroupItem>().Initialize((Action<bool, AutoDeployGroupItem.AttrGroupType>?)null);
                return null;
            },
            null
        ),
    };

    /// <summary>
    /// Strings go to the runner instead of the functions, which gives each row a readable name.
    /// </summary>
    public static TheoryData<string> Names => [.. cases.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void It_does_what_it_promises(string name)
    {
        var (act, seen) = cases[name];
        Assert.Equal(seen, act(Stage));
        if (name.StartsWith("a layout", StringComparison.Ordinal))
            Expect("コピーするオブジェクトが設定されていません");
        // Pictures load after the call has returned, so a missing one is complained about only
        // once the assets have been awaited.
        Play(0.1);
        PictureTaker.AwaitAssets(Stage);
        // Nothing in today's shops has that number.
        if (name.StartsWith("a piece", StringComparison.Ordinal))
            Expect("th_furniture_111111");
        if (name.StartsWith("a tab's", StringComparison.Ordinal))
            Expect("中間選択中画像がアタッチされていません");
        if (name.StartsWith("a switch", StringComparison.Ordinal))
            Expect("トグルが押された際の挙動が設定されていません");
    }
}
