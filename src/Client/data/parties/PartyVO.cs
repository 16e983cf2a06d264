namespace Orvane.VO;

public class PartyVO
{
    public int kind;
    public int index;
    public List<PartyUnitVO> party_units;
    public int leader_index;
    public string selected_passive_ability_code;
}
