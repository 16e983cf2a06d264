/*
 * Lists what a tower's steps give, beside how far the player has come. Create opens the dialog and
 * then hands it the page manager. Show turns the steps of all floors into row data, gives them to
 * the scroll view and has it scroll to the player's step. A cell draws its step from that data
 * alone.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Common;

namespace Scenes.EventTower;

/// <summary>What each step of the event's towers gives.</summary>
public sealed class EventTowerRewardDialog : EventTowerDialog
{
    public static void Create(EventTowerPageManager manager)
    {
        var dialog = Dialogs.New<EventTowerRewardDialog>();
        DialogManager.Open(dialog);
        dialog.Initialize(manager);
    }

    protected override void Show(TowerMasterVO tower)
    {
        var run = App.core.playerVO.towers.Find(run => run.tower_code == tower.code);
        // Without a run the position is 0 and nothing counts as completed, so no step is marked as
        // cleared.
        int position = run?.currentTowerStepMasterVO.position ?? 0;
        bool isCompleted = !string.IsNullOrEmpty(run?.last_step_completed_at);
        int last = tower.GetLastStepPositionExceptEx();
        // The step on which the player stands isn't cleared yet: at position 5 the steps 1 to 4
        // are, and 5 only once the run is completed.
        _eventRewardScrollView.Initialize(
            [
                .. tower
                    .floors.SelectMany(static floor => floor.steps)
                    .Select(step => new EventTowerStepListItemData(step, isCompleted || step.position < position, last)),
            ],
            fixedPosition: true
        );
        _eventRewardScrollView.SetPlayerPosition(position);
    }

    [Bound]
    private EventTowergRewardScrollView _eventRewardScrollView = null!;
}

/// <param name="maxPosition">The last step that is no extra one.</param>
public sealed record EventTowerStepListItemData(TowerStepMasterVO step, bool _cleard, int maxPosition);

public sealed class EventTowergRewardScrollView : TableViewController<EventTowerStepListItemData>
{
    /// <summary>Shows the list from the player's step on. Until it has got there no other tower can be chosen.</summary>
    /// <param name="position">From 1; 0 for somebody who has not been there.</param>
    public void SetPlayerPosition(int position)
    {
        // Position 1 lies at the top, so position 4 with rows of 100 and a spacing of 10 scrolls
        // to 330. Position 0 would give -110, which Max raises to 0.
        setFirstVerticalPosition(Math.Max(0, (GetCellHeightAtIndex(0) + spacingHeight) * (position - 1)));
        SetToggleInteractable(position < 1);
        if (position > 0)
            Stage.Timers.NextFrame(() =>
            {
                // The view may have been destroyed before the next frame comes.
                if (this != null)
                    SetToggleInteractable(true);
            });
    }

    public void SetToggleInteractable(bool isInteractable) =>
        _toggleParent.GetAllBelow<EventTowerRewardTowerToggle>(hiddenToo: true).ForEach(toggle => toggle.SetInteractable(isInteractable));

    /// <summary>Holds the towers among which the player chooses.</summary>
    [Bound]
    private Node _toggleParent = null!;
}

/// <summary>A step, and what it gives.</summary>
public sealed class EventTowerStepRewardListItem : TableViewCell<EventTowerStepListItemData>
{
    public override void UpdateContent(EventTowerStepListItemData itemData)
    {
        var step = itemData.step;
        // Extra steps are counted from the last ordinary one: with a maxPosition of 30, position
        // 32 is shown as 2.
        _floorText.Text = step.extra_flg ? $"EXステージ\n<size=24>{step.position - itemData.maxPosition}</size>" : $"{step.position}階";
        _cleardObj.Active = itemData._cleard;
        // Only the first chest is shown. Without chests the list is empty, which turns on _noChest
        // below.
        var items = step.chests?.FirstOrDefault()?.sorted_items ?? [];
        _rewards.Fill(items.Select(static item => (item.item_code, item.amount)));
        _noChest.Active = items.Count == 0;
    }

    [Bound]
    private Label _floorText = null!;

    [Bound]
    private Node _cleardObj = null!,
        _noChest = null!;

    [Bound]
    private RewardStrip _rewards = null!;
}
