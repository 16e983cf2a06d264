/*
 * Brings the party's units in line with the state that the battle server sends on joining. Each
 * entry is matched by battle_index, its values are copied, replaced abilities are swapped in, and
 * the skill icons are reloaded last, when the unit is up to date. An entry without a match is
 * logged and skipped.
 */
using Orvane.Battle.BattleInfo;
using Orvane.Core;
using Orvane.Util;

namespace Orvane.VO;

// What the engine tells of the party.
public partial class BattlePartyVO
{
    public void FromBattleServerJoin(List<Unit> infos)
    {
        foreach (var info in infos)
        {
            // A player's units come in one list, whichever of his parties they are in.
            if ((SearchUnitFromBattleIndex(info.battle_index) ?? FindInOwnersParties(info.battle_index)) is not { } unit)
            {
                Utils.LogWarning($"fromBattleServerJoin: unit not found {info.battle_index}");
                continue;
            }
            unit.battle_real_hp = unit.real_hp = info.real_hp;
            unit.real_mp = info.real_mp;
            unit.unit_special_point = info.unit_special_point;
            unit.until_next_turn = info.until_next_turn;
            SwapAbilities(unit, info.ability_info);
            SwapAbilities(unit, info.special_ability_info);
            App.core.ReloadSkillIcons(info.battle_index);
        }
    }

    /// <summary>
    /// Null when no party of this owner has the unit, or when there is no current battle.
    /// </summary>
    private UnitVO? FindInOwnersParties(int battle_index) =>
        Parties
            .Where(party => party.player_id == player_id)
            .Select(party => party.SearchUnitFromBattleIndex(battle_index))
            .FirstOrDefault(static unit => unit is not null);

    private static void SwapAbilities(UnitVO unit, List<Ability>? abilities)
    {
        foreach (var ability in abilities ?? [])
        {
            // Only an ability that replaced another is handled; for the rest left_msec stays as it
            // was.
            if (string.IsNullOrEmpty(ability.prev_active_ability_code))
                continue;
            // The swap comes first, as the loop below finds the ability by its new code to set its
            // remaining time.
            unit.SwapActiveAbilityVO(ability.prev_active_ability_code, ability.code, 0);
            foreach (var swapped in unit.settedActiveAbilityVOs.Concat(unit.specialAbilitieVOs))
                if (swapped.active_ability_code == ability.code)
                    swapped.left_msec = ability.left_msec;
        }
    }
}
