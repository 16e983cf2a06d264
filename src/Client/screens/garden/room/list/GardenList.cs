using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Garden.GardenList;

/// <summary>The player's other rooms, which slide out below the icon of this one.</summary>
public sealed class GardenList : Component
{
    public bool isOpen => Node.Active;

    public void Initialize(GardenVO gardenVO) => this.gardenVO = gardenVO;

    public void Open()
    {
        if (IsSliding)
            return;
        _roomListParent.ClearChildren();
        foreach (var garden in App.core.gardenVOs.Where(garden => garden.garden_code != gardenVO.garden_code))
            Dialogs.New<GardenListItem>(_roomListParent).Initialize(garden);
        Node.Active = true;
        Slide(closeListSpace, openListSpace, null);
    }

    public void Close()
    {
        if (IsSliding)
            return;
        Slide(openListSpace, closeListSpace, () =>
        {
            Node.Active = false;
            _roomListParent.ClearChildren();
        });
    }

    /// <summary>Between the rows: shut they lie over each other.</summary>
    private const float closeListSpace = -42;
    private const float openListSpace = 6;
    private const float seconds = 0.1f;

    [Bound]
    private Node _roomListParent = null!;

    private GardenVO gardenVO = null!;
    private Tween? flow;

    private bool IsSliding => flow is { IsDone: false };

    private void Slide(float from, float to, Action? done)
    {
        var rows = _roomListParent.Get<Column>()!;
        flow = Tween.Number(from, to, seconds, space => rows.Spacing = space).Then(() => done?.Invoke()).Start();
    }
}
