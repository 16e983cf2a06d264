using LocalServer.Masters;

namespace LocalServer.Items;

/// <summary>The items that the rules themselves know, found by their kinds.</summary>
public static class ItemCodes
{
    public static string SpeedTicket(MasterRows masters) => First(masters, ItemKind.SpeedTicket);

    public static string First(MasterRows masters, ItemKind kind) =>
        masters.All("item_masters").First(row => row.Number("kind") == (int)kind).Text("code");
}
