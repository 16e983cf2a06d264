/*
 * Builds the column of floor toggles for a tower and marks two things on it: the floor where the
 * player stands and the floor that is being looked at. The manager makes one toggle per floor and
 * passes on the action that a click calls with the floor's index. SelectedToggle has to follow
 * CreateStepGroupToggle, which marks only the player's floor.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.EventTower;

/// <summary>A floor of the tower, to be looked at.</summary>
public sealed class EventTowerStepGroupToggle : Component
{
    /// <summary>A floor without steps can't be chosen.</summary>
    public void Initialize(int floorIndex, TowerFloorMasterVO floor, bool isCleared)
    {
        this.floorIndex = floorIndex;
        SetText(floor.name);
        _bannerImageOn.Active = false;
        _cleardObj.Active = isCleared;
        // The step screen reads a step of the chosen floor by its index, which would throw on an
        // empty floor.
        isAbleSelect = floor.steps.Count > 0;
        SetToggleAble();
    }

    /// <summary>A floor that can't be chosen is paler than the others.</summary>
    public void SetToggleAble() => Node.Get<Button>()!.Interactable = isAbleSelect;

    public void SetText(string text) => _nameText.Text = text;

    /// <param name="onSelected">Gets the floor's index.</param>
    public void SetOnclickAction(Action<int> onSelected) => this.onSelected = onSelected;

    /// <summary>Marks the floor as the one on which the player stands.</summary>
    public void FirstSelecte() => _bannerImageOn.Active = true;

    public void OnclickButton()
    {
        if (isAbleSelect)
            onSelected?.Invoke(floorIndex);
    }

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
    private bool isAbleSelect = true;
    private Action<int>? onSelected;
}

/// <summary>All floors, the highest one on top.</summary>
public sealed class EventTowerStepGroupToggleManager : Component
{
    public void CreateStepGroupToggle(TowerVO run, Action<int> onSelected)
    {
        DeleteToggles();
        var floors = run.masterVO!.floors;
        int current = floors.IndexOf(run.currentTowerFloorMasterVO);
        bool isCompleted = !string.IsNullOrEmpty(run.last_step_completed_at);
        // Toggles are added from the last floor down, but each keeps its index in floors. With
        // three floors and current at 1 they come as 2, 1, 0; floor 0 is cleared and floor 1 is
        // marked as the player's.
        for (int i = floors.Count - 1; i >= 0; i--)
        {
            var toggle = Dialogs.New<EventTowerStepGroupToggle>(Node);
            toggle.Initialize(i, floors[i], isCleared: i < current || isCompleted);
            toggle.SetOnclickAction(onSelected);
            if (i == current)
                toggle.FirstSelecte();
            stepGroupBannerToggles.Add(toggle);
        }
    }

    public void DeleteToggles()
    {
        Node.ClearChildren();
        // The list must be emptied along with the node, or SelectedToggle would still reach
        // toggles that have been removed.
        stepGroupBannerToggles.Clear();
    }

    public void SelectedToggle(int floorIndex) => stepGroupBannerToggles.ForEach(toggle => toggle.SetSelectedMark(floorIndex));

    private readonly List<EventTowerStepGroupToggle> stepGroupBannerToggles = [];
}
