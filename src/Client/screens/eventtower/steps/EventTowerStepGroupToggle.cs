using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.EventTower;

/// <summary>A floor of the tower, to be looked at.</summary>
public sealed class EventTowerStepGroupToggle : Component
{
    /// <param name="isCurrent">The player stands there.</param>
    /// <param name="onSelected">Gets the index.</param>
    public void Initialize(int floorIndex, TowerFloorMasterVO floor, bool isCurrent, bool isCleared, Action<int> onSelected)
    {
        (this.floorIndex, this.onSelected) = (floorIndex, onSelected);
        _nameText.Text = floor.name;
        _bannerImageOn.Active = isCurrent;
        _cleardObj.Active = isCleared;
        Node.Get<Button>()!.Interactable = floor.steps.Count > 0;
    }

    public void OnclickButton() => onSelected(floorIndex);

    public void SetSelectedMark(int floorIndex)
    {
        _selectedAllow.Active = floorIndex == this.floorIndex;
        _nameText.Colour = _selectedAllow.Active ? _chosenColour : _usualColour;
    }

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Node _bannerImageOn = null!,
        _selectedAllow = null!,
        _cleardObj = null!;

    [Bound]
    private Colour _chosenColour,
        _usualColour;

    private int floorIndex;
    private Action<int> onSelected = null!;
}

/// <summary>All floors, the highest one on top.</summary>
public sealed class EventTowerStepGroupToggleManager : Component
{
    public void CreateStepGroupToggle(TowerVO run, Action<int> onSelected)
    {
        Node.ClearChildren();
        stepGroupBannerToggles.Clear();
        var floors = run.masterVO!.floors;
        int current = floors.IndexOf(run.currentTowerFloorMasterVO);
        bool isCompleted = !string.IsNullOrEmpty(run.last_step_completed_at);
        for (int i = floors.Count - 1; i >= 0; i--)
        {
            var toggle = Dialogs.New<EventTowerStepGroupToggle>(Node);
            toggle.Initialize(i, floors[i], isCurrent: i == current, isCleared: i < current || isCompleted, onSelected);
            stepGroupBannerToggles.Add(toggle);
        }
    }

    public void SelectedToggle(int floorIndex) => stepGroupBannerToggles.ForEach(toggle => toggle.SetSelectedMark(floorIndex));

    private readonly List<EventTowerStepGroupToggle> stepGroupBannerToggles = [];
}
