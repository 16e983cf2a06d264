/*
 * Checks that a raid room read from JSON deals its flat lists out to the right members.
 */
using Orvane.VO;

namespace Client.Tests.data.contests;

public class RaidRoomTests
{
    [Fact]
    public void Each_member_gets_his_four_places_and_his_choices()
    {
        using var world = new TestWorld();

        // The lists are matched by position. Units come in runs of four, so entries 0 to 3 belong
        // to player 7 and the rest to player 8, whose run stops after three. Player 9 has no
        // member id and gets an empty party, leader index -1 and no ability.
        var room = RecordBinder.Read<MatchingVO>(
            """
            {
              "status": 2, "member_ids": [7, 8], "leader_indexes": [1, 3], "passive_ability_codes": ["a", "b"],
              "players_json": [{ "id": 7 }, { "id": 8 }, { "id": 9 }],
              "party_units_json": [
                { "id": 1, "player_id": 7 }, { "id": 2, "player_id": 7 }, null, { "id": 4, "player_id": 7 },
                null, { "id": 6, "player_id": 8 }, { "id": 7, "player_id": 8 }
              ]
            }
            """
        );

        Assert.Equal(2, room.reactiveStatus.Value);
        Assert.Equal([1, 2, null, 4], PartyOf(7));
        Assert.Equal([null, 6, 7], PartyOf(8));
        Assert.Empty(PartyOf(9));
        Assert.Equal(
            [(1, "a"), (3, "b"), (-1, null)],
            room.reactiveRaidPlayerVOs.Select(member => (member.select_leader_index, member.selected_passive_ability_code))
        );

        // Empty places stay in the party as null, because dropping them would shift the units
        // behind them and break the leader index.
        IEnumerable<int?> PartyOf(int player) => room.FindPlayer(player)!.partyUnitVOs.Select(unit => unit?.id);
    }
}
