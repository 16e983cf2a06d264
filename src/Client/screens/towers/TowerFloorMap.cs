using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

/// <summary>How many floors the tower has, and on which the run stands.</summary>
public sealed class TowerFloorMap : Component
{
    public void Initialize(TowerVO towerVO)
    {
        _towerVO = towerVO;
        _floorNumber.Text = $"{currentFloorIndex + 1}";
        _floorName.Text = towerVO.currentTowerFloorMasterVO.name;
        if (_floors.Count == 0)
            for (int i = 0; i < floorCount; i++)
                _floors.Add(Dialogs.New<TowerFloorMark>(_floorContainer));
        // The lowest floor lies lowest.
        for (int i = 0; i < _floors.Count; i++)
            _floors[i].Set(_floors.Count - i, isCurrent: _floors.Count - 1 - i == currentFloorIndex);
    }

    public int currentFloorIndex => _towerVO.masterVO!.floors.IndexOf(_towerVO.currentTowerFloorMasterVO);

    public int floorCount => _towerVO.masterVO!.floors.Count;

    [Bound]
    private Node _floorContainer = null!;

    [Bound]
    private Label _floorNumber = null!,
        _floorName = null!;

    private readonly List<TowerFloorMark> _floors = [];
    private TowerVO _towerVO = null!;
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
