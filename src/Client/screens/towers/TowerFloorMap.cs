/*
 * Shows the floors of a tower as a column of marks and lights the one where the run stands. The
 * marks are made at the first Initialize and reused afterwards, so later runs shown here need the
 * same number of floors.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

/// <summary>How many floors the tower has, and on which the run stands.</summary>
public sealed class TowerFloorMap : Component
{
    public void Initialize(TowerVO towerVO)
    {
        this.towerVO = towerVO;
        _floorNumber.Text = $"{currentFloorIndex + 1}";
        _floorName.Text = towerVO.currentTowerFloorMasterVO.name;
        // The floor list starts with the lowest, the marks with the highest. With 5 floors and
        // currentFloorIndex 1, the mark at index 3 reads "2階" and is lit, since 5 - 1 - 3 = 1.
        if (floors.Count == 0)
            for (int i = 0; i < floorCount; i++)
                floors.Add(Dialogs.New<TowerFloorMark>(_floorContainer));
        // The lowest floor lies lowest.
        for (int i = 0; i < floors.Count; i++)
            floors[i].Set(floors.Count - i, isCurrent: floors.Count - 1 - i == currentFloorIndex);
    }

    /// <summary>
    /// Counts from 0. A floor missing from the list gives -1, which lights no mark.
    /// </summary>
    public int currentFloorIndex => towerVO.masterVO!.floors.IndexOf(towerVO.currentTowerFloorMasterVO);

    public int floorCount => towerVO.masterVO!.floors.Count;

    [Bound]
    private Node _floorContainer = null!;

    [Bound]
    private Label _floorNumber = null!,
        _floorName = null!;

    private readonly List<TowerFloorMark> floors = [];
    private TowerVO towerVO = null!;
}

public sealed class TowerFloorMark : Component
{
    /// <param name="floor">From 1, the lowest.</param>
    public void Set(int floor, bool isCurrent)
    {
        _floorText.Text = $"{floor}階";
        _marker.Active = isCurrent;
    }

    [Bound]
    private Label _floorText = null!;

    [Bound]
    private Node _marker = null!;
}
