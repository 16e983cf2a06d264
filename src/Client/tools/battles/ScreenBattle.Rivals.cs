/*
 * Turns the JSON of a rival into the rival record of a battle and sets the chosen party kind to
 * PvP. JsonFields reads each member first, and its id and ability lists are then set from the
 * member's own keys.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Tools;

public static partial class ScreenBattle
{
    private static void TakeRival(AppCore core, BattleVO battle, JObject rival)
    {
        core.selectedPartyKind = (int)PartyVO.KINDS.PVP;
        battle.pvpRivalVO = new()
        {
            enemy_player = JsonFields.Read<PvPRivalVO.EnemyPlayerVO>(rival["enemy_player"]),
            party_units = rival["party_units"]!.Select(Rival).ToList(),
        };
    }

    private static PvPRivalVO.EnemyUnitVO Rival(JToken member)
    {
        var unit = JsonFields.Read<PvPRivalVO.EnemyUnitVO>(member);
        // Set after the read, so that the member's "code" wins over whatever the read has put
        // there.
        unit.unit_id = (string)member["code"]!;
        unit.active_ability_codes = [.. member["active_ability_codes"]!.Select(static code => (string)code!)];
        unit.special_ability_codes = [.. member["special_ability_codes"]!.Select(static code => (string)code!)];
        return unit;
    }
}
