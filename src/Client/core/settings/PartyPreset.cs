namespace Orvane.Core;

/// <summary>The parties that the player has put aside.</summary>
public partial class PartyPreset : SavableSingleton<PartyPreset>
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
    }
}
