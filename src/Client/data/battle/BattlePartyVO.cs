using Orvane.Core;

namespace Orvane.VO;

/// <summary>One party that takes part in a battle.</summary>
public partial class BattlePartyVO
{
    public const int CHANGE_PARTY_NONE = 0;
    public const int CHANGE_PARTY_OUT = 1;
    public const int CHANGE_PARTY_IN = 2;

    /// <summary>The party's place in the battle; above 0 while it is on the field.</summary>
    public int party_index = -1;

    /// <summary>The place that it had before it left the field.</summary>
    public int old_party_index = -1;

    /// <summary>The first place that the battle gave it.</summary>
    public int all_party_order = -1;

    /// <summary>Whether it has just left or entered the field.</summary>
    public int changeParty;

    public int player_id;
    public string player_name;
    public int player_rank;
    public List<UnitVO> unitVOs = [];
    public int leader_index = -1;
    public string selected_passive_ability_code;

    /// <summary>The owner is out of the fight for now.</summary>
    public bool knockback;

    public static bool battle_in;

    public bool inBattle => party_index > 0;

    public bool isDestruction => unitVOs.TrueForAll(static unit => !unit.alive);

    public bool isTargeted => unitVOs.Exists(static unit => unit is { alive: true, hate: true });

    public bool isBinded => unitVOs.Exists(static unit => unit is { alive: true, hasBind: true });

    public static BattlePartyVO? FindByPlayerId(int player_id)
    {
        // Battles ask in every frame.
        foreach (var party in Parties)
            if (party.player_id == player_id)
                return party;
        return null;
    }

    public static BattlePartyVO? FindByBattleIndex(int battle_index) =>
        Parties.Find(party => party.SearchUnitFromBattleIndex(battle_index) is not null);

    public static BattlePartyVO? FindMyParty() => FindByPlayerId(App.core.playerVO.id);

    /// <summary>Whether the player's own party is on the field.</summary>
    public static bool BattleIn() => battle_in = FindMyParty()?.inBattle ?? false;

    /// <summary>The player's units no longer wait for answers to their commands.</summary>
    public static void DisableActionInquiry() => FindMyParty()?.unitVOs.ForEach(static unit => unit.action_inquiry = false);

    public UnitVO? SearchUnitFromBattleIndex(int battle_index) => unitVOs.Find(unit => unit.battle_index == battle_index);

    private static List<BattlePartyVO> Parties => App.core.currentBattleVO?.battle_partyVOs ?? [];
}
