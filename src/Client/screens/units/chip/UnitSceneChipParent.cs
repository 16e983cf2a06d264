using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.Util;

namespace Scenes.Unit;

/// <summary>Carries the figure. Dropped on the place for presents, it takes one.</summary>
public sealed class UnitSceneChipParent : Draggable, IClickable
{
    /// <summary>Raised when the figure was tapped, not carried.</summary>
    [Bound]
    public UiEvent Click { get; } = new();

    public bool isDrag => dragging;

    /// <summary>Whether the room makes fighters stronger; then he stands among the pages for it.</summary>
    public static bool isEnhance => Room is var room && room != null && room.isEnhance;

    public static bool isDetail => Room is var room && room != null && room.isDetail;

    /// <summary>There is a present to be had.</summary>
    public bool isGradeUp { get; set; } = true;

    /// <param name="onTaked">It was dropped on the place for presents.</param>
    public void Initialize(Action onTaked)
    {
        this.onTaked = onTaked;
        onPointerUp = _ => Drop();
    }

    public void Set(ChipController chip) => this.chip = chip;

    public void ChipChangeActive(bool isShown) => Node.Opacity = isShown ? 1 : 0;

    /// <summary>Puts the figure's likeness there, as it looks while it is carried.</summary>
    public void ShowCarried(Node place)
    {
        place.ClearChildren();
        if (chip != null)
            chip.Node.Copy(place).Get<ChipController>()!.Play(ChipController.AnimMove, loop: true);
    }

    /// <summary>Back to its dish, at once.</summary>
    public void Refresh()
    {
        Node.Position = Vector2.Zero;
        Node.Order = 0;
        Play(ChipController.AnimWait);
    }

    public bool CheckInGradeUpArea(Vector2 point) => _gradeUpArea.ActiveInTree && _gradeUpArea.Covers(point);

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        (startPos, hasMoved) = (Node.LocalPosition, false);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (!dragging)
            return;
        if (!hasMoved)
            BeginDrag();
        base.OnDrag(pointer);
    }

    // The same steps for whoever leads him by hand. Nothing but a touch does it yet.

    public void OnBeginDrag(PointerEvent pointer)
    {
        Hold();
        BeginDrag();
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (!dragging)
            return;
        Release();
        EndDrag();
    }

    public void BeginDrag()
    {
        (startPos, hasMoved) = (Node.LocalPosition, true);
        Node.Order = carried;
        Play(ChipController.AnimMove);
    }

    public void Drag() => Node.LocalPosition = Utils.ScreenToRectanglePos(Stage.Pointer.Position, Node.Parent!);

    public void EndDrag() => Refresh();

    public void StartClick()
    {
        Hold();
        Play(ChipController.AnimMove);
    }

    public void EndClick()
    {
        Release();
        Play(ChipController.AnimWait);
    }

    /// <summary>The end of a drag is no tap.</summary>
    public void OnClick(PointerEvent pointer)
    {
        if (!pointer.IsDrag)
            Click.Invoke();
    }

    protected override void OnFocus(bool focused)
    {
        base.OnFocus(focused);
        if (!focused)
            Refresh();
    }

    private static UnitSceneController? Room => SceneLoader.Instance.GetCurrentController() as UnitSceneController;

    private const float returnSeconds = 0.25f;

    /// <summary>Over the panels to which he is carried.</summary>
    private const int carried = 3;

    [Bound]
    private Node _gradeUpArea = null!;

    private Action? onTaked;
    private ChipController? chip;
    private Vector2 startPos;
    private bool hasMoved;

    private void Drop()
    {
        if (!hasMoved)
        {
            // A tap: it has not left its dish.
            Node.LocalPosition = startPos;
            return;
        }
        if (isGradeUp && CheckInGradeUpArea(Stage.Pointer.Position))
        {
            onTaked?.Invoke();
            return;
        }
        Tween.Place(Node, Vector2.Zero, returnSeconds).Ease(Easing.CubicOut).Then(() => Node.Order = 0).Start();
        Play(ChipController.AnimWait);
    }

    private void Play(string clip)
    {
        if (chip != null)
            chip.Play(clip, loop: true);
    }
}
