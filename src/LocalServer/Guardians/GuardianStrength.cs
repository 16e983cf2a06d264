using LocalServer.Gardens;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Units;
using Newtonsoft.Json.Linq;
using Rules.Formulas;

namespace LocalServer.Guardians;

/// <summary>What a guardian is in battle: each fighter lends it what his role is about, and the furniture of the first room adds to it.</summary>
/// <param name="Defense">Battles know no resistance to plain blows: whoever is posted against them makes it harder to hurt at all.</param>
/// <param name="Cuts">What it keeps off, by the element, in tenths of a percent.</param>
public sealed record GuardianStrength(int Hp, int Offense, int Defense, IReadOnlyDictionary<int, int> Cuts)
{
    private const int WholeHit = 1000;

    /// <summary>One crystal stands against four fighters, and is to last for two parties: <c>./bench balance guardians</c> tells.</summary>
    private const int HpShare = 6;

    /// <summary>Whoever stands in a later place lends a third: the places come with the rank, and those who attack bring no more fighters for it.</summary>
    private const int FullPlaces = 4;
    private const int LeastHp = 3000;

    /// <summary>Of what two fighters can do, one in body and one in mind, it uses the mean.</summary>
    private const int Halves = 2;

    private static readonly int[] Elements = [10, 11, 12, 20, 21];

    /// <summary>One number for HP and stats together: twice as strong in all of them is twice the worth.</summary>
    public double Worth => Math.Sqrt((double)Hp * (Offense + Defense));

    public static GuardianStrength Of(Call call, Player player)
    {
        var guardian = GuardianRoles.Defending(call.Records, call.Masters, player);
        var equipment = Equipment.Of(call, player.Id);
        var room = RoomOf(call, player.Id);
        return new GuardianStrength(
            Math.Max(
                LeastHp,
                HpShare * (room("hp") + guardian.HpUnitIds.Select((id, place) => Lent(id, "hp") / (place < FullPlaces ? 1 : 3)).Sum())
            ),
            (WithRoom(guardian.OffenseUnitId, "offense") + WithRoom(guardian.MagicOffenseUnitId, "mind")) / Halves,
            (WithRoom(guardian.DefenseUnitId, "defense") + WithRoom(guardian.MagicDefenseUnitId, "mind"))
                / Halves
                * (WholeHit + Lent(guardian.Attr1ResistanceUnitId, "resistance_attr1"))
                / WholeHit,
            Elements.ToDictionary(
                element => element,
                element => GuardianRole.Cut(Lent(guardian.AgainstElement(element), $"resistance_attr{element}"))
            )
        );

        // A role that nobody has is worth nothing, whatever stands in the room.
        int WithRoom(int unitId, string value) => unitId > 0 ? room(value) + Lent(unitId, value) : 0;

        int Lent(int unitId, string value) =>
            unitId > 0 && call.Records.Find<Unit>(unitId) is { } unit ? equipment.StatusOf(unit)[value] : 0;
    }

    /// <summary>Gives an enemy of a battle this strength.</summary>
    public void Arm(JObject enemy)
    {
        (enemy["max_hp"], enemy["total_offense"], enemy["total_defense"]) = (Hp, Offense, Defense);
        foreach (var (element, cut) in Cuts)
            enemy[$"total_resistance_attr{element}"] = WholeHit - cut;
    }

    private static Func<string, int> RoomOf(Call call, int playerId)
    {
        var rows = call.Records.Of<Garden>(playerId) is [var first, ..]
            ? Household
                .PiecesIn(call, first)
                .Select(piece => call.Masters.Find("garden_object_attribute_masters", piece.GardenObjectCode))
                .OfType<Row>()
                .ToList()
            : [];
        return value => rows.Sum(row => row.Number(value));
    }
}
