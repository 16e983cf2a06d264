using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;
using Scenes.Garden.GardenList;
using CATEGORY = Orvane.VO.GardenObjectMasterVO.CATEGORY;

namespace Scenes.Garden;

/// <summary>
/// Builds a room from its record and lets it live. Every piece of furniture and every fighter is there twice: as a thing that has its place in the
/// room, and as a picture that follows it.
/// </summary>
public sealed partial class GardenManager : Component
{
    /// <summary>The last cell in either direction. Fighters are placed on cells before it.</summary>
    public const int GRID_WIDTH_X = GameLimits.RoomCells - 1;
    public const int GRID_WIDTH_Y = GameLimits.RoomCells - 1;

    /// <summary>In the order in which they came.</summary>
    public List<GardenUnit2d> GardenUnits { get; } = [];

    /// <summary>The creation of this room's fighters has begun.</summary>
    public bool IsInitializeUnitCreate { get; private set; }

    /// <summary>The room's lesson runs: fighters stay where they are, and pieces can't be chosen.</summary>
    public bool IsTutorial
    {
        get;
        set
        {
            field = value;
            foreach (var thing in allObjects3D)
                thing.isTutorial = value;
        }
    }

    public GardenVO gardenVO { get; private set; } = null!;

    /// <param name="isMyGarden">False on a visit: there one may only look.</param>
    public void Initialize(GardenVO gardenVO, bool isMyGarden)
    {
        (this.gardenVO, this.isMyGarden) = (gardenVO, isMyGarden);
        _backMyRoomButtonGO.Active = !isMyGarden;
        _gardenBg.Colour = GardenMasterVO.GetGardenBgColor(gardenVO.garden_code);
        _scrollRect.Listen(TakeHold, OnTap);
        WireMenu();
        if (isMyGarden)
            WireWindows();
        _gardenHeader.Initialize(gardenVO, isMyGarden);
        _gardenList.Initialize(gardenVO);
        CreateBuildings(gardenVO.objects);
        if (isMyGarden)
            _talks.Initialize(gardenVO, this, CreateOwnUnits);
        else
            CreateUnits(gardenVO.otherPlayerUnits);
        UpdateSortingOrders();
    }

    /// <summary>The scene is about to go: whatever is being moved goes back, and the header is there for the next one.</summary>
    public void QuitComplete()
    {
        SceneLoader.Instance.globalMenuGO.Active = true;
        if (_gardenBuildingMenu.Node.Active)
            _gardenBuildingMenu.OnClickReturn();
    }

    /// <summary>Takes the room apart.</summary>
    public void OnQuitCompleteLocal()
    {
        foreach (var thing in allObjects3D)
            thing.Destroy();
        _gardenObject2dParent.ClearChildren();
        allObjects3D.Clear();
        GardenUnits.Clear();
        gardenBuildings.Clear();
    }

    /// <summary>The wall, the floor and all pieces.</summary>
    public void CreateBuildings(List<GardenObjectVO> objects)
    {
        if (gardenVO.objects.Find(static record => record.category == (int)CATEGORY.WALL_PAPER) is { } wall)
            SetWallImage(wall.itemMaster!.asset_bundle_wall_image_path);
        if (gardenVO.objects.Find(static record => record.category == (int)CATEGORY.FLOOR) is { } floor)
            SetFloorImage(floor.itemMaster!.asset_bundle_floor_image_path);
        foreach (var record in objects.Where(static record => !IsSurface(record.masterVO)))
            CreateBuilding(record, gardenVO.garden_code ?? "", initflg: true).StartProductionTimer();
        RefreshFloor();
    }

    /// <param name="gardenCode">The room from which it comes; empty for something that was just bought.</param>
    /// <param name="initflg">A tap reaches it at once.</param>
    public GardenBuilding2d CreateBuilding(GardenObjectVO record, string gardenCode, bool initflg)
    {
        var picture = buildingPrefab.Create<GardenBuilding2d>(_gardenObject2dParent);
        picture.Initialize(record, gardenCode, isMyGarden, initflg);
        (picture.onDragCallBack, picture.onDragEndCallBack) = (OnDragBuilding, OnEndDragBuilding);
        foreach (var spot in picture.gb3d.CreatePlaceSpots())
            placeSpots.Add(nextSpotsId++, spot);
        gardenBuildings.Add(picture);
        allObjects3D.Add(picture.gb3d);
        return picture;
    }

    public void SetWallImage(string path) => _wallImage.DrawWhenLoaded(path);

    public void SetFloorImage(string path) => _floorImage.DrawWhenLoaded(path);

    /// <summary>One step in the life of all that is in the room.</summary>
    public void UpdateObjects(float seconds)
    {
        foreach (var unit in GardenUnits)
            unit.gu3d.Execute(seconds);
        foreach (var piece in gardenBuildings)
            piece.gb3d.Execute(seconds);
    }

    protected override void OnUpdate()
    {
        if (gardenVO is null)
            return;
        UpdateObjects(Stage.Clock.Step);
        if (HasMoved())
            UpdateSortingOrders();
    }

    [Bound]
    private Image _gardenBg = null!;

    [Bound]
    private GardenScrollRect _scrollRect = null!;

    /// <summary>Holds the pictures of pieces and fighters, and the tiles; its pivot is the room's back corner.</summary>
    [Bound]
    private Node _gardenObject2dParent = null!;

    [Bound]
    private Image _floorImage = null!;

    [Bound]
    private Image _wallImage = null!;

    [Bound]
    private GardenHeader _gardenHeader = null!;

    [Bound]
    private GardenList.GardenList _gardenList = null!;

    [Bound]
    private Node _backMyRoomButtonGO = null!;

    [Bound]
    private GardenSpecialTalkController _talks = null!;

    private readonly Template buildingPrefab = Dialogs.TemplateOf<GardenBuilding2d>();
    private readonly Template unitPrefab = Dialogs.TemplateOf<GardenUnit2d>();

    private readonly List<GardenBuilding2d> gardenBuildings = [];

    /// <summary>From back to front.</summary>
    private readonly List<GardenObject3d> allObjects3D = [];

    private bool isMyGarden;

    private static bool IsSurface(GardenObjectMasterVO master) => (CATEGORY)master.category is CATEGORY.FLOOR or CATEGORY.WALL_PAPER;

    private void CreateOwnUnits() =>
        CreateUnits([
            .. App.core.unitVOs.Where(unit =>
                gardenVO.units.Exists(entry => entry.unit_id == unit.id) && !_talks.TalkUnits.Exists(talking => talking.id == unit.id)
            ),
        ]);
}
