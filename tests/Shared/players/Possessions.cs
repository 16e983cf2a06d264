using LocalServer;
using LocalServer.Accounts;
using LocalServer.Cards;
using LocalServer.Items;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Storage;
using LocalServer.Units;
using LocalServer.Weapons;
using Rules.Protocol;

namespace Client.Tests.ways.players;

/// <summary>What a player has, as the server counts it.</summary>
/// <param name="Things">How many of each, by the code of the item, fighter, weapon or card.</param>
/// <param name="Waiting">The same for what lies in his present box, where it is counted like that once he has it.</param>
/// <param name="Weapons">Each by its number, and whether he has marked it as one that he keeps.</param>
/// <param name="PaidPower">What he has bought of his 龍玉.</param>
/// <param name="IsFed">No おにぎり comes back while he has all: what is taken then is exactly what is missing.</param>
/// <param name="IsNamed">Whether he has told his name: his first battle is behind him.</param>
public sealed record Possessions(
    int PlayerId,
    Dictionary<string, int> Things,
    Dictionary<string, int> Waiting,
    Dictionary<int, bool> Weapons,
    int FreePower,
    int PaidPower,
    bool IsFed,
    bool IsNamed
)
{
    /// <summary>Null when nobody has played yet.</summary>
    public static Possessions? Of(World world) => world.Database.RunKeepingRecords(records => Of(world, records)).GetAwaiter().GetResult();

    private static Possessions? Of(World world, Records records)
    {
        if (Account.LastPlayed(records) is not { } last)
            return null;
        int id = records.Find<Account>(last.Uuid)!.PlayerId;
        var player = records.Find<Player>(id)!;
        var (units, weapons) = (records.Of<Unit>(id), records.Of<Weapon>(id));
        string CodeOf(ItemKind kind) => ItemCodes.First(world.Masters, kind);
        var (money, power) = (CodeOf(ItemKind.Money), CodeOf(ItemKind.Power));
        return new(
            id,
            Sum([
                (money, player.Money),
                (power, player.FreePower + player.PaidPower),
                (CodeOf(ItemKind.Ap), player.Ap),
                .. records.Of<Item>(id).Select(static item => (item.ItemCode, item.Num)),
                .. records.Of<Card>(id).Select(static card => (card.MemorialCardCode, card.Count)),
                .. units.Select(static unit => (unit.UnitCode, 1)),
                .. weapons.Select(static weapon => (weapon.WeaponCode, 1)),
            ]),
            Sum(
                records
                    .Of<Present>(id)
                    .Where(present =>
                        present.ReceivedAt is null
                        && (
                            present.AttachCode == money
                            || present.AttachCode == power
                            || Holdings.Of(Inventory.Row(world.Masters, present.AttachCode)).GetType() == typeof(Bag)
                        )
                    )
                    .Select(static present => (present.AttachCode, present.AttachNum))
            ),
            weapons.ToDictionary(
                static weapon => weapon.Id,
                static weapon => weapon.Favorited || weapon.WeaponPassiveAbilities.Exists(static stamp => stamp.IsLock)
            ),
            player.FreePower,
            player.PaidPower,
            player.NextApRecoveryAt is null,
            player.Name.Length > 0
        );
    }

    private static Dictionary<string, int> Sum(IEnumerable<(string Code, int Count)> things)
    {
        var sums = new Dictionary<string, int>();
        foreach (var (code, count) in things)
            sums[code] = sums.GetValueOrDefault(code) + count;
        return sums;
    }
}
