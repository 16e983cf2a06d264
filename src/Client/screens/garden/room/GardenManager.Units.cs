using System.Numerics;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Garden.UnitList;

namespace Scenes.Garden;

// Who lives in the room, and what the fighters ask of it: places at the furniture, company, and where there is room on the floor.
public sealed partial class GardenManager
{
    /// <summary>Where one can walk.</summary>
    public FloorPlan Floor { get; } = new();

    /// <summary>Those who stand about for a talk.</summary>
    public List<GardenUnit3d> SpecialTalkUnits { get; } = [];

    /// <summary>Lets the room's fighters come in, each to a place of his own.</summary>
    public void CreateUnits(List<UnitVO> unitVOs)
    {
        IsInitializeUnitCreate = true;
        foreach (var unit in unitVOs)
            CreateUnit(unit, first: true);
    }

    /// <summary>They take what places are free. Whoever lives in a room already stays there, and nobody has to leave for them.</summary>
    public void InviteUnits(List<UnitVO> unitVOs)
    {
        var homeless = unitVOs.FindAll(static unit =>
            !App.core.gardenVOs.Exists(garden => garden.units.Exists(entry => entry.unit_id == unit.id))
        );
        var invited = homeless.Take(GardenUnitListWindow.MAX_NUM - gardenVO.units.Count).ToList();
        if (invited.Count == 0)
            return;
        gardenVO.units.AddRange(invited.Select(static unit => new GardenUnitVO(unit.id)));
        // Camps ask the server who stays at home.
        App.proxy.gardenProxy.UpdateGardenUnit(gardenVO);
        CreateUnits(invited);
    }

    /// <param name="first">He was there before the player came: nobody else gets his place.</param>
    /// <param name="localPos">Where in the room he stands for a talk; without it he finds a place himself.</param>
    public void CreateUnit(
        UnitVO unitVO,
        bool first = false,
        Vector3? localPos = null,
        GardenUnit3d.Direction direction = GardenUnit3d.Direction.LEFT
    ) => SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(unitVO.chip_path, _ =>
        {
            if (this == null || _gardenObject2dParent == null)
                return;
            // Whoever was asked in may have been sent away again meanwhile.
            if (!first && !gardenVO.units.Exists(entry => entry.unit_id == unitVO.id))
                return;
            if (IsTutorial && GardenUnits.Exists(unit => unit.unitVO.id == unitVO.id))
                PutAwayUnit(unitVO);
            Place(unitVO, first, localPos, direction);
        });

    /// <summary>Takes a fighter out of the room; the server hears of it with the whole list.</summary>
    public void PutAwayUnit(UnitVO unitVO)
    {
        if (gardenVO.units?.Find(entry => entry.unit_id == unitVO.id) is { } entry)
            gardenVO.units.Remove(entry);
        if (formerRooms.Remove(unitVO.id, out var former))
            former.units.Add(new GardenUnitVO(unitVO.id));
        var unit = GardenUnits.Find(unit => unit.unitVO.id == unitVO.id);
        if (unit == null)
            return;
        foreach (var spot in placeSpots.Values)
            if (ReferenceEquals(spot._spotgu2d, unit))
                spot.Release();
        GardenUnits.Remove(unit);
        allObjects3D.Remove(unit.gu3d);
        _talks.CheckDestroyUnit(unit.gu3d);
        unit.gu3d.Destroy();
        unit.Node.Destroy();
    }

    /// <summary>The player has asked him in.</summary>
    /// <param name="otherGarden">The room in which he lives now, if any.</param>
    public void AddUnitFromList(UnitVO unitVO, GardenVO? otherGarden)
    {
        if (otherGarden?.units.RemoveAll(entry => entry.unit_id == unitVO.id) > 0)
            formerRooms[unitVO.id] = otherGarden;
        if (gardenVO.units.Exists(entry => entry.unit_id == unitVO.id) || gardenVO.units.Count >= GardenUnitListWindow.MAX_NUM)
            return;
        gardenVO.units.Add(new GardenUnitVO(unitVO.id));
        if (_talks.IsSpecialTalkCheck(unitVO))
            GardenSceneController.LoadMyGarden(gardenVO);
        else
            CreateUnit(unitVO);
    }

    /// <summary>Any free place at the furniture that he knows how to use.</summary>
    /// <param name="prevId">The place that he has just left.</param>
    /// <returns>The place's number; -1 when there is none.</returns>
    public int ReservePlaceSpot(int prevId, GardenUnit2d unit, out GardenPlaceSpot? spot)
    {
        freeSpots.Clear();
        foreach (var (id, place) in placeSpots)
            if (!place.used && id != prevId && unit.AbleToAnimation(place))
                freeSpots.Add(id);
        if (placeSpots.Count > 0)
            Utils.Log(freeSpots.Count > 0 ? "Reserved" : "Full");
        int chosen = freeSpots.Count > 0 ? freeSpots.Random() : -1;
        spot = chosen < 0 ? null : placeSpots[chosen];
        spot?.Reserve(unit);
        return chosen;
    }

    /// <summary>Frees a place that a fighter had, if it is still his: in the meantime somebody else may have taken it.</summary>
    public void ReleasePlaceSpot(int id, GardenUnit2d unit)
    {
        if (CheckPlaceSpot(id, unit))
            placeSpots[id].Release();
    }

    /// <summary>Whether the place is still there, and his.</summary>
    public bool CheckPlaceSpot(int id, GardenUnit2d unit) =>
        placeSpots.TryGetValue(id, out var spot) && ReferenceEquals(spot._spotgu2d, unit);

    /// <summary>The nearest of the others, neither nearer than a cell nor further than a distance.</summary>
    public GardenUnit3d? GetNearCharChip3d(GardenUnit3d src, float distance)
    {
        GardenUnit3d? nearest = null;
        float best = distance * distance;
        foreach (var unit in GardenUnits)
        {
            if (unit.gu3d == src || unit.isDrag)
                continue;
            float apart = Vector3.DistanceSquared(unit.gu3d.localPosition, src.localPosition);
            if (apart >= 1 && apart <= best && (nearest is null || apart < best))
                (nearest, best) = (unit.gu3d, apart);
        }
        return nearest;
    }

    /// <summary>What the others need of the floor.</summary>
    public void CollectClaims(GardenUnit3d except, List<Vector2> places)
    {
        foreach (var unit in GardenUnits)
            if (unit.gu3d != except && unit.gu3d.Claim is { } place)
                places.Add(place);
    }

    /// <summary>Nobody else is in the way there.</summary>
    public bool IsUnclaimed(Vector2 place, GardenUnit3d except)
    {
        foreach (var unit in GardenUnits)
            if (unit.gu3d != except && unit.gu3d.Claim is { } other && Vector2.Distance(place, other) < FloorPlan.Distance)
                return false;
        return true;
    }

    /// <summary>Where he is, unless somebody else is there: then the nearest place that both leave free.</summary>
    public Vector2 FindRoomBeside(GardenUnit3d unit)
    {
        if (IsUnclaimed(unit.Place, unit))
            return unit.Place;
        for (float distance = FloorPlan.Distance; distance < GRID_WIDTH_X; distance += 0.25f)
        for (int direction = 0; direction < 16; direction++)
        {
            var (sin, cos) = MathF.SinCos(direction * MathF.PI / 8);
            var place = unit.Place + new Vector2(cos, sin) * distance;
            if (Floor.IsFree(place) && IsUnclaimed(place, unit))
                return place;
        }
        return unit.Place;
    }

    private readonly Dictionary<int, GardenPlaceSpot> placeSpots = [];
    private readonly List<int> freeSpots = [];

    /// <summary>Where those have lived who have just moved in: sent away before this room's list is saved, they still live there.</summary>
    private readonly Dictionary<int, GardenVO> formerRooms = [];

    /// <summary>Never given twice.</summary>
    private int nextSpotsId;

    /// <summary>Cells of those who were there first.</summary>
    private readonly List<Vector2> firstUnitUsedPos = [];

    private void Place(UnitVO unitVO, bool first, Vector3? localPos, GardenUnit3d.Direction direction)
    {
        if (GardenUnits.Exists(unit => unit.unitVO.id == unitVO.id))
        {
            Utils.LogError("選択されたUnitはすでに生成されています");
            return;
        }
        if (GardenUnits.Count >= GardenUnitListWindow.MAX_NUM)
        {
            Utils.LogError("すでに4体配置されています");
            return;
        }
        var place = localPos ?? FindPlace(first);
        var picture = unitPrefab.Create<GardenUnit2d>(_gardenObject2dParent);
        var unit = new GardenUnit3d(this, picture, place, isSpecialTalk: localPos is not null) { isTutorial = IsTutorial };
        picture.Initialize(unit, unitVO, OnEndDragUnit, direction);
        picture.UpdatePosture(unit.position, direction);
        if (localPos is not null)
            SpecialTalkUnits.Add(unit);
        GardenUnits.Add(picture);
        allObjects3D.Add(unit);
        // Those whom the player finds at home are about something at once.
        if (!first || !isMyGarden)
            unit.StartWaiting();
        if (gardenVO.units is { } units && !units.Exists(entry => entry.unit_id == unitVO.id))
            units.Add(new GardenUnitVO(unitVO.id));
    }

    /// <summary>The middle of a free cell. Where everything is full, he stands wherever one can.</summary>
    private Vector3 FindPlace(bool first)
    {
        var free = unUsedGrids.FindAll(cell => Floor.IsFree(cell + new Vector2(0.5f)));
        free = free.FindAll(cell => IsUnclaimed(cell + new Vector2(0.5f), null!)) is { Count: > 0 } apart ? apart : free;
        var cell = free.Count > 0 ? free.Random() : Floor.Nearest(new(GRID_WIDTH_X / 2f)) - new Vector2(0.5f);
        if (first)
            firstUnitUsedPos.Add(cell);
        return GardenUtils.Calculate3DFromGrid(cell) + new Vector3(0.5f, -0.25f, -0.5f);
    }

    /// <summary>Put down within a fence he stays there.</summary>
    private void OnEndDragUnit(GardenUnit2d unit)
    {
        var place = unit.gu3d.Place;
        foreach (var piece in gardenBuildings)
        {
            var corner = GardenUtils.CalculateGridFrom3D(piece.gb3d.localPosition);
            var far = corner + piece.gb3d.Size;
            if (place.X <= corner.X || place.X >= far.X || place.Y <= corner.Y || place.Y >= far.Y || !piece.gardenObjectVO.isGauge)
                continue;
            unit.gu3d.StartInJail(piece.gb3d);
            return;
        }
    }
}
