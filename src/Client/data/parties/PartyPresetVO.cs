namespace Orvane.VO;

public class PartyPresetVO
{
    public int party_preset_id;
    public string partyName;
    public List<PartyPresetData> partyPresetList;
}
