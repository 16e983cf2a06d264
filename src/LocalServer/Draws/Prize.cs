using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using LocalServer.Items;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;
using LocalServer.Stories;
using LocalServer.Units;
using LocalServer.Weapons;

namespace LocalServer.Draws;

/// <summary>Something that was drawn, as clients read it.</summary>
public sealed record Prize
{
    public GivenItem? Item { get; private init; }

    /// <summary>The fighter as he was when he came: he may learn more from the next thing that is drawn.</summary>
    public JsonObject? Unit { get; private init; }

    /// <summary>One without a number lies among the presents.</summary>
    public List<Weapon> Weapons { get; private init; } = [];

    /// <summary>How a fighter steps out of his book.</summary>
    public JsonObject? Story { get; private init; }

    public int Quantity { get; private init; }

    [JsonPropertyName("isNewUnit")]
    public bool IsNewUnit { get; private init; }

    /// <summary>Whether the drawn fighter had nothing more to learn, and has brought coins instead.</summary>
    [JsonPropertyName("isMaxLevel")]
    public bool IsMaxLevel { get; private init; }

    /// <summary>Whether the fighter's special skill has stayed as it was: only those whom the gacha features raise it, up to its highest level.</summary>
    public bool IsMaxSpecialLevel { get; private init; }

    public object? SpecialLevelGroup { get; private init; }

    /// <summary>Makes it the player's.</summary>
    public static Prize Give(Call call, DrawnItem drawn)
    {
        var row = Inventory.Row(call.Masters, drawn.ItemCode);
        return (ItemKind)row.Number("kind") switch
        {
            ItemKind.Soul => Welcome(call, row.Text("kind_code"), drawn),
            ItemKind.Weapon => Equip(call, row.Text("kind_code"), drawn),
            _ => Hand(call, drawn),
        };
    }

    /// <summary>Lays it among his presents.</summary>
    public static Prize Send(Call call, DrawnItem drawn)
    {
        PresentBox.Put(call.Records, call.Player.Id, "ガチャのおまけ", drawn.ItemCode, drawn.Quantity, call.Now);
        PresentBox.TellCount(call);
        return new Prize { Item = new GivenItem(drawn.ItemCode, drawn.Quantity), Quantity = drawn.Quantity };
    }

    private static Prize Hand(Call call, DrawnItem drawn)
    {
        Rewarding.Give(call, drawn.ItemCode, drawn.Quantity);
        return new Prize { Item = new GivenItem(drawn.ItemCode, drawn.Quantity), Quantity = drawn.Quantity };
    }

    private static Prize Equip(Call call, string weaponCode, DrawnItem drawn)
    {
        var given = Rewarding.Give(call, drawn.ItemCode, drawn.Quantity);
        var sent = Enumerable.Range(0, given.Sent?.Num ?? 0).Select(_ => new Weapon { WeaponCode = weaponCode });
        return new Prize { Weapons = [.. given.Weapons, .. sent], Quantity = drawn.Quantity };
    }

    /// <summary>Whoever is there already learns from his other self, or brings coins when he has nothing left to learn.</summary>
    private static Prize Welcome(Call call, string unitCode, DrawnItem drawn)
    {
        var masters = call.Masters;
        var known = call.Records.Of<Unit>(call.Player.Id).Find(unit => unit.UnitCode == unitCode);
        var unit = known ?? Rewarding.GiveUnit(call, unitCode).Units[0];
        var isAtTop = known is not null && Skills.FirstOf(unit, masters).TrueForAll(skill => Skills.IsAtTop(skill, masters));
        var special = unit.SpecialLevel;
        if (!isAtTop)
            Skills.Raise(Skills.FirstOf(unit, masters), known is null ? drawn.Quantity - 1 : drawn.Quantity, masters);
        else if (masters.Get("unit_masters", unitCode) is var row && row.Text("coin_item_code") is { Length: > 0 } coin)
            Rewarding.Give(call, coin, row.Number("coin_count"));
        if (known is not null)
            unit.SpecialLevel = Math.Min(unit.SpecialLevel + drawn.SpecialUp, Skills.TopLevel(masters));
        return new Prize
        {
            Unit = Json.Copy(unit),
            Story = known is null ? StoryOf(call, unitCode) : null,
            Quantity = drawn.Quantity,
            IsNewUnit = known is null,
            IsMaxLevel = isAtTop,
            IsMaxSpecialLevel = unit.SpecialLevel == special,
            SpecialLevelGroup = Fighters.SpecialLevelGroup(unit, masters),
        };
    }

    private static JsonObject? StoryOf(Call call, string unitCode) =>
        call.Masters.Get("unit_masters", unitCode).Text("summon_story_code") is { Length: > 0 } story ? Library.Read(call, story) : null;
}
