/*
 * Checks two small windows by what they say and what they set off. The quit dialog counts down in
 * its text and then ends the program unless it is cancelled, and the quest dialog names the quests
 * that are still required.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.ui;

/// <summary>Small windows that several screens open.</summary>
public class SmallDialogTests : GameTest
{
    [Fact]
    public void The_program_ends_when_the_countdown_has_run_down()
    {
        DialogManager.Open(ApplicationQuitDialog.Build("終わり", 2, null));
        Assert.Contains("\n\n2秒後に", Find("MainText").Get<Label>()!.Text);
        // A little more than a second, so that the count has surely gone from 2 to 1 while the end
        // is still to come.
        Play(1.1);
        Assert.Equal((true, false), (Find("MainText").Get<Label>()!.Text.Contains("\n\n1秒後に"), Stage.IsLeaving));
        Play(1);
        Assert.True(Stage.IsLeaving);
    }

    [Fact]
    public void Whoever_stops_the_countdown_goes_on_playing()
    {
        bool goesOn = false;
        DialogManager.Open(ApplicationQuitDialog.Build("終わり", 1, () => goesOn = true));
        Play(0.5);
        Tap("CancelButton");
        // Twice the length of the countdown, so that one still running would have ended the
        // program by now.
        Play(2);
        Assert.Equal((true, false, false), (goesOn, Stage.IsLeaving, DialogManager.isOpenAnyDialog));
    }

    [Theory]
    [InlineData(0, "クエストマスターが取得できません。")]
    [InlineData(6, "・")]
    public void Four_quests_at_most_are_named_that_are_still_to_be_won(int quests, string begins)
    {
        // With no quest on record none counts as won, so all six given are open and four lines
        // remain. With none given, one sentence stands instead.
        SampleGame.LogIn().quests.Clear();
        DialogManager.Open(CheckRequiredQuestDialog.Build(MasterVO.Instance.quest_masters.GetRange(0, quests)));
        string told = Find("MainTextObj").Get<Label>()!.Text;
        Assert.StartsWith(begins, told);
        Assert.Equal(quests == 0 ? 1 : 4, told.Split('\n').Length);
    }
}
