using Orvane.Core;

namespace Orvane.VO;

// The members out of the lists in which the server tells of them.
public partial class MatchingVO
{
    public void OnBeforeSerialize() { }

    public void OnAfterDeserialize()
    {
        if (!App.Inisialized)
            return;
        receiveDate = App.Now;
        reactiveStatus = new(status);
        InitReactiveProperty();
        reactiveRaidPlayerVOs = [.. players_json.Select(BuildMember)];
    }

    private RaidPlayerVO BuildMember(PlayerVOBase player)
    {
        var member = new RaidPlayerVO { playerVO = player, partyUnitVOs = PartyOf(player.id) };
        int place = member_ids.LastIndexOf(player.id);
        if (place >= 0)
        {
            member.select_leader_index = leader_indexes[place];
            member.selected_passive_ability_code = passive_ability_codes[place];
        }
        return member;
    }

    /// <summary>The four places that hold a unit of the player; none when he has brought nobody.</summary>
    private List<RaidUnitVO?> PartyOf(int playerId)
    {
        int first = party_units_json.FindIndex(unit => unit is not null && unit.player_id == playerId);
        if (first < 0)
            return [];
        int start = first - first % PartyVO.MAX_PARTY_UNIT_NUM;
        return
        [
            .. party_units_json.Skip(start).Take(PartyVO.MAX_PARTY_UNIT_NUM).Select((unit, place) => start + place < first ? null : unit),
        ];
    }
}
