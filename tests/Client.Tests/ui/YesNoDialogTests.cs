/*
 * Checks the dialog with two answers: which action runs, that it runs once, and that the dialog
 * closes afterwards. Each action writes a word into the answers list, so the list shows both what
 * ran and how often. The spans played between the calls decide whether a tap meets an open dialog.
 */
using Orvane.SceneController;

namespace Client.Tests.ui;

public class YesNoDialogTests : GameTest
{
    private readonly List<string> answers = [];

    [Theory]
    [InlineData("YesButton", "yes")]
    [InlineData("NoButton", "no")]
    [InlineData("beside the dialog", "no")]
    public void Each_answer_runs_its_action_and_closes(string where, string answer)
    {
        Open();
        Play(0.3);
        // This text is no node's name; it stands for a point beside the window, which counts as
        // "no".
        if (where == "beside the dialog")
            Tap(new System.Numerics.Vector2(-500, 0));
        else
            Tap(where);
        // The action has run with the tap itself, before the closing is played.
        Assert.Equal([answer], answers);
        Play(0.3);
        Assert.False(IsShown("YesNoDialog(Clone)"));
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    [Fact]
    public void Taps_while_it_opens_or_closes_do_not_count()
    {
        Open();
        Play(0.1);
        Tap("YesButton");
        Assert.Empty(answers);

        Pause();
        Tap("YesButton");
        // The first tap has begun the closing, so this one and the "no" after it are dropped.
        Tap("YesButton");
        Tap("NoButton");
        Assert.Equal(["yes"], answers);
    }

    [Fact]
    public void It_opens_and_closes_while_the_game_stands_still()
    {
        Stage.Clock.Scale = 0;
        Open();
        Play(0.3);
        Tap("NoButton");
        Play(0.3);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    [Fact]
    public void Without_actions_it_just_closes()
    {
        DialogManager.Open(YesNoDialog.Build("確認", "？", null, null, "はい", "いいえ"));
        Play(0.3);
        Tap("YesButton");
        Play(0.3);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    private void Open() =>
        DialogManager.Open(YesNoDialog.Build("確認", "続けますか？", () => answers.Add("yes"), () => answers.Add("no"), "はい", "いいえ"));
}
