using System.Numerics;

namespace Scenes.Garden;

// What is drawn over what. A room in which nothing changes is not sorted again.
public sealed partial class GardenManager
{
    private const int orderStep = 10;

    private readonly DepthOrder depth = new();
    private readonly List<Stand> sorted = [];

    /// <summary>All that a thing's order depends on.</summary>
    private readonly record struct Stand(Vector3 Place, Vector3 Edge, GardenBuilding3d? Around)
    {
        public static Stand Of(GardenObject3d thing) => new(thing.localPosition, thing.GetEdgeLocalPos(), (thing as GardenUnit3d)?.Around);
    }

    /// <summary>Carpets first, then what hangs on the walls, then all that stands on the floor from back to front, and lamps last.</summary>
    private void UpdateSortingOrders()
    {
        depth.Sort(allObjects3D);
        int order = 0;
        int floor = 0;
        for (int level = lowestLevel; level <= highestLevel; level++)
        {
            // Halfway below the first thing that stands.
            if (level == 0)
                floor = order - orderStep / 2;
            foreach (var thing in allObjects3D)
                if (thing.layerLevel == level)
                {
                    SetOrder(thing, order);
                    order += orderStep;
                }
        }
        foreach (var piece in gardenBuildings)
            piece.SetShadowOrder(floor);
        foreach (var unit in GardenUnits)
            if (unit.gu3d.Around is { } around)
                unit.SetSortingOrder(around.gb2d.GetSortingOrder() + 1);
        tileOrder = floor + 1;
        OrderBuildingTiles();
        sorted.Clear();
        foreach (var thing in allObjects3D)
            sorted.Add(Stand.Of(thing));
    }

    private const int lowestLevel = -2;
    private const int highestLevel = 1;

    /// <summary>Over carpets and shadows, and under all that stands.</summary>
    private int tileOrder;

    private static void SetOrder(GardenObject3d thing, int order)
    {
        if (thing is GardenBuilding3d piece)
            piece.gb2d.SetSortingOrder(order);
        else if (thing is GardenUnit3d unit)
            unit.gu2d.SetSortingOrder(order);
    }

    private bool HasMoved()
    {
        if (sorted.Count != allObjects3D.Count)
            return true;
        for (int i = 0; i < sorted.Count; i++)
            if (sorted[i] != Stand.Of(allObjects3D[i]))
                return true;
        return false;
    }
}
