namespace Orvane.VO;

public class RaidPlayerVO
{
    public PlayerVOBase playerVO;
    public List<RaidUnitVO> partyUnitVOs;
    public int select_leader_index;
    public string selected_passive_ability_code;
}
