/*
 * Opens the dialog with advice on a tower and checks its layout and its unit icons. Both tests
 * build it from the template, initialize it before it is opened and then play half a second so
 * that it can be measured and tapped.
 */
using Engine;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.World;

namespace Client.Tests.towers;

public class TowerDescriptionDialogTests : GameTest
{
    public TowerDescriptionDialogTests() => SampleGame.Begin();

    /// <summary>
    /// The page has ten rules at least: one line still gets 10, while 14 lines get 14 and have to
    /// scroll.
    /// </summary>
    [Theory]
    [InlineData(1, 10)]
    [InlineData(14, 14)]
    public void Each_line_stands_on_its_rule_and_a_long_note_scrolls(int lines, int rules)
    {
        var advice = Dialogs.New<TowerDescriptionDialog>();
        advice.Initialize(string.Join('\n', Enumerable.Repeat("火に弱い。", lines)), [], rule: "");
        DialogManager.Open(advice);
        Play(0.5);
        var page = Find("UnderScoreParent");
        Assert.Equal(rules, page.ChildCount);
        // Text and rules must keep the same step, or the lines would drift off them; one unit of
        // difference is allowed over the whole text.
        Assert.Equal(page[0].Height * lines, Find("DescriptionText").Get<Label>()!.PreferredSize.Y, 1f);
        Assert.Equal(lines > 10, Find("Note").Get<ScrollView>()!.Follows(System.Numerics.Vector2.UnitY));
    }

    [Fact]
    public void A_tap_on_who_is_advised_tells_what_he_may_become()
    {
        var advice = Dialogs.New<TowerDescriptionDialog>();
        advice.Initialize("火に弱い。", ["code_unit_3312_01", "code_unit_3232_01"], rule: "");
        DialogManager.Open(advice);
        Play(0.5);

        // Index 1 is the second icon, so it must be the second code that is told of.
        Tap(advice.Node.Find("UnitIconParent")![1].StagePosition);
        Play(0.5);

        var unit = MasterVO.Instance.UnitMasterDic["code_unit_3232_01"];
        Assert.Equal((unit.name, $"親愛度 {unit.limitGrade}"), (Text("UnitName"), Text("LoveText")));
    }
}
