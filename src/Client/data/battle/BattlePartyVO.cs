namespace Orvane.VO;

public class BattlePartyVO
{
    public int party_index;
    public int old_party_index;
    public int all_party_order;
    public int changeParty;
    public int player_id;
    public string player_name;
    public int player_rank;
    public List<UnitVO> unitVOs;
    public int leader_index;
    public string selected_passive_ability_code;
    public bool knockback;
}
