/*
 * Checks the screen on which a player picks what he wants from a draw, set up by
 * GachaSelectScreenSample in a named state. The tests call the screen's handlers or tap its items,
 * then read its labels and the position of its list.
 */
using Engine;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Gacha;

namespace Client.Tests.gacha;

public class ChoiceTests : GameTest
{
    [Fact]
    public void Whoever_looks_closer_at_an_offered_fighter_sees_at_which_level_he_comes()
    {
        var sample = new GachaSelectScreenSample();
        sample.Show(Stage);
        Play(1);
        sample.Enter(Stage, "details");
        Play(0.5);
        Assert.Equal("Lv.1", Find("LevelText").Get<Label>()!.Text);
    }

    [Fact]
    public void The_list_slides_away_and_back()
    {
        new GachaSelectScreenSample().Show(Stage);
        Play(0.5);
        var window = Stage.Root.GetBelow<GachaSelectUnitListWindow>()!;
        window.Close();
        // After 0.05 seconds the list is still sliding and counts as shown; the flag falls only
        // with the slide finished, 0.15 seconds after Close.
        Play(0.05);
        Assert.True(window.isShowWindow);
        Play(0.1);
        Assert.Equal((false, GachaSelectUnitListWindow.CLOSE_ANCHORED_Y), (window.isShowWindow, window.Node.Position.Y));
        window.Show();
        Play(0.2);
        Assert.Equal((true, GachaSelectUnitListWindow.SHOW_ANCHORED_Y), (window.isShowWindow, window.Node.Position.Y));
    }

    [Fact]
    public void Nobody_picks_more_than_he_may_and_a_tap_on_a_pick_lays_it_back()
    {
        var sample = new GachaSelectScreenSample();
        sample.Show(Stage);
        Play(1);
        TapPick();
        Assert.Equal("1/3", Find("CounterText").Get<Label>()!.Text);

        sample.Enter(Stage, "books");
        Play(1);
        // One book is the limit and one is picked already, so this further choice leaves the
        // counter at 1/1 and the text names the limit.
        Stage.Root.GetBelow<GachaSelectScreen>()!.OnClickListItem(MasterVO.Instance.ItemMasterDic["code_item_0100_0000_02"]);
        Play(0.1);
        Assert.Equal("1/1", Find("CounterText").Get<Label>()!.Text);
        Assert.Equal("選べるスキル書は1冊までです", Find("UsualText").Get<Label>()!.Text);

        TapPick();
        Assert.Equal("0/1", Find("CounterText").Get<Label>()!.Text);

        void TapPick()
        {
            // Looked up at each call, so it is whichever pick comes first by then.
            var pick = Find("SelectedUnitIconParent").GetBelow<GachaSelectUnitListItem>()!.Node;
            Tap(pick.ToStage(pick.Rect.Centre));
        }
    }
}
