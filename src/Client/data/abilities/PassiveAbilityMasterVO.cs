using Orvane.Core.AssetBundle;

namespace Orvane.VO;

/// <summary>One level of a passive ability, from a unit's grade or from a weapon's slot.</summary>
public class PassiveAbilityMasterVO
{
    public int level;
    public string name = "名前が来ていないです";
    public string description;
    public string code;
    public string group_code;
    public string icon_name = "leader_skill_0001";
    public string effect_name = "battle_effect_0000_31_1";
    public string effect_se_name = "se_battle_effect_0000_31_1";
    public List<int> target_attributes = [];
    public List<string> target_kinds = [];
    public int rarity;
    public List<PassiveAbilityEffectMasterVO> effects;

    private const int specialPointUp = 201;
    private const int atBattleStart = 1;

    public string GetIconPath => AssetBundlePaths.passive_icon_path + icon_name;

    public string GetEffectPath => $"{AssetBundlePaths.effect_chip_path}{effect_name}/{effect_name}_control";

    public string GetSePath => AssetBundlePaths.se_path + effect_se_name;

    /// <summary>Whether the ability applies to every unit.</summary>
    public bool IsPassiveTargetNone => target_attributes.Count == 0 && target_kinds.Count == 0;

    /// <summary>Whether the ability's only effect gives special points when a battle starts.</summary>
    public bool IsBattleStartSpUp => effects is [{ kind: specialPointUp, condition_kind: atBattleStart }];

    public bool IsPassiveTarget(UnitVO unit) =>
        (target_attributes.Count == 0 || target_attributes.Contains(unit.unitMaster.attribute_kind))
        && (target_kinds.Count == 0 || target_kinds.Contains(unit.unitMaster.kind));

    /// <summary>Nothing for an empty code and for one that the master data does not have.</summary>
    internal static PassiveAbilityMasterVO? Find(string? code) =>
        string.IsNullOrEmpty(code) ? null : MasterVO.Instance.passive_ability_masters.Find(row => row.code == code);
}
