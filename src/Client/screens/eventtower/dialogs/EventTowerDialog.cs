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
            toggle.Initialize(tower, OnSelectedTowerToggle);
            toggles.Add(toggle);
        }
        if (toggles.Count > 0)
            OnSelectedTowerToggle(toggles[0]._towerMaster);
    }

    public void OnSelectedTowerToggle(TowerMasterVO tower)
    {
        _selectedTowerMaster = tower;
        toggles.ForEach(toggle => toggle.Selected(toggle._towerMaster == tower));
        Show(tower);
    }

    protected TowerMasterVO? _selectedTowerMaster { get; private set; }

    protected abstract void Show(TowerMasterVO tower);

    [Bound]
    private Node _towers = null!;

    private readonly List<EventTowerRewardTowerToggle> toggles = [];
}
