/*
 * Lets the player choose units of a tower run and has them revived. Taps in the scroll list go to
 * _unitManager, which holds the choice, while IsSelected on the list entry has to agree with it.
 * Deciding sends the matching entries of the run to the proxy; its callback plays the effect and
 * then leaves the screen. The caller's onClose hangs on disposal.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.World;

/// <summary>Lets some of those rest who have lost strength on the way up.</summary>
public sealed class ReviveScreen : ScreenBase
{
    public void Initialize(TowerVO towerVO, Action? onClose)
    {
        (this.towerVO, this.onClose) = (towerVO, onClose);
        _unitManager.Initialize();
        _nextRestText.Text = $"一度回復すると、次は{App.core.gameInfoVO.need_hours_to_revive_tower_unit}時間後です";
        _unitScrollView.Initialize(towerVO.masterVO!, towerVO.units, OnClickUnitItem, forRevive: true);
        _unitScrollView.Show();
    }

    public void OnClickUnitItem(IntegrationUnitListItemData data)
    {
        // A chosen unit can be taken back even when the places are full. With a limit of 3, a
        // fourth unit only brings the message: the early return leaves both the manager and
        // IsSelected untouched.
        if (data.IsSelected)
            _unitManager.RemoveUnit(data.unitVO);
        else if (_unitManager.ItemCount >= App.core.gameInfoVO.max_revivable_tower_unit_count)
        {
            ShortMessage.Show("これ以上闘士を追加できません");
            return;
        }
        else
            _unitManager.AddUnit(data.unitVO);
        data.IsSelected = !data.IsSelected;
    }

    public void OnClickDecideButton()
    {
        if (_unitManager.ItemCount == 0)
        {
            ShortMessage.Show("闘士を選択してください");
            return;
        }
        // The manager holds units, but the request takes the run's own entries, so they are
        // matched by id. The result follows the order of towerVO.units, not that of the taps.
        var chosen = towerVO.units.FindAll(entry => _unitManager.UnitVOs.Any(unit => unit.id == entry.unit_id));
        App.proxy.towerProxy.ReviveUnit(towerVO, chosen, () =>
        {
            // The answer can arrive when the screen is already gone; then there is nothing left to
            // animate.
            if (this != null)
                StartRoutine(StartEffectAnimation());
        });
    }

    public void OnClickCloseButton() => ScreenManager.Return();

    public override void Dispose()
    {
        onClose?.Invoke();
        base.Dispose();
    }

    private const double effectSeconds = 1.5;
    private static readonly SEData resurrectionSE = new();

    [Bound]
    private TowerUnitScrollView _unitScrollView = null!;

    [Bound]
    private ReviveUnitManager _unitManager = null!;

    [Bound]
    private Label _nextRestText = null!;

    private TowerVO towerVO = null!;
    private Action? onClose;

    private IEnumerator<Wait> StartEffectAnimation()
    {
        // Effect and modal are shown together for 1.5 seconds, and both are taken back before the
        // screen returns.
        _unitManager.ShowEffect();
        CanvasModal.Instance.Show(this);
        SoundManager.Instance.PlaySE(resurrectionSE);
        yield return Wait.Seconds(effectSeconds);
        _unitManager.HideEffect();
        CanvasModal.Instance.Hide();
        ShortMessage.Show("闘士の回復が完了しました");
        ScreenManager.Return();
    }
}
