/*
 * Looks after the run's remaining time, the cooldown of reviving, and the buttons for reviving,
 * reset and ranking. SetReviveGauge works out the cooldown and shows it in _revivableEffect; the
 * revive button only reads that node, so the gauge has to be kept up to date. When the time or the
 * event is over, TellAndLeave leads home.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Scenes.Ranking;
using Scenes.Shared;
using Scenes.Yomotu;

namespace Scenes.World;

// How long the run lasts, when the fallen may rise, and the buttons beside the steps.
public sealed partial class TowerManager
{
    public void OnClickReviveButton()
    {
        if (!_revivableEffect.Active)
        {
            ShortMessage.Show("クールタイム中です");
            return;
        }
        SetActiveParticles(false);
        var screen = Dialogs.New<ReviveScreen>();
        screen.Initialize(towerVO!, () => SetActiveParticles(true));
        Open(screen);
    }

    /// <summary>Begins anew from below, for another entry.</summary>
    public void OnClickResetButton()
    {
        SetActiveParticles(false);
        var dialog = Dialogs.New<YomotuResetDialog>();
        dialog.Initialize(Tower.required_item_code, Tower.required_item_num, () =>
        {
            // Asked on confirmation, because the event can end while the dialog is open.
            if (Tower.IsAvailable())
                TowerReset(Tower);
            else
                TellAndLeave("イベント期間が終了しました");
        });
        // Tied to closing rather than to agreeing, so the particles also return when the player
        // declines.
        dialog.onBeforeClose += () => SetActiveParticles(true);
        DialogManager.Open(dialog);
    }

    public void OnClickRankingButton() => RankingDialog.Create(Tower);

    [Bound]
    private Node _remainTime = null!;

    [Bound]
    private Countdown _remainTimeText = null!;

    [Bound]
    private Label _reviveTimeText = null!;

    [Bound]
    private Node _reviveGaugeImage = null!;

    [Bound]
    private Node _revivableEffect = null!;

    /// <summary>
    /// The whole seconds last drawn. No real remainder equals long.MinValue, so the first call
    /// draws.
    /// </summary>
    private long shownCooldown = long.MinValue;

    /// <summary>The run ends with its week, whoever looks on.</summary>
    private void SetRemainTime()
    {
        _remainTime.Active = Tower.reset_flg;
        if (Tower.reset_flg)
            _remainTimeText.Run(towerVO!.nextResetAt, Countdown.DaysOrClock, TellTimeIsUp);
    }

    private void SetReviveGauge()
    {
        var cooldown = TimeSpan.FromHours(App.core.gameInfoVO.need_hours_to_revive_tower_unit);
        var elapsed = App.Now - towerVO!.lastRevivedAt;
        // With a cooldown of 8 hours, 2 hours elapsed leave 6 and fill the gauge to 0.25; from 8
        // hours on, nothing is left.
        var left = elapsed < cooldown ? cooldown - elapsed : TimeSpan.Zero;
        // Has to stand before the early return: 0.4 seconds left and none left both give 0 whole
        // seconds, but only the second allows reviving.
        _revivableEffect.Show(left == TimeSpan.Zero);
        long seconds = (long)left.TotalSeconds;
        if (seconds == shownCooldown)
            return;
        shownCooldown = seconds;
        _reviveTimeText.Text = Countdown.Clock(left);
        // A cooldown of zero counts as full, which avoids dividing by it; the clamp keeps the
        // gauge at 1 once the cooldown has passed.
        _reviveGaugeImage.FillTo(cooldown == TimeSpan.Zero ? 1 : (float)Math.Clamp(elapsed / cooldown, 0, 1));
    }

    private static void TellTimeIsUp() => TellAndLeave("残り時間が尽きたためホームに戻ります。");

    private static void TellAndLeave(string text) =>
        DialogManager.Open(ConfirmDialog.Build("確認", text, static () => HomeSceneController.Load(login: false), "決定"));
}
