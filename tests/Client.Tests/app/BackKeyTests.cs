/*
 * Presses the back key and Enter and checks who answers: the top dialog, a page, a screen, or the
 * action given to App.SetAndroidBackAction. Most tests open something, let time pass with Play,
 * press a key through Stage and look at what is left. The time between presses matters twice:
 * dialogs need it to open and close, and a back press too soon after the last counted one is
 * dropped. That least gap is tested with its numbers as well.
 */
using Engine;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Scenes.Book;
using Scenes.Home.Achievement;
using Scenes.Shared;

namespace Client.Tests.app;

public class BackKeyTests : GameTest
{
    [Fact]
    public void It_answers_the_top_dialog_as_a_tap_beside_it_does()
    {
        int refusals = 0;
        // Only the refusal has a callback that counts, so one refusal proves that the back key was
        // taken as a no and not merely as closing.
        DialogManager.Open(YesNoDialog.Build("確認", "", null, () => refusals++, "はい", "いいえ"));
        Play(0.3);
        Stage.PressBack();
        Play(0.3);
        Assert.False(DialogManager.isOpenAnyDialog);
        Assert.Equal(1, refusals);
    }

    /// <param name="second">How many milliseconds after the first press that counts.</param>
    [Theory]
    [InlineData(150, 250, 2)]
    [InlineData(200, 350, 2)]
    [InlineData(200, 400, 3)]
    public void Presses_count_when_the_last_one_that_counted_lies_far_enough_back(int second, int third, int counted)
    {
        int presses = 0;
        App.SetAndroidBackAction(() => presses++);
        // At any time of a long run.
        Time.Advance(5);
        // With presses at 0, 150 and 250 the second is too early, but the third counts, since it
        // is measured from 0: two. With 0, 200 and 350 the third lies only 150 after the counted
        // second: two again. With 0, 200 and 400 all three count.
        int passed = 0;
        foreach (int press in new[] { 0, second, third })
        {
            // The clock takes steps in seconds, not moments: 0, 150 and 250 become steps of 0,
            // 0.15 and 0.1.
            Time.Advance((press - passed) / 1000.0);
            passed = press;
            App.Instance!.ClickAndroidEscapeButton();
        }
        Assert.Equal(counted, presses);
    }

    [Fact]
    public void It_closes_the_screen_that_a_window_has_made_room_for()
    {
        SampleGame.OpenHeader();
        DialogManager.Open(YesNoDialog.Build("確認", "", null, null, "はい", "いいえ"));
        Play(0.3);
        // The dialog is hidden but stays open, so the press has to go to the screen opened after
        // it. Once shown again, the dialog must still be there.
        DialogManager.SetChildObjectsActive(false);
        ScreenManager.Open(new Node("File").Add<ScreenBase>());

        Stage.PressBack();
        DialogManager.SetChildObjectsActive(true);

        Assert.False(ScreenManager.isOpenAnyScreen);
        Assert.True(IsShown("YesNoDialog(Clone)"));
    }

    [Fact]
    public void It_leaves_a_question_that_must_be_answered()
    {
        // With cannotCloseByModal the back key may not stand for the second button, and the dialog
        // has to outlast the press.
        DialogManager.Open(YesNoDialog.Build("確認", "", null, null, "リトライ", "諦める"), cannotCloseByModal: true);
        Play(0.3);
        Stage.PressBack();
        Play(0.3);
        Assert.True(DialogManager.isOpenAnyDialog);
    }

    [Fact]
    public void It_confirms_the_message_that_is_seen_and_then_belongs_to_the_screen_below_again()
    {
        var answers = new List<string>();
        App.SetAndroidBackAction(() => answers.Add("screen"));
        // No frame passes between the two, and they are then answered in the order in which they
        // were opened. Where time passes between openings, as in
        // Only_what_lies_on_top_answers_the_keys, the later one answers first.
        foreach (string message in new[] { "first", "second" })
            DialogManager.Open(ConfirmDialog.Build("確認", message, () => answers.Add(message), "決定"));
        // Two presses confirm the two messages; the third finds no dialog and reaches the screen's
        // action.
        for (int press = 0; press < 3; press++)
        {
            Play(0.5);
            Stage.PressBack();
        }
        App.SetAndroidBackAction(null);
        Assert.Equal(["first", "second", "screen"], answers);
    }

    [Fact]
    public void Enter_confirms_a_message_too()
    {
        bool isConfirmed = false;
        DialogManager.Open(ConfirmDialog.Build("確認", "名前は、1文字から8文字までです。", () => isConfirmed = true, "決定"));
        Play(0.5);
        Stage.PressKey('\r');
        Frame();
        Assert.True(isConfirmed);
        Play(0.5);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    /// <summary>The screen below has asked for the back key, and so has the message.</summary>
    [Fact]
    public void Only_what_lies_on_top_answers_the_keys()
    {
        var answers = new List<string>();
        App.SetAndroidBackAction(() => answers.Add("screen"));
        foreach (string message in new[] { "first", "second" })
        {
            DialogManager.Open(ConfirmDialog.Build("確認", message, () => answers.Add(message), "決定"));
            Play(0.5);
        }
        DialogManager.Open(YesNoDialog.Build("確認", "", null, () => answers.Add("no"), "はい", "いいえ"));
        Play(0.5);

        // The question on top has no answer for Enter, and the key must not fall through to the
        // messages below it.
        Stage.PressKey('\r');
        Play(0.5);
        Assert.Empty(answers);
        Stage.PressBack();
        Play(0.5);
        Stage.PressKey('\r');
        Play(0.5);
        // Back refuses the question, and Enter then confirms "second", which lies on top again.
        // "first" stays open.
        Assert.Equal(["no", "second"], answers);

        DialogManager.Open(YesNoDialog.Build("確認", "", null, null, "リトライ", "諦める"), cannotCloseByModal: true);
        Play(0.5);
        Stage.PressBack();
        Play(0.5);
        App.SetAndroidBackAction(null);
        // Still two answers, and two dialogs: "first" and the question that must be answered. The
        // back key has neither closed the question nor reached the message below.
        Assert.Equal((2, 2), (answers.Count, DialogManager.dialogBaseCollection.Count));
    }

    /// <summary>The page of a skill lies where the dialogs do, also when a mere screen has opened it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_closes_a_page_that_is_no_dialog_before_what_lies_below(bool isOverDialog)
    {
        SampleGame.LogIn();
        if (isOverDialog)
            DialogManager.Open(YesNoDialog.Build("確認", "", null, null, "はい", "いいえ"));
        Play(0.5);
        MissionTargets.OpenSkill("code_active_ability_3101_01_1_01");
        Play(0.5);

        // One press may close one layer only: the page goes, and a dialog below it, if there is
        // one, stays open.
        Stage.PressBack();
        Play(0.5);

        Assert.Null(Stage.Root.GetBelow<BookSkillDetailInfo>());
        Assert.Equal(isOverDialog, DialogManager.isOpenAnyDialog);
    }

    [Fact]
    public void Enter_confirms_no_message_that_a_tap_would_not_reach()
    {
        DialogManager.Open(ConfirmDialog.Build("確認", "", null, "決定"));
        Play(0.5);
        // The modal lies over the message and keeps taps from it, so Enter must do nothing until
        // it is hidden again.
        CanvasModal.Instance.Show();
        Stage.PressKey('\r');
        Play(0.5);
        Assert.True(DialogManager.isOpenAnyDialog);

        CanvasModal.Instance.Hide();
        Stage.PressKey('\r');
        Play(0.5);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    [Fact]
    public void On_the_title_it_asks_whether_to_leave_and_leaves_on_yes()
    {
        // Before the title has been loaded the same key must not bring up the question.
        Stage.PressBack();
        Assert.False(DialogManager.isOpenAnyDialog);

        SceneLoader.Instance.Begin("Initialize");
        // The scene's name alone is not enough: the switch must be over too before a key is
        // pressed.
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == "TapStart" && !SceneLoader.Instance.IsSwitching, "the title");
        Play(0.3);
        Stage.PressBack();
        Play(0.3);
        Assert.Equal("ゲームを終了します。よろしいですか？", Find("MainText").Get<Label>()!.Text);
        Tap("YesButton");
        Assert.True(Stage.IsLeaving);
    }

    [Fact]
    public void In_a_lesson_it_does_nothing()
    {
        int presses = 0;
        App.SetAndroidBackAction(() => presses++);
        TutorialPlayer.instance.tapLock.Active = true;
        Stage.PressBack();
        Assert.Equal(0, presses);

        TutorialPlayer.instance.tapLock.Active = false;
        // Longer than the least gap between two presses, so the next one can't be dropped for
        // coming too early.
        Play(0.3);
        Stage.PressBack();
        Assert.Equal(1, presses);
    }

    [Fact]
    public void A_second_press_within_a_fifth_of_a_second_does_not_count()
    {
        int presses = 0;
        App.SetAndroidBackAction(() => presses++);
        Stage.PressBack();
        // The presses come at 0, 0.15 and 0.2 seconds. The second is dropped and does not start
        // the gap anew, so the third counts: two in all. Here they go through Stage, not straight
        // to App.
        Frame(0.15);
        Stage.PressBack();
        Frame(0.05);
        Stage.PressBack();
        App.SetAndroidBackAction(null);
        Assert.Equal(2, presses);
    }
}
