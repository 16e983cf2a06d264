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
        Guard.Show(() => ran.Add("first"));
        Guard.Show(() => ran.Add("second"));
        Tap("ScreenGuard");
        Guard.Hide();
        Assert.False(Guard.IsTapGuard());
        Assert.Equal(["second"], ran);
    }

    [Fact]
    public void Both_guards_share_one_action()
    {
        Guard.ShowHeaderGuard(() => ran.Add("header"));
        Tap("HeaderGuard");
        Guard.Hide();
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

    private static CanvasModal Guard => CanvasModal.Instance;
}
