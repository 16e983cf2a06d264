using Orvane.Core.AssetBundle;

namespace Orvane.VO;

/// <summary>A camp where a party trains for some hours.</summary>
public class TrainingCampMasterVO : TerminableVO
{
    public const string COMPLETE_TEXT = "合宿完了";

    public string code;
    public string name;
    public int level;
    public int required_hour;
    public int base_success_ratio;
    public List<string> party_bonus_codes;
    public string image_name;

    /// <summary>The place around those who are there.</summary>
    public string scenery;

    /// <summary>Whom the party spars with.</summary>
    public string enemy_unit_code;
    public List<TrainingCampRewardItemMasterVO> reward_item_masters;

    public string backGroundPath => AssetBundlePaths.training_camp_path + image_name;

    public string RequiredTime => $"{required_hour:00}:00:00";

    public bool IsLimited => !string.IsNullOrEmpty(end_at);

    public EnemyUnitMasterVO? enemyUnitMaster => MasterVO.Instance.EnemyUnitMasterDic.Find(enemy_unit_code);
}
