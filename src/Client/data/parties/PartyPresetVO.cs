namespace Orvane.VO;

/// <summary>Parties that the player has saved under a name.</summary>
public class PartyPresetVO
{
    public int party_preset_id;
    public string partyName;
    public List<PartyPresetData> partyPresetList = [];

    public List<PartyUnitVO> AllPartyUnitList() => [.. partyPresetList.SelectMany(party => party.party_units)];

    /// <summary>The parties share their places with the preset: changing a place changes it in both.</summary>
    public List<PartyVO> ToPartyList() =>
        partyPresetList.ConvertAll(party => new PartyVO
        {
            index = party.index,
            leader_index = party.leader_index,
            party_units = party.party_units,
        });
}
