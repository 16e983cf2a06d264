using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Units;

namespace LocalServer.Parties;

/// <summary>The parties that lessons lend to the player. Their fighters are nobody's, and are not kept.</summary>
public static class Lessons
{
    /// <summary>Above the numbers of all fighters whom players have.</summary>
    private const int FirstUnitId = 1_000_000_000;

    public static List<Unit> Units(Call call, int partyId) => Units(call.Masters, partyId, call.Now, call.Player.Id);

    public static List<Unit> Units(MasterRows masters, int partyId, DateTime now, int playerId)
    {
        var lesson = masters.Find("tutorial_party_masters", $"{partyId}") ?? throw Refusal.Unreadable("party_id");
        return
        [
            .. lesson
                .Texts("unit_codes")
                .Select(
                    (code, place) =>
                    {
                        // A higher grade brings those skills along that a newcomer has not opened yet.
                        var unit = Fighters.New(masters, code, now, playerId, lesson.Number("level"), Math.Max(1, lesson.Number("grade")));
                        unit.Id = FirstUnitId + partyId * Layout.Places + place;
                        return unit;
                    }
                ),
        ];
    }

    public static Party PartyFor(Call call, int partyId, IEnumerable<int> unitIds)
    {
        var units = Units(call, partyId);
        if (unitIds.Any(id => id != 0 && units.TrueForAll(unit => unit.Id != id)))
            throw new Refusal("この指南には、決まった闘士が行きます。");
        return new Party([.. units.Select(new Equipment(call.Masters, []).ForBattle)]);
    }
}
