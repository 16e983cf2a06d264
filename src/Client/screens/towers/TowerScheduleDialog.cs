/*
 * Builds one row for each of a tower's groups, in the order of the list, and marks the rows whose
 * day equals that of the tower's current group.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.World;

/// <summary>Which forces a tower lets in on which of its days.</summary>
public sealed class TowerScheduleDialog : DialogBase
{
    public void Initialize(TowerMasterVO towerMaster)
    {
        var today = towerMaster.currentTowerGroupMaster;
        for (int i = 0; i < towerMaster.groups.Count; i++)
        {
            var group = towerMaster.groups[i];
            // The label counts places in the list from 1, so index 0 reads 1日目 whatever group.day
            // holds; the day itself only decides the mark.
            Dialogs.New<TowerScheduleListItem>(_listItemParent).Initialize(i + 1, group.groups, group.day == today?.day);
        }
    }

    public void OnClickCloseButton() => Close();

    [Bound]
    private Node _listItemParent = null!;
}

public sealed class TowerScheduleListItem : Component
{
    public void Initialize(int dayNum, List<int> groups, bool isCurrent)
    {
        _dayText.Text = $"{dayNum}日目";
        _today.Active = isCurrent;
        _groups.Show(groups);
    }

    [Bound]
    private Label _dayText = null!;

    [Bound]
    private Node _today = null!;

    [Bound]
    private ForceList _groups = null!;
}
