/*
 * Keeps one chosen piece and one state, and turns button taps into callbacks that get the piece;
 * moving, turning and storing it is left to those callbacks. Inititalize has to run first, since
 * showing, closing and each change of state use what it stores. A ShowBy method then picks the
 * piece and the opening state, and UpdateState decides from that state which group of buttons is
 * seen. While the piece moves, OnStartDrag and OnPositionMove switch its buttons off and on.
 * Setting down, returning or putting away ends in Close or, for a piece moved from the menu, back
 * in the menu.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Garden;

/// <summary>What can be done with the chosen piece of furniture: moved, put away, and while it moves turned, set down or taken back.</summary>
public sealed class GardenBuildingMenu : Component
{
    /// <summary>
    /// The order counts: IsMoving takes MOVING and whatever comes after it as moving, so a state
    /// that doesn't move has to stand before it.
    /// </summary>
    public enum STATE
    {
        CLOSE = 0,
        MENU = 1,
        MOVING = 2,
        MOVING_FROM_INVENTRY = 3,
        MOVING_FROM_BUY = 4,
    }

    public STATE state { get; private set; }

    public bool IsMoving => state >= STATE.MOVING;

    /// <param name="gardenUI">The room's own controls, which a moving piece needs out of the way.</param>
    public void Inititalize(
        Action onShow,
        Action onClose,
        Action<GardenBuilding2d> onClickMove,
        Action<GardenBuilding2d> onClickPutAway,
        Action<GardenBuilding2d> onClickReverse,
        Action<GardenBuilding2d, STATE> onFixMove,
        Action<GardenBuilding2d, STATE> onCancelMove,
        Action<GardenBuilding2d> onClickBuyAndStrage,
        Node gardenUI
    )
    {
        (this.onShow, this.onClose, this.gardenUI) = (onShow, onClose, gardenUI);
        (this.onClickMove, this.onClickPutAway, this.onClickReverse) = (onClickMove, onClickPutAway, onClickReverse);
        (this.onFixMove, this.onCancelMove, this.onClickBuyAndStrage) = (onFixMove, onCancelMove, onClickBuyAndStrage);
    }

    public void ShowByClick(GardenBuilding2d piece) => Show(piece, STATE.MENU);

    public void ShowByInventory(GardenBuilding2d piece) => Show(piece, STATE.MOVING_FROM_INVENTRY);

    public void ShowByShop(GardenBuilding2d piece) => Show(piece, STATE.MOVING_FROM_BUY);

    /// <summary>
    /// Shows the one group that fits the state: MOVING_FROM_BUY has its own, the two other moving
    /// states share one, and CLOSE has none.
    /// </summary>
    public void UpdateState(STATE newState)
    {
        state = newState;
        _menuButtonGroup.Active = state == STATE.MENU;
        _movingButtonGroup.Active = state is STATE.MOVING or STATE.MOVING_FROM_INVENTRY;
        _buyButtonGroup.Active = state == STATE.MOVING_FROM_BUY;
        gardenUI.Active = !IsMoving;
        // The piece is read only for the menu, so Close works even before a piece was ever shown.
        if (state == STATE.MENU)
            _putAwayButton.Interactable = gb2d.gardenObjectVO.masterVO.kind != (int)GardenObjectMasterVO.KIND.CRYSTAL;
    }

    /// <summary>What it is, and what it does for the fighters.</summary>
    public void SetBuildingInfo(GardenBuilding2d piece)
    {
        _nameText.Text = piece.gardenObjectVO.name;
        _kindText.Text = GardenObjectMasterVO.GetKindLabel(piece.gardenObjectVO.masterVO.kind);
        _statusList.Create(piece.gardenObjectVO.masterVO.attributeMasterVO, limit: 2);
    }

    public void Close()
    {
        UpdateState(STATE.CLOSE);
        Node.Active = false;
        onClose();
    }

    /// <summary>
    /// Taps no longer reach the piece while it moves; OnClickSet lets them through again.
    /// </summary>
    public void OnClickMove()
    {
        UpdateState(STATE.MOVING);
        gb2d.SetPolygonCollider2DEnabled(false);
        onClickMove(gb2d);
    }

    /// <summary>What makes things stops doing so in the store room.</summary>
    public void OnClikckPutAway()
    {
        if (!gb2d.gardenObjectVO.masterVO.isProduceObject)
        {
            PutAway();
            return;
        }
        DialogManager.Open(
            YesNoDialog.Build("収納", "生産置物を収納すると、生産は中止されます。\nよろしいですか？", PutAway, null, "決定", "戻る")
        );
    }

    /// <summary>
    /// The state stays as it is, so the player can turn the piece again and go on moving it.
    /// </summary>
    public void OnClickReverse() => onClickReverse(gb2d);

    public void OnClickSet()
    {
        gb2d.SetPolygonCollider2DEnabled(true);
        // The callback runs before Close, which sets the state to CLOSE: it has to learn whether
        // the piece was moved, taken from the store or bought.
        onFixMove(gb2d, state);
        Close();
    }

    public void OnClickReturn()
    {
        // Remembered because the callback may change the state itself. From MOVING the way back
        // leads to the menu. From the store or the shop the menu closes, unless the callback has
        // already changed the state; closing again would run onClose twice. From MENU nothing is
        // cancelled and it just closes.
        var before = state;
        if (IsMoving)
            onCancelMove(gb2d, before);
        if (before == STATE.MOVING)
            UpdateState(STATE.MENU);
        else if (state == before)
            Close();
    }

    public void OnClickBuyAndStrage() => onClickBuyAndStrage(gb2d);

    /// <summary>A tap on the floor, or on nothing.</summary>
    public void OnClickGardenScrollRect()
    {
        if (state == STATE.MENU)
            Close();
    }

    /// <summary>A piece in the hand can be neither set down nor turned.</summary>
    public void OnStartDrag() => SetMovingButtons(canSet: false, canFlip: false, canReturn: false);

    /// <summary>Walls turn by themselves what hangs on them.</summary>
    public void OnPositionMove(bool ableToSet) => SetMovingButtons(ableToSet, canFlip: !gb2d.gb3d.Hangs, canReturn: true);

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Label _kindText = null!;

    [Bound]
    private Node _menuButtonGroup = null!;

    [Bound]
    private Button _putAwayButton = null!;

    [Bound]
    private Node _movingButtonGroup = null!;

    [Bound]
    private Button _movingSetButton = null!;

    [Bound]
    private Button _movingFlipButton = null!;

    [Bound]
    private Button _movingReturnButton = null!;

    [Bound]
    private Node _buyButtonGroup = null!;

    [Bound]
    private Button _shopMovingSetButton = null!;

    [Bound]
    private Button _shopMovingFlipButton = null!;

    [Bound]
    private Button _shopMovingReturnButton = null!;

    [Bound]
    private StatusListItemCreater _statusList = null!;

    private GardenBuilding2d gb2d = null!;
    private Node gardenUI = null!;
    private Action onShow = null!;
    private Action onClose = null!;
    private Action<GardenBuilding2d> onClickMove = null!;
    private Action<GardenBuilding2d> onClickPutAway = null!;
    private Action<GardenBuilding2d> onClickReverse = null!;
    private Action<GardenBuilding2d, STATE> onFixMove = null!;
    private Action<GardenBuilding2d, STATE> onCancelMove = null!;
    private Action<GardenBuilding2d> onClickBuyAndStrage = null!;

    /// <summary>
    /// The piece is set before UpdateState, which reads it for MENU, and onShow runs last, when the
    /// menu is complete.
    /// </summary>
    private void Show(GardenBuilding2d piece, STATE newState)
    {
        gb2d = piece;
        SetBuildingInfo(piece);
        Node.Active = true;
        UpdateState(newState);
        onShow();
    }

    private void PutAway()
    {
        onClickPutAway(gb2d);
        Close();
    }

    /// <summary>
    /// Sets the buttons of both moving groups alike, so it needn't ask which of them is on screen.
    /// </summary>
    private void SetMovingButtons(bool canSet, bool canFlip, bool canReturn)
    {
        _movingSetButton.Interactable = _shopMovingSetButton.Interactable = canSet;
        _movingFlipButton.Interactable = _shopMovingFlipButton.Interactable = canFlip;
        _movingReturnButton.Interactable = _shopMovingReturnButton.Interactable = canReturn;
    }
}
