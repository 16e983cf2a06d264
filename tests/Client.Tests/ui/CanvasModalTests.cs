/*
 * Checks the guards that catch taps in front of the screen and the header, and the switch for the
 * back key. IsTapGuard tells whether any of the three is on. Actions and answers write their names
 * into one list, so a test reads from it what has run and in what order.
 */
using Engine;
using Orvane.SceneController;
using Scenes.Shared;

namespace Client.Tests.ui;

public class CanvasModalTests : GameTest
{
    private readonly List<string> ran = [];

    [Fact]
    public void A_tap_on_a_guard_runs_the_newest_action_and_one_hiding_ends_it()
    {
        Guard.Show();
        Tap("ScreenGuard");
        Pause();
        Guard.Show(() => ran.Add("first"));
        Guard.Show(() => ran.Add("second"));
        Tap("ScreenGuard");
        Guard.Hide();
        Assert.False(Guard.IsTapGuard());
        // Showing it again replaces the action and does not stack: the second alone has run, and
        // one Hide was enough for three calls of Show.
        Assert.Equal(["second"], ran);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_guard_goes_with_whoever_has_shown_it(bool isDestroyed)
    {
        var owner = new Node("Owner", Stage.Root);
        // The guard is tied to this part, so nobody calls Hide here.
        Guard.Show(owner.Add<TapArea>());
        Frame();
        Assert.True(Guard.IsTapGuard());
        if (isDestroyed)
            owner.Destroy();
        else
            owner.Active = false;
        Play(0.1);
        Assert.False(Guard.IsTapGuard());
    }

    [Fact]
    public void Both_guards_share_one_action()
    {
        Guard.ShowHeaderGuard(() => ran.Add("header"));
        Tap("HeaderGuard");
        Guard.Hide();
        // Hiding the screen's guard has dropped the shared action. The header's guard still stands
        // but its tap runs nothing, so the list keeps one entry.
        Tap("HeaderGuard");
        Assert.Equal(["header"], ran);
        Assert.True(Guard.IsTapGuard());
        Guard.HideHeaderGuard();
        Assert.False(Guard.IsTapGuard());
    }

    [Fact]
    public void The_back_key_alone_can_be_kept_off()
    {
        CanvasModal._backKeyGard = true;
        Assert.True(Guard.IsTapGuard());
        CanvasModal._backKeyGard = false;
        Assert.False(Guard.IsTapGuard());
    }

    [Fact]
    public void Dialogs_that_are_open_are_guarded_and_later_ones_can_be_answered()
    {
        var first = Ask("first");
        // The guard comes over what is open now. A dialog opened later lies above it and can be
        // answered.
        Guard.Show();
        Answer(first);
        Assert.Empty(ran);

        Answer(Ask("second"));
        Assert.Equal(["second"], ran);
        // Answering the second has not freed the first, which stays covered until the guard is
        // hidden.
        Answer(first);
        Assert.Equal(["second"], ran);

        Guard.Hide();
        Answer(first);
        Assert.Equal(["second", "first"], ran);
    }

    private YesNoDialog Ask(string name)
    {
        var dialog = YesNoDialog.Build(name, "?", () => ran.Add(name), null, "はい", "いいえ");
        DialogManager.Open(dialog);
        Play(1);
        return dialog;
    }

    private void Answer(YesNoDialog dialog)
    {
        Tap(dialog.Node.Find("YesButton")!.StagePosition);
        Play(1);
    }

    private static CanvasModal Guard => CanvasModal.Instance;
}
