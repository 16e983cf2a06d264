/*
 * Applies the battle server's player records to the battle's parties and serves lookups over them.
 * A record finds its party by player id in battle_partyVOs, a move on or off the field is noted,
 * the values are copied, and sort_battle_partyVOs is rebuilt from the party indexes.
 * active_unitVOs is filled from that sorted list by a separate call, so SyncActiveUnitVOs has to
 * follow the sort to see its result.
 */
using Orvane.Battle.BattleInfo;
using Orvane.Core;
using Orvane.Util;

namespace Orvane.VO;

// Who fights, as the engine tells it.
public partial class BattleVO
{
    public List<UnitVO> p_battle_unitVOs => [.. battle_partyVOs.SelectMany(static party => party.unitVOs)];

    public BattlePartyVO? GetBattlePartyVO(int player_id) => battle_partyVOs.Find(party => party.player_id == player_id);

    public BattlePartyVO? GetBattlePartyVO(UnitVO unit) =>
        battle_partyVOs.Find(party => party.unitVOs.Exists(member => member.id == unit.id));

    public UnitVO? SearchUnitFromBattleUnitVOsByUnitId(int unitId) =>
        battle_partyVOs.SelectMany(static party => party.unitVOs).FirstOrDefault(unit => unit.id == unitId);

    public void SyncActiveUnitVOs()
    {
        active_unitVOs.Clear();
        foreach (var party in sort_battle_partyVOs)
            if (party.changeParty != BattlePartyVO.CHANGE_PARTY_OUT)
                active_unitVOs.AddRange(party.unitVOs);
    }

    public void UpdateBattleUnits()
    {
        foreach (var party in battle_partyVOs)
        foreach (var unit in party.unitVOs)
            unit.player_name = party.player_name;
    }

    /// <summary>
    /// Looks up indexes from 1 to MAX_PARTY_NUM, so a party at 0 is left out; of two with the same
    /// index the first found stands.
    /// </summary>
    public void PartySort()
    {
        sort_battle_partyVOs.Clear();
        for (int index = 1; index <= PartyVO.MAX_PARTY_NUM; index++)
            if (battle_partyVOs.Find(party => party.party_index == index) is { } party)
                sort_battle_partyVOs.Add(party);
    }

    public void FromBattleServerPlayer(PlayerDetail player)
    {
        if (GetBattlePartyVO(player.player_id) is not { } party)
        {
            Utils.LogError($"fromBattleServerJoin : error player id{player.player_id}");
            return;
        }
        // Has to come before party_index is overwritten, because it saves the old index from
        // there.
        NoteChange(party, player.party_index);
        party.player_name = player.name;
        party.party_index = player.party_index;
        // −1 marks an order not yet given; once set, later records leave it alone.
        if (party.all_party_order == -1)
            party.all_party_order = player.party_index;
        party.knockback = player.knockback;
        party.FromBattleServerJoin(player.units);
        PartySort();
    }

    public void FromBattleServerSyncAll(List<PlayerDetail> players)
    {
        foreach (var player in players)
            if (player.party_type == "player")
                FromBattleServerPlayer(player);
        PartySort();
    }

    /// <summary>
    /// Returns at once when the party stays on or off the field. A party in battle at index 2 that
    /// gets 0 keeps 2 in old_party_index and becomes CHANGE_PARTY_OUT.
    /// </summary>
    private void NoteChange(BattlePartyVO party, int newIndex)
    {
        if (party.inBattle == newIndex > 0)
            return;
        if (party.inBattle)
            party.old_party_index = party.party_index;
        party.changeParty = party.inBattle ? BattlePartyVO.CHANGE_PARTY_OUT : BattlePartyVO.CHANGE_PARTY_IN;
        if (party.player_id == App.core.playerVO.id)
            OnChangePartyAction(party.changeParty);
    }
}
