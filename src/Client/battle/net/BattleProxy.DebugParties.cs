/*
 * Groups the flat debug_parties list of a start reply by party_index and adds one party for each
 * group to the battle; ParseBattleStart then leaves out the player's own parties.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

// Who fights in a developers' battle.
public sealed partial class BattleProxy
{
    /// <summary>A developers' server lets whomever it likes fight, in place of the player's own parties.</summary>
    private void AddDebugParties(BattleVO battle, JToken units)
    {
        var player = App.core.playerVO;
        // A party_index of 0 becomes party 1, while the debugPartyIndex of its units stays 0. The
        // player_id is read from the first unit of the group only.
        foreach (var party in units.GroupBy(static unit => (int)Required(unit, "party_index")))
            battle.battle_partyVOs.Add(
                new BattlePartyVO
                {
                    player_id = (int)Required(party.First(), "player_id"),
                    player_name = player.name,
                    player_rank = player.rank,
                    party_index = party.Key + 1,
                    unitVOs = [.. party.Select(BuildDebugUnit)],
                }
            );
    }

    private UnitVO BuildDebugUnit(JToken json)
    {
        var unit = BuildOrUpdateUnitVO(json);
        (unit.isDebug, unit.debugIndex, unit.debugPartyIndex) = (true, (int)Required(json, "index"), (int)Required(json, "party_index"));
        return unit;
    }
}
