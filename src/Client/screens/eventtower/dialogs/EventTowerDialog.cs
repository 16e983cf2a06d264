/*
 * Builds a toggle for each tower whose button is in view and selects the first at once. Every
 * choice, by click or by Initialize, goes through OnSelectedTowerToggle, which stores the tower,
 * marks its toggle and lets the subclass tell of it in Show. Initialize adds to the toggles
 * without clearing them, so it is meant for a new dialog.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.EventTower;

/// <summary>Tells something of each tower of an event: the player chooses which.</summary>
public abstract class EventTowerDialog : DialogBase
{
    public void Initialize(EventTowerPageManager manager)
    {
        foreach (var (_, tower) in manager.Towers.Where(static entry => entry.Button.isView))
        {
            var toggle = Dialogs.New<EventTowerRewardTowerToggle>(_towers);
            toggle.Initialize(tower);
            toggle.SetOnclickAction(OnSelectedTowerToggle);
            toggle.SetImage(EventTowerPageAssets.Instance.Find<Picture>(EventTowerPageAssets.RewardBannerOf(tower)));
            toggles.Add(toggle);
        }
        // With no tower in view nothing is selected: Show is not called and _selectedTowerMaster
        // stays null.
        if (toggles.Count > 0)
            OnSelectedTowerToggle(toggles[0]._towerMaster);
    }

    public void OnSelectedTowerToggle(TowerMasterVO tower)
    {
        // Stored before Show, because a subclass may compare a late reply with it.
        _selectedTowerMaster = tower;
        SelectedCheck(tower);
        Show(tower);
    }

    /// <summary>Marks the tower as the one that is told of.</summary>
    public void SelectedCheck(TowerMasterVO tower) => toggles.ForEach(toggle => toggle.SelectedCheck(tower));

    public void PlaySelectSE() => SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);

    protected TowerMasterVO? _selectedTowerMaster { get; private set; }

    protected abstract void Show(TowerMasterVO tower);

    [Bound]
    private Node _towers = null!;

    private readonly List<EventTowerRewardTowerToggle> toggles = [];
}
