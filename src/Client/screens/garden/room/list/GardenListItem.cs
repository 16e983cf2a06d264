using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Garden.GardenList;

/// <summary>One of the other rooms. A tap leads there, unless the story has not come so far yet.</summary>
public sealed class GardenListItem : Component
{
    public void Initialize(GardenVO gardenVO)
    {
        this.gardenVO = gardenVO;
        var master = gardenVO.masterVO;
        isLocked = App.core.playerVO.current_area_code < master.area_code;
        _roomIcon.Set(gardenVO.garden_code);
        _nameText.Text = master.name;
        _nameText.Node.Position = _nameText.Node.Position with { Y = isLocked ? aboveReason : 0 };
        _costGO.Active = !isLocked;
        _disableGO.Active = isLocked;
        _costText.Text = $"{gardenVO.cost} / {gardenVO.max_cost}";
        _disableText.Text = master.AreaName + "クリアで解放";
    }

    public void OnClick()
    {
        if (isLocked)
            ShortMessage.Show(_disableText.Text);
        else
            GardenSceneController.LoadMyGarden(gardenVO);
    }

    /// <summary>Where the name of a locked room stands: below it lies what opens it.</summary>
    private const float aboveReason = 7;

    [Bound]
    private RoomIcon _roomIcon = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Node _costGO = null!;

    [Bound]
    private Label _costText = null!;

    /// <summary>Over a room that is still shut.</summary>
    [Bound]
    private Node _disableGO = null!;

    [Bound]
    private Label _disableText = null!;

    private GardenVO gardenVO = null!;
    private bool isLocked;
}
