using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Garden.GardenList;

/// <summary>The player's other rooms, which slide out below the icon of this one.</summary>
public sealed class GardenList : Component
{
    public bool isOpen => Node.Active;

    public void Initialize(GardenVO gardenVO) => (this.gardenVO, openListY) = (gardenVO, _roomListParent.Position.Y);

    public void Open()
    {
        if (IsSliding)
            return;
        _roomListParent.ClearChildren();
        foreach (var garden in App.core.gardenVOs.Where(garden => garden.garden_code != gardenVO.garden_code))
            Dialogs.New<GardenListItem>(_roomListParent).Initialize(garden);
        Node.Active = true;
        Slide(0, 1, null);
    }

    public void Close()
    {
        if (IsSliding)
            return;
        Slide(1, 0, () =>
        {
            Node.Active = false;
            _roomListParent.ClearChildren();
        });
    }

    /// <summary>Between the rows, and how far up they are drawn: shut they lie over each other, behind the header.</summary>
    private const float closeListSpace = -42;
    private const float openListSpace = 6;
    private const float closeListUp = 56;
    private const float seconds = 0.1f;

    [Bound]
    private Node _roomListParent = null!;

    private GardenVO gardenVO = null!;
    private float openListY;
    private Tween? flow;

    private bool IsSliding => flow is { IsDone: false };

    /// <summary>From shut at 0 to open at 1.</summary>
    private void Slide(float from, float to, Action? done)
    {
        var rows = _roomListParent.Get<Column>()!;
        flow = Tween
            .Number(from, to, seconds, share =>
            {
                rows.Spacing = float.Lerp(closeListSpace, openListSpace, share);
                _roomListParent.Position = _roomListParent.Position with { Y = openListY + float.Lerp(closeListUp, 0, share) };
            })
            .Then(() => done?.Invoke())
            .Start();
    }
}
