/*
 * Lets the player pick one tower: a click hands the tower to the action that was set. Initialize
 * and SetOnclickAction must both come before a click, and Initialize before SelectedCheck, since
 * the fields they fill are null until then.
 */
using Orvane.VO;

namespace Scenes.EventTower;

/// <summary>A tower that a dialog can tell of.</summary>
public sealed class EventTowerRewardTowerToggle : Component
{
    public TowerMasterVO _towerMaster { get; private set; } = null!;

    public void Initialize(TowerMasterVO tower) => _towerMaster = tower;

    /// <param name="onSelected">Gets the tower.</param>
    public void SetOnclickAction(Action<TowerMasterVO> onSelected) => this.onSelected = onSelected;

    public void SetImage(Picture? picture) => _picture.Picture = picture;

    /// <summary>The chosen one sticks out.</summary>
    public void Selected(bool isSelected)
    {
        _selectedObj.Active = isSelected;
        // A slide still under way is stopped first, or two tweens would move _slider at once.
        DisposeTween();
        currentTween = Tween.Place(_slider, new(isSelected ? sticksOut : 0, 0), slide).Start();
    }

    /// <summary>
    /// Compares codes, so another object for the same tower matches too.
    /// </summary>
    public void SelectedCheck(TowerMasterVO tower) => Selected(tower.code == _towerMaster.code);

    public void DisposeTween() => currentTween?.Stop();

    public void SetInteractable(bool isInteractable)
    {
        Get<Button>()!.Interactable = isInteractable;
        // The picture is greyed together with the button, so a locked toggle can be told by sight.
        _picture.Colour = isInteractable ? Colour.White : waiting;
    }

    public void OnClick() => onSelected(_towerMaster);

    private const float sticksOut = 14;
    private const float slide = 0.1f;
    private static readonly Colour waiting = new(200 / 255f, 200 / 255f, 200 / 255f);

    [Bound]
    private Image _picture = null!;

    [Bound]
    private Node _slider = null!,
        _selectedObj = null!;

    private Action<TowerMasterVO> onSelected = null!;
    private Tween? currentTween;
}
