using Orvane.Core;

namespace Orvane.VO;

/// <summary>A player's room, furnished.</summary>
public class GardenVO
{
    public int id;
    public string garden_code;
    public int cost;
    public int max_cost;
    public List<GardenObjectVO> objects;
    public List<GardenUnitVO> units;

    /// <summary>The units in the room of another player who is being visited.</summary>
    public List<UnitVO> otherPlayerUnits;

    private StatusVO? keptTotalStatus;

    public GardenMasterVO masterVO => field ??= MasterVO.Instance.GardenMasterDic[garden_code];

    /// <summary>What the furniture gives.</summary>
    public StatusVO totalStatus => keptTotalStatus ??= SumStatus();

    /// <summary>To be called after the objects have changed.</summary>
    public void OnObjectChanged()
    {
        cost = objects.Sum(placed => placed.itemMaster!.gardenObjectMaster!.cost);
        keptTotalStatus = null;
    }

    /// <summary>How many of each item stand in each room: item code, then room code.</summary>
    public static Dictionary<string, Dictionary<string, int>> ItemCodeToInGardenNumSet
    {
        get
        {
            var numbers = new Dictionary<string, Dictionary<string, int>>();
            foreach (var garden in App.core.gardenVOs)
            foreach (var placed in garden.objects)
            {
                if (!numbers.TryGetValue(placed.item_code, out var rooms))
                    numbers.Add(placed.item_code, rooms = []);
                rooms[garden.garden_code] = rooms.GetValueOrDefault(garden.garden_code) + 1;
            }
            return numbers;
        }
    }

    /// <summary>Whether the room takes another object of the kind. A new floor or wallpaper replaces the old one.</summary>
    public bool NotOverSetNum(int kind) =>
        kind is (int)GardenObjectMasterVO.KIND.FLOOR or (int)GardenObjectMasterVO.KIND.WALL_PAPER
        || objects.Count(placed => placed.masterVO.kind == kind) < MasterVO.Instance.GardenObjectKindMasterDic[kind].limit;

    private StatusVO SumStatus()
    {
        var total = new StatusVO();
        foreach (var attributes in objects.Select(placed => placed.masterVO.attributeMasterVO).OfType<GardenObjectAttributeMasterVO>())
            total.Sum(attributes);
        return total;
    }
}
