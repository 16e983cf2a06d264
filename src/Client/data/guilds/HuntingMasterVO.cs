/*
 * Describes a hunt by codes and turns them into rows at each read. The enemy takes two steps:
 * enemy_group_code leads to the group, and the group's first unit code to the unit.
 */
namespace Orvane.VO;

/// <summary>A guild's hunt: the members bring supplies, then they fight one enemy together.</summary>
public class HuntingMasterVO : TerminableVO
{
    public string code;
    public string enemy_group_code;
    public int party_num;
    public string required_item_code;
    public int required_item_num;
    public List<string> area_codes;
    public List<string> raid_codes;
    public string description;

    public EnemyGroupMasterVO enemy_group_master => MasterVO.Instance.EnemyGroupMasterDic[enemy_group_code];

    /// <summary>
    /// Only the group's first unit counts; a group without units throws here.
    /// </summary>
    public EnemyUnitMasterVO enemy_unit_master => MasterVO.Instance.EnemyUnitMasterDic[enemy_group_master.enemy_unit_codes[0]];

    public ItemMasterVO required_item_master => MasterVO.Instance.ItemMasterDic[required_item_code];
}
