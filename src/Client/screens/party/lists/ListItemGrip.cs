/*
 * Decides for each drag whether it scrolls the surrounding list or carries a fighter's icon.
 * OnDragPossible notes the time of the press, and OnDragBegin either lifts the icon or passes the
 * drag to the list. From then on carried holds the decision: while it is null, every event goes on
 * to the list.
 */
using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared.UnitList;

/// <summary>Lets a fighter be carried out of his list: at once when pulled where the list does not scroll, else when held for a moment.</summary>
public sealed class ListItemGrip : Component, IDraggable
{
    /// <summary>Who can be carried, and who takes him where he is dropped; without it nobody can be.</summary>
    public (UnitVO Unit, Action<UnitVO, Vector2> Drop)? Load { get; set; }

    public void OnDragPossible(PointerEvent pointer)
    {
        pressedAt = Stage.Clock.Real;
        List.OnDragPossible(pointer);
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        // A pull after 0.3 seconds lifts in any direction; after 0.1 seconds it lifts only if the
        // list does not follow that direction. Without a Load the list gets it.
        if (Load is { } load && (Stage.Clock.Real - pressedAt >= holdSeconds || !List.Follows(pointer.Position - pointer.PressPosition)))
            Lift(load.Unit);
        else
            List.OnDragBegin(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (carried == null)
            List.OnDrag(pointer);
        else
            carried.Node.StagePosition = pointer.Position;
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        if (carried == null)
        {
            List.OnDragEnd(pointer);
            return;
        }
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.RELEASE);
        PutDown();
        // Load is read again here, so it has to stay the same while its fighter is carried.
        Load?.Drop(Load.Value.Unit, pointer.Position);
    }

    /// <summary>
    /// The icon hangs under another parent, so it would stay on the screen if the cell were
    /// disabled during a carry.
    /// </summary>
    protected override void OnDisabled() => PutDown();

    private const double holdSeconds = 0.25;

    private double pressedAt;
    private SimpleUnitIcon? carried;
    private ScrollView? list;

    /// <summary>
    /// Searched for upwards on first use and then kept; a grip outside any list throws.
    /// </summary>
    private ScrollView List => list == null ? list = FindList() : list;

    private ScrollView FindList()
    {
        for (var node = Node.Parent; node != null; node = node.Parent)
            if (node.Has<ScrollView>(out var found))
                return found;
        throw new InvalidOperationException($"{Node} lies in no list.");
    }

    private void Lift(UnitVO unit)
    {
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.CATCH);
        carried = Stage.Assets.Template("templates/parts/FaceIcon").Create<SimpleUnitIcon>(ScreenManager.instance.infrontHeaderParent);
        carried.Set(unit.unit_code);
    }

    private void PutDown()
    {
        if (carried != null)
            carried.Node.Remove();
        carried = null;
    }
}
