using System.Numerics;
using Orvane.Core;
using Orvane.UI;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>
/// The figure on a place of a party. A tap chooses the place; a figure that is held comes along with the pointer and changes places with the
/// one it is dropped on.
/// </summary>
public sealed class PartyEditChipParent : Draggable
{
    public const int DRAG_SORT_ORDER = 16;

    /// <summary>Where it stands, in its place.</summary>
    public static readonly Vector2 DEFAULT_ANCHOR_POS = Vector2.Zero;

    public int partyIndex { get; private set; }

    public int unitIndex { get; private set; }

    /// <summary>Null on an empty place.</summary>
    public UnitVO? unitVO { get; private set; }

    /// <summary>Those in front cover those behind them, and the first party the others.</summary>
    public int sortingOrder =>
        (int)(
            unitIndex switch
            {
                0 => CHIP_SORTING_ORDER.FRONT,
                1 => CHIP_SORTING_ORDER.MIDDLE_1,
                2 => CHIP_SORTING_ORDER.MIDDLE_2,
                _ => CHIP_SORTING_ORDER.REAR,
            }
        )
        - 4 * partyIndex
        + 12;

    /// <param name="onClick">The place is chosen.</param>
    /// <param name="onSwapCallback">Two places change their fighters: party and place of this one, then of the other.</param>
    public void SetEventAndIndex(Action onClick, Action<int, int, int, int> onSwapCallback, int partyIndex, int unitIndex)
    {
        this.onClick = onClick;
        this.onSwapCallback = onSwapCallback;
        this.partyIndex = partyIndex;
        this.unitIndex = unitIndex;
        ableToDrag = App.core.playerVO.unlockPartyEdit;
        onPointerUp = ableToDrag ? _ => LetGo() : null;
    }

    /// <param name="unit">Who stands here from now on.</param>
    /// <param name="shown">Its figure is there.</param>
    /// <param name="settled">Runs once: when the figure has arrived, or when it will not.</param>
    public void Initialize(UnitVO unit, Action shown, Action settled)
    {
        ClearChip();
        unitVO = unit;
        this.settled = settled;
        faceSceneLoadSub = SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(unit.chip_path, figure => Show(figure, shown), Settle);
    }

    public void ClearChip()
    {
        DisposeFaceSceneLoadCallBack();
        _entry.Active = false;
        unitVO = null;
        if (chip != null)
            chip.Node.Remove();
        chip = null;
    }

    /// <summary>Takes back a figure that is still on its way.</summary>
    public void DisposeFaceSceneLoadCallBack()
    {
        faceSceneLoadSub?.Dispose();
        faceSceneLoadSub = null;
        Settle();
    }

    public void SelectLeaderAnime(bool isLeader)
    {
        this.isLeader = isLeader;
        Rest();
    }

    public void ReturnToDefaultPos() => Node.Position = DEFAULT_ANCHOR_POS;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        pressedIn = Stage.Clock.FrameCount;
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (longDragging)
            base.OnDrag(pointer);
    }

    protected override void OnFixedStep()
    {
        if (chip == null || !dragging || longDragging)
        {
            currentDragCount = 0;
            // The window may have lost the pointer.
            if (longDragging && !dragging)
                EndLongDrag();
            return;
        }
        // After a slow frame, steps make up for time in which nobody was pressing yet.
        if (pressedIn == Stage.Clock.FrameCount)
            return;
        currentDragCount += 0.1f;
        if (currentDragCount < _longDragCount)
            return;
        longDragging = true;
        LiftHall(true);
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.CATCH);
        // Held by the shoulders, not by the feet.
        Node.Shift = new(0, -held * _figureScale);
        Play(ChipController.AnimMove, loop: true);
        chip.SetSortingGroup(SortingLayerName.GlobalMenu, DRAG_SORT_ORDER);
    }

    protected override void OnDestroyed() => DisposeFaceSceneLoadCallBack();

    private enum CHIP_SORTING_ORDER
    {
        MIDDLE_1 = 0,
        REAR = 1,
        FRONT = 2,
        MIDDLE_2 = 3,
    }

    private const float entrySeconds = 0.5f;
    private const float held = 70;

    /// <summary>Shines while a figure arrives.</summary>
    [Bound]
    private Node _entry = null!;

    /// <summary>Where it can be touched.</summary>
    [Bound]
    private Node _reach = null!;

    [Bound]
    private float _figureScale = 1;

    /// <summary>Counted in steps of a tenth, fifty a second.</summary>
    [Bound]
    private float _longDragCount = 1;

    private long pressedIn;
    private float currentDragCount;
    private bool longDragging;
    private bool isLeader;
    private ChipController? chip;
    private Action? onClick;
    private Action<int, int, int, int>? onSwapCallback;
    private Action? settled;
    private IDisposable? faceSceneLoadSub;
    private IDisposable? entryEnd;

    private void Show(FigureSheet figure, Action shown)
    {
        if (this == null)
            return;
        faceSceneLoadSub = null;
        chip = ChipController.Create(figure, Node, _figureScale, false, ChipController.AnimWaitNormal_1, ChipController.Direction.RIGHT);
        chip.SetSortingGroup(SortingLayerName.GlobalMenu, sortingOrder);
        _entry.Active = true;
        shown();
        entryEnd = Utils.DelayCall(entrySeconds, () =>
        {
            _entry.Active = false;
            Settle();
        });
    }

    private void Settle()
    {
        entryEnd?.Dispose();
        entryEnd = null;
        var settled = this.settled;
        this.settled = null;
        settled?.Invoke();
    }

    /// <summary>The pointer is up.</summary>
    private void LetGo()
    {
        if (!longDragging)
        {
            ReturnToDefaultPos();
            onClick?.Invoke();
            return;
        }
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.RELEASE);
        var target = Stage
            .Root.GetAllBelow<PartyEditChipParent>()
            .Find(place => place.ableToDrag && !ReferenceEquals(place, this) && place._reach.Covers(Stage.Pointer.Position));
        EndLongDrag();
        if (target != null)
            onSwapCallback?.Invoke(partyIndex, unitIndex, target.partyIndex, target.unitIndex);
    }

    private void EndLongDrag()
    {
        longDragging = false;
        LiftHall(false);
        Node.Shift = Vector2.Zero;
        ReturnToDefaultPos();
        if (chip == null)
            return;
        chip.SetSortingGroup(SortingLayerName.GlobalMenu, sortingOrder);
        Rest();
    }

    /// <summary>A figure that is carried lies over all that surrounds the parties: the list, the buttons.</summary>
    private void LiftHall(bool lifted)
    {
        for (var hall = Node.Parent; hall != null; hall = hall.Parent)
            if (hall.SortsAsOne)
            {
                hall.Order = lifted ? 1 : 0;
                return;
            }
    }

    private void Rest()
    {
        if (isLeader)
            Play(ChipController.AnimWin, loop: false, () => Play(ChipController.AnimWaitNormal_1, loop: true));
        else
            Play(ChipController.AnimWaitNormal_1, loop: true);
    }

    private void Play(string clip, bool loop, Action? ended = null)
    {
        if (chip != null)
            chip.Play(clip + ChipController.Direction_R, loop, ended);
    }
}
