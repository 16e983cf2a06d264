/*
 * Keeps parties by name as lists of unit ids, loaded on first use and written to storage only when
 * Save is called. ToPartyList builds new PartyVO objects from the ids, so changing those leaves
 * the preset as it was.
 */
using Orvane.VO;

namespace Orvane.Core;

/// <summary>The parties that the player has put aside.</summary>
public partial class PartyPreset : SavableSingleton<PartyPreset>
{
    public List<PartyData> preset_list = [];

    public class PartyData
    {
        public string preset_name = "";
        /// <summary>
        /// One row for each party, with 0 for an empty place. The row [0, 7, 0, 3] gets
        /// leader_index 1, a row of zeros −1.
        /// </summary>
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

        /// <summary>Nobody is written down as leader: the first of each party leads.</summary>
        public List<PartyVO> ToPartyList() =>
            [
                .. party_ids_list.Select(
                    static (ids, index) =>
                        new PartyVO
                        {
                            index = index,
                            leader_index = ids.FindIndex(static id => id > 0),
                            party_units = [.. ids.Select(static (id, place) => new PartyUnitVO { unit_id = id, unit_index = place })],
                        }
                ),
            ];
    }
}
