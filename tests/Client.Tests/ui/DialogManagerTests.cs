/*
 * Checks how dialogs queue, open, close and darken what lies below them, and which taps they heed.
 * DialogManager is shared and static: Open shows a dialog or holds it back while another is on its
 * way, and closing lets the next one come. Backdrops live under a parent of their own, apart from
 * the dialogs. Time passes only through Play and Frame, so the seconds between the calls decide
 * whether a dialog is still opening, open or closing. Most tests use Build for a plain dialog and
 * open it themselves.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;

namespace Client.Tests.ui;

public class DialogManagerTests : GameTest
{
    [Fact]
    public void Dialogs_of_one_instant_come_one_after_another()
    {
        var first = Build("first");
        var second = Build("second");
        DialogManager.Open(first);
        DialogManager.Open(second);
        // The first has only begun to open, so the second waits, inactive, until the first is
        // closed.
        Assert.False(second.Node.Active);

        Play(0.3);
        DialogManager.Close();
        Play(0.3);
        Assert.True(second.Node.Active);
        Play(0.3);
        Assert.Equal(DialogBase.Mode.Opened, second.mode);
    }

    [Fact]
    public void One_that_is_never_opened_does_not_lie_over_the_scene()
    {
        var (broken, late, open) = (Dialogs.New<ConfirmDialog>(), Dialogs.NewForLater<ConfirmDialog>(), Dialogs.New<ConfirmDialog>());
        DialogManager.Open(open);
        Play(0.2);
        // The engine's comparison with null is true for a destroyed node as well. That is how the
        // one made with New and never opened shows that it is gone, while the one made for later
        // is kept.
        Assert.Equal((false, true, true), (broken != null, late != null, open != null));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nothing_waits_for_one_that_was_gone_at_once(bool isSweptAway)
    {
        // The first goes in the same instant in which it was opened. If the queue still counted it
        // as opening, the second would wait for something that never ends.
        DialogManager.Open(Build("first"));
        if (isSweptAway)
            DialogManager.DestroyChildObjects();
        else
            DialogManager.CloseWithoutAnimation();
        var second = Build("second");
        DialogManager.Open(second);
        Assert.True(second.Node.Active);
    }

    [Fact]
    public void What_runs_in_a_dialog_begins_when_its_turn_comes()
    {
        DialogManager.Open(Build("first"));
        var second = new Node("second").Add<Telling>();
        DialogManager.Open(second);
        Play(0.3);
        // The routine takes 0.1 seconds and 0.3 have passed, so had it begun with Open, the news
        // would be here already.
        Assert.Equal("", second.Told);
        DialogManager.Close();
        Play(0.6);
        Assert.Equal("news", second.Told);
    }

    [Fact]
    public void The_lowest_backdrop_is_dark_and_one_over_another_half_so()
    {
        DialogManager.Open(Build("first"));
        Play(0.1);
        DialogManager.Open(Build("second"));
        // The lower one comes first: full darkness for it and half for the one above, so that the
        // two do not add up to black.
        Assert.Equal([1f, 0.5f], Backdrops().Select(backdrop => backdrop.Node.Opacity));
    }

    [Fact]
    public void A_backdrop_goes_with_its_dialog()
    {
        DialogManager.Open(Build("first"));
        Assert.Single(Backdrops());
        Play(0.3);
        DialogManager.Close();
        // One frame is enough for the backdrop to be off the list, long before a closing dialog
        // has faded.
        Frame();
        Assert.Empty(Backdrops());
    }

    [Fact]
    public void Whoever_made_room_for_something_is_there_again_when_all_above_has_closed()
    {
        var (lowest, upper, between) = (Build("lowest"), Build("upper"), Build("between"));
        DialogManager.Open(lowest);
        Play(0.3);
        DialogManager.Open(upper);
        Play(0.3);
        DialogManager.SetChildObjectsActive(false);
        DialogManager.Open(between);
        Play(0.3);
        // The lower ones return while the one in between is still open. Closing it and then the
        // upper one must leave the lowest on top again.
        DialogManager.SetChildObjectsActive(true);
        between.Close();
        Play(0.3);
        upper.Close();
        Play(0.3);
        Assert.Same(lowest.Node, DialogManager.instance.GetTopDialog());
    }

    [Fact]
    public void Night_falls_and_lifts_with_the_dialog()
    {
        var dialog = Build("first");
        DialogManager.Open(dialog);
        // Taken now, because the backdrop can not be found any more once the dialog closes, while
        // its look is still fading.
        var night = Backdrops()[0].Node.Find("Look")!;
        Play(0.08);
        Assert.InRange(night.Opacity, 0.3f, 0.7f);
        Play(0.3);
        Assert.Equal(1, night.Opacity);

        dialog.Close();
        Play(0.08);
        Assert.InRange(night.Opacity, 0.3f, 0.7f);
        Play(0.2);
        // The variable still refers to the node, but a destroyed one compares equal to null.
        Assert.True(night == null);
    }

    [Fact]
    public void A_dialog_closes_faster_than_it_opens()
    {
        var dialog = Build("first");
        DialogManager.Open(dialog);
        // Opening is not over after 0.19 seconds, whereas closing, begun below, is still going
        // after 0.11 and done after 0.18.
        Play(0.19);
        Assert.Equal(DialogBase.Mode.Opening, dialog.mode);
        Play(0.1);
        dialog.Close();
        Play(0.11);
        Assert.Equal(DialogBase.Mode.Closing, dialog.mode);
        Play(0.07);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    [Fact]
    public void A_tap_beside_a_dialog_that_must_be_answered_does_nothing()
    {
        // In other tests a tap at this place closes the dialog; the flag is what turns it off
        // here.
        DialogManager.Open(Build("first"), cannotCloseByModal: true);
        Play(0.3);
        Tap(new System.Numerics.Vector2(-500, 0));
        Play(0.3);
        Assert.True(DialogManager.isOpenAnyDialog);
    }

    /// <summary>
    /// The values are the pause before each further tap, the number of such taps and the delay
    /// between the first tap and the dialog. With 0.3 and 2, taps come about 0.3 and 0.7 seconds
    /// after the opening, and neither may close it.
    /// </summary>
    [Theory]
    [InlineData(0.1, 1)]
    [InlineData(0.3, 1)]
    [InlineData(0.3, 2)]
    // He wasn't sure that he was heard.
    [InlineData(0.7, 1)]
    // The answer was late: nobody is quick enough to mean what is still opening.
    [InlineData(0.1, 1, 0.6)]
    public void Further_taps_in_one_place_do_not_close_what_the_first_has_opened(double later, int more, double answersAfter = 0)
    {
        var place = new System.Numerics.Vector2(-500, 0);
        Tap(place);
        Play(answersAfter);
        DialogManager.Open(Build("first"));
        for (; more > 0; more--)
        {
            Play(later);
            // The finger stays down for 0.06 seconds, as a real one does, so press and release
            // fall into different frames.
            Stage.Pointer.Down(place);
            Play(0.06);
            Stage.Pointer.Up(place);
            Frame();
        }
        Play(0.3);
        Assert.True(DialogManager.isOpenAnyDialog);
        // After a second of rest the same place must work again, or the dialog could not be closed
        // there at all.
        Play(1);
        Tap(place);
        Play(0.3);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    /// <summary>The answer lies under his finger, first in what opens and then in what comes to light.</summary>
    [Fact]
    public void Whoever_taps_on_in_one_place_answers_no_question()
    {
        int answers = 0;
        var place = System.Numerics.Vector2.Zero;
        // The first tap is made before any question is there. The answer then opens at this very
        // place, and the two taps after it must not press it.
        Tap(place);
        DialogManager.Open(Question("first"));
        TapOn();
        Assert.Equal(0, answers);

        DialogManager.Open(Question("second"));
        Play(1);
        // After a full second this tap is meant and answers the second question. The first comes
        // to light with its answer in the same place, so the two taps that follow must count for
        // nothing.
        Tap(place);
        TapOn();
        Assert.Equal(1, answers);
        // A pause of 0.6 seconds is enough for a tap to count again, while the 0.3 between the
        // taps before was not.
        Play(0.6);
        Tap(place);
        Play(0.3);
        Assert.Equal(2, answers);
        Assert.False(DialogManager.isOpenAnyDialog);

        void TapOn()
        {
            for (int more = 0; more < 2; more++)
            {
                Play(0.3);
                Tap(place);
            }
        }

        DialogBase Question(string name)
        {
            var dialog = Build(name);
            var answer = new Node("Answer", dialog.Node) { Width = 300, Height = 100 };
            answer.Add<TapArea>();
            answer
                .Add<Button>()
                .Click.Add(() =>
                {
                    answers++;
                    dialog.Close();
                });
            return dialog;
        }
    }

    /// <summary>Each is closed by a tap beside it, and the next one opens.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_taps_his_way_through_several_is_not_held_up(bool haveComeTogether)
    {
        var place = new System.Numerics.Vector2(-500, 0);
        List<DialogBase> several = [Build("first"), Build("second"), Build("third")];
        // Three dialogs can line up in two ways: each opened on its own in one instant, or handed
        // over as a list. Both must go equally fast.
        if (haveComeTogether)
            several.ForEach(static dialog => DialogManager.Open(dialog, createModal: true));
        else
            DialogManager.OpenMultiple(several, createModal: true);
        double begun = Stage.Clock.Real;
        // The limit of ten seconds ends the loop if a dialog can not be closed, and the check
        // below then fails.
        while (DialogManager.isOpenAnyDialog && Stage.Clock.Real - begun < 10)
        {
            Tap(place);
            Play(0.1);
        }
        // Taps come about every 0.1 seconds in one place. The guard against hasty taps must not be
        // renewed by each of them, or the dialogs would never close.
        Assert.InRange(Stage.Clock.Real - begun, 0, 3.5);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_second_tap_of_a_double_one_does_not_press_what_the_first_has_uncovered(bool isDialog)
    {
        int pressed = 0;
        var place = new System.Numerics.Vector2(-500, 0);
        var host = SceneLoader.Instance.mainContentGO;
        if (isDialog)
        {
            var dialog = Build("below");
            DialogManager.Open(dialog);
            Play(1);
            // The button then lies in a dialog instead of the scene, since both can be uncovered
            // when the upper one closes.
            host = dialog.Node;
        }
        // It is so large that both places tapped below lie on it.
        var below = new Node("Below", host) { Width = 2000, Height = 2000 };
        below.Add<TapArea>();
        below.Add<Button>().Click.Add(() => pressed++);
        DialogManager.Open(Build("first"));
        Play(1);

        Tap(place);
        Play(0.25);
        // The upper dialog has gone by now, so one is open only if the button is in one.
        Assert.Equal(isDialog, DialogManager.isOpenAnyDialog);
        Tap(place);
        Assert.Equal(0, pressed);
        // A tap somewhere else is no second half of a double one, so it counts at once.
        Tap(place with { X = 400 });
        Assert.Equal(1, pressed);
        Play(0.5);
        // Half a second later the first place is free again as well.
        Tap(place);
        Assert.Equal(2, pressed);
    }

    [Fact]
    public void A_list_of_dialogs_opens_each_when_the_one_before_closes()
    {
        bool wasLast = false;
        var dialogs = new[] { Build("first"), Build("second") };
        DialogManager.OpenMultiple(dialogs, createModal: true, () => wasLast = true);
        Play(0.3);
        // The name is kept now, as the backdrop may be gone when it is compared with the next
        // one's.
        string backdrop = dialogs[0].modalObject!.Name;
        DialogManager.Close();
        Play(0.6);
        // The last action belongs to the end of the whole list, not to the close of the first
        // dialog.
        Assert.False(wasLast);
        Assert.Equal(DialogBase.Mode.Opened, dialogs[1].mode);
        // As dark as the first: nothing lies below it any more.
        Assert.Equal((backdrop, 1), (dialogs[1].modalObject!.Name, dialogs[1].modalObject!.Opacity));
        DialogManager.Close();
        Play(0.3);
        Assert.True(wasLast && !DialogManager.isOpenAnyDialog);
    }

    [Fact]
    public void Closing_all_forgets_no_dialog_that_is_still_opening()
    {
        DialogManager.Open(Build("first"));
        // The dialog is still opening, so this call leaves it alone. It must stay known to the
        // manager, so that the second call can close it.
        DialogManager.CloseAll();
        Play(0.3);
        Assert.True(DialogManager.isOpenAnyDialog);
        DialogManager.CloseAll();
        Play(0.5);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    [Fact]
    public void A_dialog_that_is_kept_can_be_opened_again_and_lets_the_next_one_come()
    {
        var kept = Build("kept");
        var next = Build("next");
        DialogManager.Open(kept);
        DialogManager.Open(next);
        Play(0.3);
        // This closes the dialog but keeps its node, so it can be opened once more, and it still
        // has to let the waiting one come.
        kept.CloseNotDestory();
        Play(0.6);
        Assert.Equal((DialogBase.Mode.Closed, DialogBase.Mode.Opened), (kept.mode, next.mode));

        next.Close();
        Play(0.3);
        DialogManager.Open(kept);
        Play(0.3);
        // Closing may have left it transparent, so the opacity is checked along with the mode.
        Assert.Equal((DialogBase.Mode.Opened, 1f), (kept.mode, kept.Node.Opacity));
    }

    [Fact]
    public void A_dialog_without_an_opening_that_was_held_back_is_seen_when_it_comes()
    {
        var first = Build("first");
        var second = Build("second");
        DialogManager.Open(first, skipOpenAnimation: true);
        DialogManager.Open(second, skipOpenAnimation: true);
        first.Close();
        Play(0.6);
        // No animation runs here that could raise the opacity, so a dialog hidden while it waited
        // might be open and yet unseen.
        Assert.Equal((DialogBase.Mode.Opened, 1f), (second.mode, second.Node.Opacity));
    }

    [Fact]
    public void A_dialog_that_closes_as_soon_as_it_is_open_answers_no_more_taps()
    {
        var dialog = Build("first");
        DialogManager.Open(dialog);
        // Goes frame by frame to close it in the first moment in which it counts as open.
        while (!dialog.EndOpen)
            Frame();
        dialog.Close();
        Play(0.1);
        Assert.Equal((DialogBase.Mode.Closing, false), (dialog.mode, dialog.Node.Interactive));
    }

    [Theory]
    [InlineData("closes it")]
    [InlineData("closes it at once")]
    [InlineData("opens another")]
    [InlineData("clears all")]
    public void An_answer_may_do_with_dialogs_what_it_likes(string what)
    {
        // The answer runs while the dialog is dealing with the tap, and it changes the very
        // dialogs that the manager is keeping.
        var dialog = YesNoDialog.Build("", "", Do, null, "はい", "いいえ");
        DialogManager.Open(dialog);
        Play(0.3);
        Tap("YesButton");
        Play(0.6);
        Assert.True(dialog == null);
        // Only the case that opens another leaves a dialog and its backdrop behind; after the
        // others both places are empty.
        Assert.Equal(what == "opens another" ? 1 : 0, DialogManager.instance.Node.ChildCount);
        Assert.Equal(what == "opens another" ? 1 : 0, Backdrops().Count);
        // The dialog's own close comes too late then, which is worth a warning and no more.
        Logged.Clear();

        void Do()
        {
            switch (what)
            {
                case "closes it":
                    DialogManager.Close();
                    break;
                case "closes it at once":
                    DialogManager.CloseWithoutAnimation();
                    break;
                case "opens another":
                    DialogManager.Open(Build("another"));
                    break;
                default:
                    DialogManager.DestroyChildObjects();
                    break;
            }
        }
    }

    /// <summary>
    /// A dialog whose routine starts when it is shown, so that a test can see when its turn has
    /// come.
    /// </summary>
    private sealed class Telling : DialogBase
    {
        public string Told { get; private set; } = "";

        protected override void OnShown() => StartRoutine(Tell());

        private IEnumerator<Wait> Tell()
        {
            yield return Wait.Seconds(0.1f);
            // Text is added and not set, so a routine that ran twice would read "newsnews".
            Told += "news";
        }
    }

    private List<DialogModal> Backdrops() => DialogManager.instance.modalParent.GetAllBelow<DialogModal>();

    /// <summary>
    /// Makes a dialog with no actions behind its buttons. The caller has to open it, and soon,
    /// since one that is left unopened does not last.
    /// </summary>
    private static YesNoDialog Build(string title) => YesNoDialog.Build(title, "", null, null, "はい", "いいえ");
}
