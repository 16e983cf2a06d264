using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Garden.BuildingList;
using CATEGORY = Orvane.VO.GardenObjectMasterVO.CATEGORY;
using STATE = Scenes.Garden.GardenBuildingMenu.STATE;

namespace Scenes.Garden;

// What comes into the room from the store room and the shops. Floors and wallpapers take the place of the old ones at once.
public sealed partial class GardenManager
{
    public void OnClickOpenHaveBuildingButton()
    {
        SetBuildingSelected(null);
        SetAllPolygonCollider2D(false);
        _haveBuildingWindow.Initialize(gardenVO, OwnFurniture);
        _haveBuildingWindow.Show(null, ShowHowToTakeOut);
    }

    /// <summary>The player has more or less to spend, or other furniture, than when he opened the window that he has before him.</summary>
    public void RefreshWindows()
    {
        if (_shopBuildingWindow.isShowWindow)
            _shopBuildingWindow.RefreshPurse();
        if (_haveBuildingWindow.isShowWindow)
            _haveBuildingWindow.Refresh(OwnFurniture);
    }

    public void OnClickOpenShopBuildingButton() => OpenShop(isAlwaysOpen: true);

    public void OnClickOpenEventShopBuildingButton() => OpenShop(isAlwaysOpen: false);

    /// <summary>The player takes something out of the store room.</summary>
    /// <param name="gardenCode">The other room in which it stands now; empty when it does not.</param>
    public void OnClickHaveBuildingIcon(string itemCode, string gardenCode)
    {
        var record = NewRecord(itemCode);
        string from = WhereItIsTakenFrom(itemCode, gardenCode);
        if (IsSurface(record.masterVO))
            App.proxy.gardenObjectProxy.Create(gardenVO, record, () => UpdateFloorOrWall(record, from));
        else
            Bring(record, from, _gardenBuildingMenu.ShowByInventory);
    }

    /// <summary>The player buys something for this room.</summary>
    public void OnClickShopBuildingIcon(string itemCode)
    {
        var record = NewRecord(itemCode);
        if (!IsSurface(record.masterVO))
        {
            Bring(record, "", _gardenBuildingMenu.ShowByShop);
            return;
        }
        var old = gardenVO.objects.Find(other => other.category == record.category);
        UpdateFloorOrWall(record, "");
        App.proxy.gardenProxy.BuyAndPut(gardenVO, record, ShowBought, () =>
        {
            if (old is not null)
                UpdateFloorOrWall(old, "");
        });
    }

    /// <summary>A room has one floor and one wallpaper. The old one goes where the new one was.</summary>
    public void UpdateFloorOrWall(GardenObjectVO record, string gardenCode)
    {
        if (record.category == (int)CATEGORY.FLOOR)
            SetFloorImage(record.itemMaster!.asset_bundle_floor_image_path);
        else
            SetWallImage(record.itemMaster!.asset_bundle_wall_image_path);
        var old = gardenVO.objects.Find(other => other.category == record.category);
        // Two that are alike stay where they are.
        if (old?.item_code == record.item_code)
            return;
        if (old is not null)
            gardenVO.objects.Remove(old);
        gardenVO.objects.Add(record);
        if (App.core.gardenVOs.Find(garden => garden.garden_code == gardenCode) is { } other)
        {
            TakeFrom(gardenCode, record);
            if (old is not null)
                other.objects.Add(old);
            other.OnObjectChanged();
        }
        gardenVO.OnObjectChanged();
        ShowCost();
    }

    /// <summary>Where something new appears: in the middle of the room.</summary>
    private static readonly Vector2 arrival = new(0, -200);

    [Bound]
    private HaveBuildingWindow _haveBuildingWindow = null!;

    [Bound]
    private ShopBuildingWindow _shopBuildingWindow = null!;

    /// <summary>The shop that was opened last is the one that never closes.</summary>
    private bool openAlwaysBuildingShop;

    private bool isOpenBuildingShop;

    private static List<ItemVO> OwnFurniture =>
        App.core.items.FindAll(static item =>
            item.num > 0 && item.master.gardenObjectMaster is { } master && master.kind != (int)GardenObjectMasterVO.KIND.CRYSTAL
        );

    private void OpenShop(bool isAlwaysOpen)
    {
        List<GardenObjectMasterVO> sold =
        [
            .. MasterVO.Instance.garden_object_masters.Where(master =>
                master.kind != (int)GardenObjectMasterVO.KIND.CRYSTAL
                && (isAlwaysOpen ? master.is_sold_always : !master.is_sold_always && master.IsAvailable())
            ),
        ];
        if (sold.Count == 0)
        {
            ShortMessage.Show("売られている置物はありません");
            return;
        }
        SetBuildingSelected(null);
        openAlwaysBuildingShop = isAlwaysOpen;
        isOpenBuildingShop = true;
        SetAllPolygonCollider2D(false);
        _shopBuildingWindow.Show([.. sold.Select(static master => new ItemVO(master.itemMasterVO!.code, 1))], sold[0].currency_item_code);
    }

    private void ReturnToWindow(STATE fromState)
    {
        if (fromState == STATE.MOVING_FROM_INVENTRY)
            OnClickOpenHaveBuildingButton();
        else
            OpenShop(openAlwaysBuildingShop);
    }

    private GardenObjectVO NewRecord(string itemCode) =>
        new(MasterVO.Instance.ItemMasterDic[itemCode], gardenVO.objects.Select(static record => record.index + 1).DefaultIfEmpty(0).Max());

    /// <summary>As long as some of it are stored, no other room loses one; then the first room that has one does.</summary>
    private string WhereItIsTakenFrom(string itemCode, string gardenCode)
    {
        int standing = App.core.gardenVOs.Sum(garden => garden.objects.Count(record => record.item_code == itemCode));
        if (gardenCode.Length == 0 || standing < MasterVO.Instance.ItemMasterDic[itemCode].have_num)
            return "";
        return App.core.gardenVOs.Find(garden =>
            garden != gardenVO && garden.objects.Exists(record => record.item_code == itemCode)
        )?.garden_code
            ?? "";
    }

    /// <summary>Lets it appear in the room, for the player to say where it goes.</summary>
    private void Bring(GardenObjectVO record, string gardenCode, Action<GardenBuilding2d> openMenu)
    {
        SetBuildingSelected(null);
        gardenVO.objects.Add(record);
        var piece = CreateBuilding(record, gardenCode, initflg: false);
        piece.Update3DPos(arrival);
        FindRoomFor(piece);
        openMenu(piece);
        OnClickBuildingMoveButton(piece);
    }

    /// <summary>
    /// The free cells next to where it has appeared, so that it can be set down at once. A carpet goes where least of it is hidden.
    /// </summary>
    private void FindRoomFor(GardenBuilding2d piece)
    {
        var taken = CellsOf(other => other.layerLevel == piece.gb3d.layerLevel);
        var hidden = CellsOf(other => piece.gb3d.isCarpet && other.ableToNavMesh);
        var first = piece.gb3d.localPosition;
        var free = nearby.Value.Select(way => first + way).Where(place => !CellsAt(place).Exists(taken.Contains)).ToList();
        CellsAt(free.Count > 0 ? free.MinBy(place => CellsAt(place).Count(hidden.Contains)) : first);

        HashSet<Vector2> CellsOf(Predicate<GardenBuilding3d> isMeant) =>
            [
                .. gardenBuildings
                    .Where(other => !ReferenceEquals(other, piece) && isMeant(other.gb3d))
                    .SelectMany(static other => other.grids),
            ];

        List<Vector2> CellsAt(Vector3 place)
        {
            piece.gb3d.localPosition = place;
            piece.gb3d.RoundPos();
            piece.UpdateGridPos();
            return piece.grids;
        }
    }

    private static readonly Lazy<List<Vector3>> nearby = new(static () =>
        [
            .. (
                from x in Enumerable.Range(-GRID_WIDTH_X, 2 * GRID_WIDTH_X + 1)
                from z in Enumerable.Range(-GRID_WIDTH_Y, 2 * GRID_WIDTH_Y + 1)
                select new Vector3(x, 0, z)
            ).OrderBy(static way => way.LengthSquared()),
        ]
    );

    private void Bought(GardenBuilding2d piece)
    {
        Arrived(piece);
        ShowBought();
    }

    private void ShowBought()
    {
        _shopBuildingWindow.UpdateRoomMedalNum();
        ShortMessage.Show("購入に成功しました");
    }

    /// <summary>Into the store room instead of here.</summary>
    private void OnClickBuyAndStrage(GardenBuilding2d piece) => App.proxy.gardenProxy.Buy(piece.gardenObjectVO.masterVO, 1, () =>
        {
            ShowBought();
            OnBuyAndStrage(piece);
            _gardenBuildingMenu.Close();
        });

    private void OnBuyAndStrage(GardenBuilding2d piece)
    {
        EndBuildingMove(piece);
        OnClickPutAwayButton(piece, save: false);
    }
}
