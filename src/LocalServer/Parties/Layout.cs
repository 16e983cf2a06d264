/*
 * Stores parties and turns them into the replies that clients read. Save writes one party by
 * player, kind and index; Of and Reply read them back, with PlacesOf turning stored numbers or
 * codes into occupied places. Save checks nothing itself: owners, costs and leader are the
 * caller's business.
 */
using LocalServer.Storage;
using LocalServer.Units;

namespace LocalServer.Parties;

/// <summary>A party as clients read it.</summary>
public sealed record PartyReply(PartyKind Kind, int Index, List<PartyPlace> PartyUnits, int LeaderIndex, string SelectedPassiveAbilityCode);

public sealed record PartyPlace(int UnitId, string UnitCode, int UnitIndex)
{
    public List<object> SupportUnits { get; } = [];
}

/// <summary>The parties that a player has laid out.</summary>
public static class Layout
{
    /// <summary>
    /// Formation reads its Roles by place up to this number, so the two must agree.
    /// </summary>
    public const int Places = GameLimits.PartyPlaces;

    public static List<PartyReply> Of(Records records, int playerId)
    {
        var units = records.Of<Unit>(playerId).ToDictionary(unit => unit.Id, unit => unit.UnitCode);
        return
        [
            .. records
                .Of<StoredParty>(playerId)
                .OrderBy(party => party.Kind)
                .ThenBy(party => party.Index)
                .Select(party => Reply(party, units)),
        ];
    }

    /// <summary>
    /// Codes win over numbers: as soon as a party has any, its UnitIds are not looked at.
    /// </summary>
    public static PartyReply Reply(StoredParty party, IReadOnlyDictionary<int, string> units) =>
        new(
            party.Kind,
            party.Index,
            [.. party.UnitCodes.Count > 0 ? PlacesOf(party.UnitCodes, units) : PlacesOf(party.UnitIds, units)],
            party.LeaderIndex,
            party.SelectedPassiveAbilityCode
        );

    /// <summary>
    /// Places are numbered before empty ones drop out, so gaps survive: 0, 7, 0, 9 gives 7 at place
    /// 1 and 9 at place 3. A number missing from units is dropped like a 0.
    /// </summary>
    public static IEnumerable<PartyPlace> PlacesOf(IEnumerable<int> ids, IReadOnlyDictionary<int, string> units) =>
        ids.Select((id, place) => (id, place))
            .Where(slot => units.ContainsKey(slot.id))
            .Select(slot => new PartyPlace(slot.id, units[slot.id], slot.place));

    /// <summary>Lent fighters have the number 0.</summary>
    public static IEnumerable<PartyPlace> PlacesOf(IEnumerable<string> codes, IReadOnlyDictionary<int, string> units) =>
        codes
            .Select((code, place) => new PartyPlace(units.FirstOrDefault(unit => unit.Value == code).Key, code, place))
            .Where(slot => slot.UnitCode.Length > 0);

    /// <summary>
    /// Finds the party by its key or adds it, then overwrites it. The list is kept as handed over,
    /// so each party needs its own.
    /// </summary>
    public static StoredParty Save(Records records, int playerId, PartyKind kind, int index, List<int> unitIds, int leader, string passive)
    {
        var party = records.Find<StoredParty>(StoredParty.KeyOf(playerId, kind, index))
            ?? records.Add(
                new StoredParty
                {
                    PlayerId = playerId,
                    Kind = kind,
                    Index = index,
                }
            );
        // Remembers who stood there when a party is emptied. Emptying an empty one again leaves
        // that memory alone.
        if (unitIds.TrueForAll(static id => id == 0) && party.UnitIds.Exists(static id => id != 0))
            party.LastUnitIds = party.UnitIds;
        party.UnitIds = unitIds;
        party.LeaderIndex = leader;
        party.SelectedPassiveAbilityCode = passive;
        return party;
    }
}
