using System.Text.Json.Nodes;
using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Units;
using Newtonsoft.Json.Linq;

namespace LocalServer.Rankings;

/// <summary>A party with which a place was won, as rankings show it: as it was then.</summary>
public static class RankedParty
{
    /// <param name="units">By their places; none in an empty one.</param>
    public static JsonObject Of(IReadOnlyList<Unit?> units, Equipment equipment, int leader, MasterRows masters)
    {
        var party = new JsonObject
        {
            ["index"] = 0,
            ["leader_index"] = leader,
            ["power"] = units.OfType<Unit>().Sum(unit => equipment.Power(unit)),
        };
        foreach (var (place, unit) in units.Index())
        {
            if (unit is null)
                continue;
            party[$"unit_code_{place}"] = unit.UnitCode;
            party[$"unit_level_{place}"] = unit.JobLevel;
            party[$"unit_grade_{place}"] = unit.Grade;
            party[$"unit_enhancement_grade_{place}"] = Growth.SoulRank(unit, masters);
        }
        return party;
    }

    /// <summary>Those who fought in the hall, by their places in the battle.</summary>
    /// <param name="unitOf">Gets a fighter's record from the battle.</param>
    public static JsonObject AsFought(Call call, StoredBattle battle, Func<JToken, Unit?> unitOf)
    {
        var units = new Unit?[Layout.Places];
        var leader = -1;
        foreach (var fighter in call.Records.Find<HallBattle>(battle.HallId)!.Snapshot["player_data"]!["party_units"]!)
        {
            var place = (int)fighter["index"]!;
            units[place] = unitOf(fighter);
            if (leader < 0 || (bool)fighter["leader_flag"]!)
                leader = place;
        }
        return OfPlayer(call, call.Player, units, leader);
    }

    /// <summary>The party with which somebody usually goes out, if he has one.</summary>
    public static JsonObject? Usual(Call call, Player player) =>
        call.Records.Of<StoredParty>(player.Id).Find(static party => party is { Kind: PartyKind.Main, Index: 0 }) is { } party
            ? OfPlayer(call, player, party.UnitIds.ConvertAll(id => call.Records.Find<Unit>(id)), party.LeaderIndex)
            : null;

    private static JsonObject OfPlayer(Call call, Player player, IReadOnlyList<Unit?> units, int leader) =>
        Of(units, Equipment.Of(call, player.Id), leader, call.Masters);
}
