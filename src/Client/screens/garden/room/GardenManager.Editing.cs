using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using STATE = Scenes.Garden.GardenBuildingMenu.STATE;

namespace Scenes.Garden;

// Choosing a piece of furniture and moving it about. The player sees at once what becomes of it; what the server refuses is taken back.
public sealed partial class GardenManager
{
    /// <summary>All cells on which fighters can be placed.</summary>
    public List<Vector2> allGrids =>
        field ??= [.. from i in Enumerable.Range(0, GRID_WIDTH_X) from j in Enumerable.Range(0, GRID_WIDTH_Y) select new Vector2(i, j)];

    /// <summary>Those of them on which nothing stands, and nobody who was there first.</summary>
    public List<Vector2> unUsedGrids
    {
        get
        {
            var used = gardenBuildings.SelectMany(static piece => piece.grids).Concat(firstUnitUsedPos).ToHashSet();
            return allGrids.FindAll(cell => !used.Contains(cell));
        }
    }

    /// <summary>Chooses a piece, or none.</summary>
    public void SetBuildingSelected(GardenBuilding2d? target)
    {
        if (IsTutorial)
            return;
        if (_gardenBuildingMenu.state != STATE.CLOSE)
            _gardenBuildingMenu.Close();
        foreach (var piece in gardenBuildings)
        {
            piece.isSelected = ReferenceEquals(piece, target);
            piece.SetPolygonCollider2DEnabled(!piece.isSelected);
        }
    }

    /// <summary>A piece's menu takes the place of the room's own.</summary>
    public void OnShowBuildingButtonGroup() => SetMenuGroupActive(false);

    public void OnCloseBuildingButtonGroup() => SetMenuGroupActive(true);

    public void OnClickBuildingMoveButton(GardenBuilding2d piece)
    {
        (piece.gb3d.Hangs ? _wallGridGO : _floorGridGO).Active = true;
        piece.ableToDrag = true;
        // It stands nowhere for the time being.
        RefreshFloor();
        CreateBuildingTiles(piece);
        _gardenBuildingMenu.OnPositionMove(CanStand);
    }

    public void OnDragBuilding(GardenBuilding2d piece)
    {
        _gardenBuildingMenu.OnStartDrag();
        OnChangeGardenBuilding(piece.gb3d);
        UpdateBuildingTiles(piece);
    }

    public void OnEndDragBuilding(GardenBuilding2d piece)
    {
        OnChangeGardenBuilding(piece.gb3d);
        UpdateBuildingTiles(piece);
        _gardenBuildingMenu.OnPositionMove(CanStand);
    }

    public void OnClickInverseButton(GardenBuilding2d piece)
    {
        piece.gardenObjectVO.inversed = !piece.gardenObjectVO.inversed;
        piece.UpdateReverse();
        OnEndDragBuilding(piece);
    }

    /// <summary>The player sets it down.</summary>
    public void OnFixBuildingMove(GardenBuilding2d piece, STATE fromState)
    {
        var record = piece.gardenObjectVO;
        var takeBack = fromState == STATE.MOVING ? TakeBackMove(piece) : TakeBackNewPiece(piece);
        piece.gb3d.UpdateCacheByCurrent();
        piece.isSelected = false;
        UpdateGardenObjectVO();
        switch (fromState)
        {
            case STATE.MOVING_FROM_BUY:
                App.proxy.gardenProxy.BuyAndPut(gardenVO, record, () => Bought(piece), takeBack);
                break;
            case STATE.MOVING_FROM_INVENTRY:
                App.proxy.gardenObjectProxy.Create(gardenVO, record, () => Arrived(piece), takeBack);
                break;
            default:
                App.proxy.gardenObjectProxy.Move(gardenVO, record, ShowCost, takeBack);
                break;
        }
        EndBuildingMove(piece);
    }

    /// <summary>Back to where it was: to its place, to the store room or to the shop.</summary>
    public void OnCancelBuildingMove(GardenBuilding2d piece, STATE fromState)
    {
        if (fromState == STATE.MOVING)
        {
            piece.gb3d.ApplyCacheToCurrent();
            OnChangeGardenBuilding(piece.gb3d);
            EndBuildingMove(piece);
            return;
        }
        EndBuildingMove(piece);
        OnClickPutAwayButton(piece, save: false);
        _gardenBuildingMenu.Close();
        ReturnToWindow(fromState);
    }

    /// <param name="save">The server is to hear of it; it knows already of what has broken and nothing of what was never set down.</param>
    public void OnClickPutAwayButton(GardenBuilding2d piece, bool save)
    {
        var record = piece.gardenObjectVO;
        gardenVO.objects.Remove(record);
        OnChangeGardenBuilding(piece.gb3d);
        DestroyPlaceSpot(record);
        gardenBuildings.Remove(piece);
        allObjects3D.Remove(piece.gb3d);
        piece.gb3d.Destroy();
        piece.Node.Destroy();
        RefreshFloor();
        UpdateGardenObjectVO();
        gardenVO.OnObjectChanged();
        ShowCost();
        if (save)
            App.proxy.gardenObjectProxy.Remove(gardenVO, record, ShowCost, () => BringBack(record));
    }

    /// <summary>Puts away every piece of one kind, if the player agrees.</summary>
    public void OnClickAllBuildingIcon(ItemVO item) =>
        DialogManager.Open(
            YesNoDialog.Build(
                "注意",
                "同じ置物を全てしまいます\nよろしいですか？",
                () => SelectAllBuildingClose(item.item_code),
                null,
                "決定",
                "戻る"
            )
        );

    public void SelectAllBuildingClose(string itemCode)
    {
        foreach (var piece in gardenBuildings.FindAll(piece => piece.gardenObjectVO.item_code == itemCode))
            OnClickPutAwayButton(piece, save: true);
    }

    /// <summary>Writes down where all pieces stand. What came from another room is gone from there.</summary>
    public void UpdateGardenObjectVO()
    {
        foreach (var piece in gardenBuildings)
        {
            var record = piece.gardenObjectVO;
            record.pos3d = piece.gb3d.localPosition;
            if (piece.gardenCode == gardenVO.garden_code)
                continue;
            TakeFrom(piece.gardenCode, record);
            piece.gardenCode = gardenVO.garden_code;
        }
    }

    [Bound]
    private GardenBuildingMenu _gardenBuildingMenu = null!;

    [Bound]
    private Node _wallGridGO = null!;

    [Bound]
    private Node _floorGridGO = null!;

    private readonly List<BuildingTile> createTiles = [];

    private bool CanStand => !createTiles.Exists(static tile => tile.unAbleSet);

    private void WireMenu() =>
        _gardenBuildingMenu.Inititalize(
            OnShowBuildingButtonGroup,
            OnCloseBuildingButtonGroup,
            OnClickBuildingMoveButton,
            piece => OnClickPutAwayButton(piece, save: true),
            OnClickInverseButton,
            OnFixBuildingMove,
            OnCancelBuildingMove,
            OnClickBuyAndStrage,
            _gardenUI
        );

    private void CreateBuildingTiles(GardenBuilding2d piece)
    {
        ClearBuildingTile();
        for (int i = 0; i < piece.gb3d.Size.X * piece.gb3d.Size.Y; i++)
        {
            var tile = new Node("BuildingTile", _gardenObject2dParent).Add<BuildingTile>();
            tile.Initialize(piece.gardenObjectVO, piece.gb3d.Hangs);
            createTiles.Add(tile);
        }
        UpdateBuildingTiles(piece);
        OrderBuildingTiles();
    }

    /// <summary>Only pieces of one level are in each other's way: a table stands on a carpet.</summary>
    private void UpdateBuildingTiles(GardenBuilding2d piece)
    {
        var taken = gardenBuildings
            .Where(other => !ReferenceEquals(other, piece) && other.gb3d.layerLevel == piece.gb3d.layerLevel)
            .SelectMany(static other => other.grids)
            .ToHashSet();
        foreach (var (place, tile) in createTiles.Index())
        {
            tile.SetAnchoredPosition(piece.grids[place]);
            tile.SetTileColor(taken.Contains(piece.grids[place]));
            // What is in the way must not hide that it is.
            tile.Node.Layer = tile.unAbleSet ? Shared.SortingLayerName.Default : Shared.SortingLayerName.GardenObject;
        }
    }

    /// <summary>The cells under the piece that is being moved lie over all carpets, and below it even when it is one.</summary>
    private void OrderBuildingTiles()
    {
        var moved = gardenBuildings.Find(static piece => piece.ableToDrag);
        if (moved == null)
            return;
        foreach (var tile in createTiles)
            tile.Node.Order = Math.Min(tileOrder, moved.GetSortingOrder() - 1);
    }

    private void ClearBuildingTile()
    {
        foreach (var tile in createTiles)
            tile.Node.Destroy();
        createTiles.Clear();
    }

    private void EndBuildingMove(GardenBuilding2d piece)
    {
        piece.ableToDrag = false;
        _wallGridGO.Active = _floorGridGO.Active = false;
        ClearBuildingTile();
        RefreshFloor();
    }

    private void ShowCost() => _gardenHeader.UpdateData(gardenVO);

    private void Arrived(GardenBuilding2d piece)
    {
        ShowCost();
        if (piece != null)
            piece.StartProductionTimer();
    }

    private Action TakeBackMove(GardenBuilding2d piece)
    {
        var (place, inversed) = piece.gb3d.Agreed;
        return () =>
        {
            if (piece == null)
                return;
            piece.gb3d.GoBack(place, inversed);
            OnChangeGardenBuilding(piece.gb3d);
            RefreshFloor();
            UpdateGardenObjectVO();
        };
    }

    /// <summary>Undoes the arrival of a new piece: the room or the storage that had it has it again.</summary>
    private Action TakeBackNewPiece(GardenBuilding2d piece)
    {
        var from = App.core.gardenVOs.Find(garden => garden.garden_code == piece.gardenCode);
        var lost = from is null ? null : FirstOf(from, piece.gardenObjectVO.item_code);
        return () =>
        {
            if (lost is not null)
            {
                from!.objects.Add(lost);
                from.OnObjectChanged();
            }
            if (piece != null)
                OnClickPutAwayButton(piece, save: false);
        };
    }

    /// <summary>The server has not let it go.</summary>
    private void BringBack(GardenObjectVO record)
    {
        if (this == null)
            return;
        gardenVO.objects.Add(record);
        CreateBuilding(record, gardenVO.garden_code, initflg: true).StartProductionTimer();
        RefreshFloor();
        gardenVO.OnObjectChanged();
        ShowCost();
    }

    /// <summary>Of several like it the server takes the oldest, wherever that has been meanwhile.</summary>
    private static GardenObjectVO? FirstOf(GardenVO garden, string itemCode) =>
        garden.objects.Where(record => record.item_code == itemCode).MinBy(static record => record.id);

    /// <summary>What stands here now is gone from there, with all that it has made.</summary>
    private static void TakeFrom(string gardenCode, GardenObjectVO arrived)
    {
        if (App.core.gardenVOs.Find(garden => garden.garden_code == gardenCode) is not { } other)
            return;
        if (FirstOf(other, arrived.item_code) is { } taken)
        {
            arrived.lastProducedAt = taken.lastProducedAt;
            other.objects.Remove(taken);
        }
        other.OnObjectChanged();
    }
}
