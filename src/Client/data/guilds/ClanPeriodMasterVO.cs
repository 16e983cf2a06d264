/*
 * Holds the tab, NPC message and image of a clan battle's period, whose dates come from
 * TerminableVO.
 */
namespace Orvane.VO;

public class ClanPeriodMasterVO : TerminableVO
{
    public string code;
    public string clan_battle_code;
    public string tab_group_code;
    public string tab_name;
    public string npc_code;
    public string npc_message;
    public string image_name;
}
