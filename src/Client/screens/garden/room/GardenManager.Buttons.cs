/*
 * Turns presses, taps and drags on the room into actions, and shows or hides the controls round
 * it. OnTap and TakeHold first give up when IsCovered, then use FindAt to pick the foremost thing
 * under the pointer; a tap that finds nothing ends in OnClickGardenScrollRect. The buttons drop
 * the selected piece through SetBuildingSelected before they open anything. WireWindows hands the
 * windows the callbacks that bring controls and colliders back. FindAt relies on allObjects3D
 * being in the order that UpdateSortingOrders left.
 */
using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Garden.TrainingCamp;
using Scenes.Garden.UnitList;
using STATE = Scenes.Garden.GardenBuildingMenu.STATE;

namespace Scenes.Garden;

// The controls round the room, and taps into it.
public sealed partial class GardenManager
{
    public void SetAllPolygonCollider2D(bool isEnabled) => gardenBuildings.ForEach(piece => piece.SetPolygonCollider2DEnabled(isEnabled));

    /// <summary>
    /// Colliders follow the selection whichever way the controls are switched: off for the selected
    /// piece, on for the others. While isOpenBuildingShop is set they stay as they are.
    /// </summary>
    public void SetMenuGroupActive(bool active)
    {
        _mainMenuGO.Active = active;
        _viewButtonGO.Active = active;
        if (!isOpenBuildingShop)
            gardenBuildings.ForEach(static piece => piece.SetPolygonCollider2DEnabled(!piece.isSelected));
    }

    public void SetActiveAllUnit(bool active) => GardenUnits.ForEach(unit => unit.Node.Active = active);

    public void OnHideGuardianDeployControl() => SetActiveAllUnit(true);

    /// <summary>The lessons of the room, to be read again.</summary>
    public void OnClickHelpButton() => SceneLoader.Instance.globalMenu.OnClickTutorialButton();

    // Rooms leave these three to the header; nothing opens them here yet.

    public void OnClickChatButton() => SceneLoader.Instance.globalMenu.OnClickChatButton();

    public void OnClickGoHomeButton() => SceneLoader.Instance.globalMenu.OnClickGoHomeButton();

    public void OnClickMenuButton() => SceneLoader.Instance.globalMenu.OnClickMenuButton();

    /// <summary>For a window that is still to be made. Nothing opens it.</summary>
    public void NonWindow() => DialogManager.Open(ConfirmDialog.Build("確認", "まだ作ってないぞ！", null, "決定"));

    public void OnClickOpenUnitWindowButton()
    {
        SetBuildingSelected(null);
        SetAllPolygonCollider2D(false);
        // The callback given to _unitListWindow in WireWindows switches these on again.
        SetMenuGroupActive(false);
        _unitListWindow.UpdateFilterAndSort();
        _unitListWindow.Show();
    }

    public void OnClickHeaderRoomIcon()
    {
        SetBuildingSelected(null);
        if (_gardenList.isOpen)
            _gardenList.Close();
        else
            _gardenList.Open();
    }

    public void OnClickCostPlusButton()
    {
        SetBuildingSelected(null);
        var dialog = Dialogs.New<RoomCostIncreaseDialog>();
        dialog.Initialize(gardenVO, ShowCost);
        DialogManager.Open(dialog);
    }

    /// <summary>Only the room is left, until the player taps it.</summary>
    public void OnClickViewButton()
    {
        SetBuildingSelected(null);
        // This flag is what FoldUp and OnClickGardenScrollRect read to tell that the controls are
        // hidden and have to come back first.
        _gardenUI.Active = false;
        SceneLoader.Instance.globalMenu.OriginalNotActive();
    }

    /// <summary>The back key closes what lies open over the room.</summary>
    public bool FoldUp()
    {
        // One call closes one thing, and the order matters. A piece on the move has to go back
        // through OnClickReturn, so this is asked before the test for a menu that is merely open.
        // The hidden controls come last, and false means that there was nothing to close.
        if (_gardenBuildingMenu.IsMoving)
            _gardenBuildingMenu.OnClickReturn();
        else if (_gardenBuildingMenu.Node.Active)
            SetBuildingSelected(null);
        else if (_haveBuildingWindow.isShowWindow)
            _haveBuildingWindow.Close();
        else if (_shopBuildingWindow.isShowWindow)
            _shopBuildingWindow.Close();
        else if (_unitListWindow.isShowWindow)
            _unitListWindow.HideOneStep();
        else if (_gardenList.isOpen)
            _gardenList.Close();
        else if (!_gardenUI.Active)
            ShowControls();
        else
            return false;
        return true;
    }

    /// <summary>A tap on the floor, or on nothing.</summary>
    public void OnClickGardenScrollRect()
    {
        // Only the plain menu is closed by such a tap; a piece that is being moved stays selected
        // and keeps its place.
        if (_gardenBuildingMenu.state == STATE.MENU)
        {
            SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.CANCEL);
            SetBuildingSelected(null);
        }
        if (!_gardenUI.Active && !_gardenBuildingMenu.IsMoving)
            ShowControls();
    }

    /// <summary>The room's controls as a whole.</summary>
    [Bound]
    private Node _gardenUI = null!;

    [Bound]
    private Node _mainMenuGO = null!;

    [Bound]
    private Node _viewButtonGO = null!;

    [Bound]
    private Node _eventShopButton = null!;

    [Bound]
    private GardenUnitListWindow _unitListWindow = null!;

    [Bound]
    private TrainingCampButton _trainingCampButton = null!;

    /// <summary>
    /// The room list is not counted here, so taps and drags still reach the room while it is open.
    /// </summary>
    private bool IsCovered => _unitListWindow.isShowWindow || _haveBuildingWindow.isShowWindow || _shopBuildingWindow.isShowWindow;

    private void WireWindows()
    {
        _haveBuildingWindow.InitAction(OnClickHaveBuildingIcon, () => SetAllPolygonCollider2D(true));
        _shopBuildingWindow.Initialize(gardenVO, OnClickShopBuildingIcon, () =>
        {
            // From here on SetMenuGroupActive sets the colliders again.
            isOpenBuildingShop = false;
            SetAllPolygonCollider2D(true);
        });
        _unitListWindow.Initialize(
            App.core.unitVOs,
            gardenVO,
            null,
            () =>
            {
                formerRooms.Clear();
                SetMenuGroupActive(true);
            },
            AddUnitFromList,
            PutAwayUnit,
            null,
            isTrainingCamp: false
        );
        _eventShopButton.Active = GardenObjectMasterVO.HasEventGardenShop;
        _trainingCampButton.UpdateBadge();
    }

    /// <summary>
    /// Undoes OnClickViewButton: both the room's controls and the global menu have to come back.
    /// </summary>
    private void ShowControls()
    {
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.CANCEL);
        _gardenUI.Active = true;
        SceneLoader.Instance.globalMenuGO.Active = true;
    }

    /// <summary>Whatever is seen under the pointer answers; signs over the furniture come before all else.</summary>
    private void OnTap(Vector2 point)
    {
        if (IsCovered)
            return;
        // In another player's room this is -1, as it is when no sign is hit, and FindAt decides.
        // If the second piece has stock and its sign is at the point, full is 1 and that piece
        // answers even when a fighter is drawn over it. Where signs overlap, the first in
        // gardenBuildings wins.
        int full = isMyGarden ? gardenBuildings.FindIndex(piece => piece.HasStock && piece.IsSignAt(point)) : -1;
        var tapped = full < 0 ? FindAt(point) : gardenBuildings[full];
        if (tapped is GardenUnit2d unit)
            unit.OnTap();
        else if (tapped is GardenBuilding2d piece)
            OnClickBuilding(piece, piece.HasStock);
        else
            OnClickGardenScrollRect();
    }

    /// <summary>What a drag takes along; nothing when it moves the view.</summary>
    private ICarried? TakeHold(Vector2 point)
    {
        if (IsCovered)
            return null;
        // While one piece is being moved, nothing else can be picked up: a drag that starts off it
        // and off its cells moves the view, even if it starts on a fighter.
        foreach (var piece in gardenBuildings)
            if (piece.ableToDrag)
                return piece.IsAt(point) || piece.IsOverCells(point) ? piece : null;
        // Only the foremost thing counts. A fighter hidden by furniture that can be tapped, or one
        // that can't be carried, gives null, and nothing behind is tried.
        return FindAt(point) is GardenUnit2d { gu3d.CanBeCarried: true } unit ? unit : null;
    }

    /// <summary>The foremost thing that is drawn there.</summary>
    private GardenObject2d? FindAt(Vector2 point)
    {
        // Runs against the drawing order: levels from 1 down to -2, and within a level from the
        // end of the list, since UpdateSortingOrders gives later things the higher order. With
        // three things on a level, index 2 is tried first and 0 last.
        for (int level = highestLevel; level >= lowestLevel; level--)
        for (int i = allObjects3D.Count - 1; i >= 0; i--)
        {
            var thing = allObjects3D[i];
            if (thing.layerLevel != level)
                continue;
            if (thing is GardenUnit3d unit && unit.gu2d.IsAt(point))
                return unit.gu2d;
            // In another player's room furniture is passed over, so the tap goes on to a fighter
            // behind it or to the floor.
            if (isMyGarden && thing is GardenBuilding3d piece && piece.gb2d.IsTappable && piece.gb2d.IsAt(point))
                return piece.gb2d;
        }
        return null;
    }
}
