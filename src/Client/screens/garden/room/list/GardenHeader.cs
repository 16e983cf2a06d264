using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Garden.GardenList;

/// <summary>Which room it is, what its furniture costs, and how much it may.</summary>
public sealed class GardenHeader : Component
{
    public void Initialize(GardenVO gardenVO, bool isMyGarden)
    {
        _costUptton.Interactable = isMyGarden;
        _costGO.Active = isMyGarden;
        _nameText.Node.Shift = new(0, isMyGarden ? 0 : toMiddle);
        SetRoomIcon(gardenVO);
        UpdateData(gardenVO);
    }

    public void SetRoomIcon(GardenVO gardenVO)
    {
        _roomIcon.Set(gardenVO.garden_code);
        _nameText.Text = gardenVO.garden_code is null ? "おじゃま中" : gardenVO.masterVO.name;
    }

    public void UpdateData(GardenVO gardenVO)
    {
        _currentCost.Text = gardenVO.cost.ToString();
        _maxCost.Text = gardenVO.max_cost.ToString();
        _costGauge.Fill = gardenVO.max_cost > 0 ? Math.Clamp((float)gardenVO.cost / gardenVO.max_cost, 0, 1) : 0;
    }

    /// <summary>Without the cost below it the name stands in the middle of the plate.</summary>
    private const float toMiddle = -11;

    [Bound]
    private RoomIcon _roomIcon = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Button _costUptton = null!;

    /// <summary>Nobody reckons up what others have.</summary>
    [Bound]
    private Node _costGO = null!;

    [Bound]
    private Label _currentCost = null!;

    [Bound]
    private Label _maxCost = null!;

    [Bound]
    private Image _costGauge = null!;
}
