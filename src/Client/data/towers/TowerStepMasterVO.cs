using Orvane.Core.AssetBundle;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>One step of a floor: a battle, or a wall to break down.</summary>
public class TowerStepMasterVO
{
    public string code;
    public string floor_code;
    public int kind;
    public List<string> kind_codes;
    public int required_ap;
    public int party_num;
    public List<string> image_name;

    /// <summary>Counted from 1 through the whole tower, not anew on each floor.</summary>
    public int position;
    public WallMasterVO wall_master;
    public int dropping_tower_chest_ratio;
    public string bgm_name;
    public string tower_chest_group_code;
    public List<TowerChestVO> chests;

    /// <summary>A boss waits here.</summary>
    public bool step_rank;
    public float offset_x;
    public float offset_y;
    public float offset_z;
    public float scale_x;
    public float scale_y;
    public float scale_z;
    public string tower_rule_choice_group_code;
    public string guide_description;
    public bool extra_flg;
    public List<string> recommend_unit_codes;
    public string point_image_path;
    public string enemy_image_name;

    // A step plays these stories unless its row names others: a step without stories must say so with an empty text.
    public string before_story_code = "code_story_main_0503_20";
    public string after_story_code = "code_story_main_0503_21";

    private const string bossSign = "11";

    public enum Kinds
    {
        Enemy = (int)TowerStep.Enemy,
        Wall = (int)TowerStep.Wall,
    }

    /// <summary>On an event's page somebody stands on the step, for all to see.</summary>
    public bool IsBoss => extra_flg || HasBossSign;

    public bool HasBossSign => point_image_path == bossSign;

    /// <summary>Who stands there.</summary>
    public EnemyUnitMasterVO? Boss => MasterVO.Instance.enemy_unit_masters.Find(enemy => enemy.graphic == enemy_image_name);

    public bool HasStories => !string.IsNullOrEmpty(before_story_code) || !string.IsNullOrEmpty(after_story_code);

    /// <summary>What lies on top in the step's chest.</summary>
    public TowerChestItemVo? FirstReward => chests?.FirstOrDefault()?.sorted_items.FirstOrDefault();

    public List<string> bgPathes => [.. image_name.Select(name => AssetBundlePaths.bg_path + name)];

    public List<EnemyGroupMasterVO> enemyGroupMasterVOs =>
        field ??= [.. kind_codes.Select(code => MasterVO.Instance.EnemyGroupMasterDic[code])];

    public List<EnemyUnitMasterVO> enemyUnitMasterVOs =>
        [.. enemyGroupMasterVOs.SelectMany(static group => group.enemyUnitMasterVOs).Distinct()];

    public TowerRuleChoiceMasterVO? TowerRuleChoiceMaster =>
        string.IsNullOrEmpty(tower_rule_choice_group_code)
            ? null
            : MasterVO.Instance.tower_rule_choice_masters.Find(choice => choice.group_code == tower_rule_choice_group_code);

    public List<TowerRuleMasterVO> TowerRuleMasterVOs => TowerRuleMasterVO.Of(TowerRuleChoiceMaster);
}
