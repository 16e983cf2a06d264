using Orvane.VO;

namespace Orvane.Core;

/// <summary>The parties that the player has put aside.</summary>
public partial class PartyPreset : SavableSingleton<PartyPreset>, IPlayersOwn
{
    public List<PartyData> preset_list = [];

    public class PartyData
    {
        public string preset_name = "";
        public List<List<int>> party_ids_list =
        [
            [0, 0, 0, 0],
            [0, 0, 0, 0],
            [0, 0, 0, 0],
        ];
        public List<List<int>> support_party_ids_list =
        [
            [0, 0, 0, 0],
            [0, 0, 0, 0],
            [0, 0, 0, 0],
        ];

        /// <summary>The leader's place in each party; −1 where the first one leads, as in all that older games have kept.</summary>
        public List<int> leader_indexes = [-1, -1, -1];

        public List<PartyVO> ToPartyList() =>
            [
                .. party_ids_list.Select(
                    (ids, index) =>
                        new PartyVO
                        {
                            index = index,
                            leader_index = LeaderOf(index, ids),
                            party_units = [.. ids.Select(static (id, place) => new PartyUnitVO { unit_id = id, unit_index = place })],
                        }
                ),
            ];

        /// <summary>Whoever led may have stayed behind.</summary>
        private int LeaderOf(int party, List<int> ids) =>
            leader_indexes.ElementAtOrDefault(party) is var place && ids.ElementAtOrDefault(place) > 0
                ? place
                : ids.FindIndex(static id => id > 0);
    }
}
