/*
 * Checks the small pieces that present what a draw brought: stamp rewards, the drum dialog, the
 * books on the shelf, the stamp card, the history and the showcase of featured things. Most tests
 * build one piece by itself on a sheet or through its sample, give it a reward and click it,
 * without running a whole draw. Reward makes the reward for a fighter, with or without the mark
 * that he has reached his highest level.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Gacha;
using Scenes.GachaResult;

namespace Client.Tests.gacha;

/// <summary>What was drawn, piece by piece.</summary>
public class DrawnThingsTests : GameTest
{
    /// <summary>Where fighters were drawn everybody steps forth; where things were, only who has learnt something.</summary>
    [Theory]
    [InlineData(true, "UnitGetScreen(Clone)")]
    [InlineData(false, "GetItemDialog(Clone)")]
    public void Of_fighters_who_can_learn_no_more_a_stamp_tells(bool introducesAll, string shown)
    {
        SampleGame.LogIn();
        // The fighter is at his highest level, so he has learnt nothing new. He still steps forth
        // when all are introduced; otherwise a dialog tells of him.
        StampRewards.Show([Reward(App.core.unitVOs[0], isMaxLevel: true)], introducesAll: introducesAll);
        Play(0.5);
        Assert.True(IsShown(shown));
    }

    [Fact]
    public void Taps_on_the_turning_drum_show_nothing_and_close_nothing()
    {
        var sample = new GetItemGachaDialogSample();
        sample.Show(Stage);
        Play(0.5);
        var dialog = Stage.Root.GetBelow<GetItemGachaDialog>()!;
        // The first click falls on the turning drum and the second only 0.1 seconds after it has
        // opened; neither may close the dialog. The third, half a second later, does.
        dialog.OnClick();
        sample.Enter(Stage, "opened");
        Play(0.1);
        dialog.OnClick();
        Play(0.5);
        Assert.True(IsShown("GetItemGachaDialog(Clone)"));
        dialog.OnClick();
        Play(0.5);
        Assert.False(IsShown("GetItemGachaDialog(Clone)"));
    }

    /// <summary>The soul of a known fighter tells of his skills as he himself does; an empty book has nothing to show.</summary>
    [Theory]
    [InlineData("unit", true, true)]
    [InlineData("soul", true, true)]
    [InlineData("thing", false, true)]
    [InlineData("nothing", false, false)]
    public void A_book_on_the_shelf_tells_what_it_holds(string held, bool hasMark, bool opens)
    {
        var book = PartSheet.Open(Stage).Add<FooterGachaRewardListItem>();
        int opened = 0;
        // The last case passes a reward with nothing in it, for which a click must not reach the
        // callback. The others call it exactly once, which is why calls are counted instead of
        // noted as true.
        book.Init(
            held switch
            {
                "unit" => Reward(App.core.unitVOs[0], isMaxLevel: false),
                "soul" => new() { item = new("code_item_0020_3311_01", 1), quantity = 1 },
                "thing" => new() { item = new("code_item_1999_0001", 1), quantity = 1 },
                _ => new(),
            },
            _ => opened++
        );
        // Hiding the book and showing it again before it opens must not lose what Init has set.
        book.Node.Active = false;
        book.Node.Active = true;
        book.Open();
        Play(0.5);
        book.OnClick();
        Assert.Equal((hasMark, opens ? 1 : 0), (IsShown("HeartGO"), opened));
    }

    /// <summary>It tells how many the player has.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Stamps_and_past_draws_tell_of_a_book_as_of_any_thing(bool isStamp)
    {
        const string book = "code_item_0100_0000_01";
        if (isStamp)
        {
            var stamp = PartSheet.Open(Stage).Add<GachaStampCardItem>();
            stamp.Initialize(book, 1, isReceived: false, isGetEffect: false);
            stamp.OnClick();
        }
        else
        {
            new GachaHistoryDialogSample().Show(Stage);
            Play(0.5);
            string name = MasterVO.Instance.ItemMasterDic[book].name;
            // A row is known by its text alone: the one with a label that equals the item's name
            // is the book's.
            Stage
                .Root.GetAllBelow<GachaHistoryListItem>()
                .Find(row => row.Node.GetAllBelow<Label>().Exists(label => label.Text == name))!
                .OnClickDetailButton();
        }
        Play(0.5);
        Assert.True(IsShown("ItemDetailDialog(Clone)"));
    }

    /// <summary>Three have icons; the others come with the next taps.</summary>
    [Fact]
    public void All_that_a_draw_features_comes_round()
    {
        SampleGame.LogIn();
        // Five are taken, more than there are icons, so that some have to move up from behind.
        string[] weapons =
        [
            .. MasterVO
                .Instance.item_masters.Where(static item => item.weaponMaster is { isOnlyProduceItem: false })
                .Take(5)
                .Select(static item => item.code),
        ];
        var showcase = Dialogs.New<ItemIntroduction>(SceneLoader.Instance.mainContentGO);
        showcase.Show(new() { name = "", recommended_item_codes = [.. weapons] });
        var seen = new List<string>();
        foreach (string _ in weapons)
        {
            // Noted before the tap, so the first is the one shown without any. Five entries in the
            // order given mean that none was skipped or came twice; the two seconds let one change
            // end before the next tap.
            seen.Add(showcase.Shown!.code);
            showcase.OnClickRecommendedArea();
            Play(2);
        }
        Assert.Equal(weapons, seen);
        Assert.Equal(PickUpFace.Most, showcase.Node.GetAllBelow<PickUpFace>().Count);
    }

    private static GachaResultRewardVO Reward(UnitVO unit, bool isMaxLevel) =>
        new()
        {
            unit = unit,
            isMaxLevel = isMaxLevel,
            quantity = 1,
        };
}
