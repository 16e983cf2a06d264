using Orvane.VO;

namespace Scenes.EventTower;

/// <summary>A tower that a dialog can tell of.</summary>
public sealed class EventTowerRewardTowerToggle : Component
{
    public TowerMasterVO _towerMaster { get; private set; } = null!;

    public void Initialize(TowerMasterVO tower, Action<TowerMasterVO> onSelected)
    {
        (_towerMaster, this.onSelected) = (tower, onSelected);
        _picture.Picture = EventTowerPageAssets.Instance.Find<Picture>(EventTowerPageAssets.RewardBannerOf(tower));
    }

    /// <summary>The chosen one sticks out.</summary>
    public void Selected(bool isSelected)
    {
        _selectedObj.Active = isSelected;
        currentTween?.Stop();
        currentTween = Tween.Place(_slider, new(isSelected ? sticksOut : 0, 0), slide).Start();
    }

    public void SetInteractable(bool isInteractable)
    {
        Get<Button>()!.Interactable = isInteractable;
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
