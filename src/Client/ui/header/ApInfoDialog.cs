/*
 * Initialize fills the labels, then OnUpdate keeps them current: stamina is rewritten when the
 * player's value differs from the shown one, the times once a second has passed since they were
 * last written.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Home;

/// <summary>How much stamina there is, when the next point comes back and when it is full.</summary>
public sealed class ApInfoDialog : DialogBase
{
    public void Initialize()
    {
        ShowStamina();
        ShowTimes();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (App.core.playerVO.ap != shownAp)
            ShowStamina();
        if (App.Now >= nextRefresh)
            ShowTimes();
    }

    [Bound]
    private Label _apText = null!,
        _nextApTimeText = null!,
        _fullApTimeText = null!;

    private int shownAp;
    private DateTime nextRefresh;

    private void ShowStamina()
    {
        shownAp = App.core.playerVO.ap;
        _apText.Text = GlobalMenu.StaminaText(App.core.playerVO);
    }

    private void ShowTimes()
    {
        nextRefresh = App.Now.AddSeconds(1);
        var player = App.core.playerVO;
        // Without a recovery time this is hugely negative, and the check below makes it zero.
        var next = (player.nextApRecoveryAt ?? DateTime.MinValue) - App.Now;
        if (next < TimeSpan.Zero)
            next = TimeSpan.Zero;
        // The point that comes next is on its way already.
        var full = next + TimeSpan.FromSeconds(player.GetRecoveryAPSeconds() - App.core.gameInfoVO.recover_ap_interval_seconds);
        // With an interval of 180 seconds, 540 of recovery and 100 until the next point, full is
        // 100 + 360 = 460, shown as 00:07:40; with no recovery and next at zero it is -180, so
        // both clocks show zero.
        bool isFull = full < TimeSpan.Zero;
        _nextApTimeText.Text = Clock(isFull ? TimeSpan.Zero : next);
        _fullApTimeText.Text = Clock(isFull ? TimeSpan.Zero : full);
    }

    private static string Clock(TimeSpan time) => time.ToString(@"hh\:mm\:ss");
}
