using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.MageWars;

/// <summary>Who fights the next battle of a running attack. Whoever has had his turn rests.</summary>
public sealed class MageWarsPartyEditScreen : PartyEditScreen
{
    /// <param name="onReload">The attack is over, by the clock or because the player has given up.</param>
    public void InitializeAsMageWars(string code, string name, Action onReload, Action<List<int>, List<int>> onStart)
    {
        onReloadCallback = onReload;
        _enemyNameText.Text = name + "のガーディアン";
        var guardian = App.core.playerVO.battling_guardian;
        MageWarsAttackInfo.ShowHp(_enemyHpGaugeImage, guardian);
        _remainingTimeText.Run(
            guardian.expired_at_as_date_time,
            static left => "残り時間　" + MageWarsManager.ClockOf(left),
            () => MageWarsAttackInfo.TellEnd(Leave)
        );
        Initialize(code, (int)PartyVO.KINDS.MAGE_WARS, 1, onStart);
    }

    public void OnClickSurrenderButton() =>
        DialogManager.Open(YesNoDialog.Build("確認", "ギブアップしますか？", Surrender, null, "決定", "戻る"));

    /// <summary>Against a guardian each has one turn.</summary>
    public override bool IsAbleClick(int unitId) =>
        base.IsAbleClick(unitId) && !App.core.playerVO.battling_guardian.battled_unit_ids.Contains(unitId);

    [Bound]
    private Label _enemyNameText = null!;

    [Bound]
    private Countdown _remainingTimeText = null!;

    [Bound]
    private Node _enemyHpGaugeImage = null!;

    private Action? onReloadCallback;

    private void Surrender() =>
        App.proxy.mageWarsProxy.Surrender(() =>
        {
            ShortMessage.Show("ギブアップしました");
            Leave();
        });

    private void Leave()
    {
        if (this != null)
            onReturnClick();
        onReloadCallback?.Invoke();
    }
}
