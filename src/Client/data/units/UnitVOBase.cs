using Orvane.Core.AssetBundle;

namespace Orvane.VO;

/// <summary>What every unit in a battle has: an owned unit as well as an enemy.</summary>
public abstract class UnitVOBase : BaseVO
{
    public string name;
    public int battle_index;
    public int battle_real_hp;
    public bool alive;
    public bool targeted;

    /// <summary>By what the battle tells it apart, whatever it is: an owned unit has a number of its own.</summary>
    public virtual int NumberInBattle => battle_index;

    /// <summary>The unit holds the enemies' attention.</summary>
    public bool hate;

    public bool hasStun;
    public bool hasStink;
    public bool hasBerserker;
    public bool hasPoison;
    public bool hasSilence;
    public bool hasBind;
    public bool hasFog;

    /// <summary>High above the field, out of everybody's reach.</summary>
    public bool isInAir;

    /// <summary>It takes no order, whatever there is to pay with.</summary>
    public bool IsOutOfHand => hasStun || hasBerserker || isInAir;

    /// <summary>When the latest battle message for this unit was sent; the serial orders messages of the same time.</summary>
    public double unixTime;

    public long unixTimeSerial;

    public List<string> effect_paths;
    public List<string> effect_se_paths;
    public List<string> _metamorphosisSePaths = [];
    public List<string> _metamorphosisBgPaths = [];
    public List<string> _metamorphosisBgmNames = [];
    public bool _hasMetamorphosisSD;
    public bool _hasMetamorphosisLive2D;

    /// <summary>Finds out what a battle must load for the skills that the unit has now.</summary>
    public void BuildEffects()
    {
        var skills = EffectSkills();

        effect_paths =
        [
            .. skills.Select(skill => skill.effect_path).Distinct(),
            .. skills.Where(skill => skill.effect_flip).Select(skill => skill.effect_flip_path).Distinct(),
            .. skills.Where(HasAnotherEffect).Select(skill => skill.another_effect_path).Distinct(),
            .. skills
                .Where(skill => HasAnotherEffect(skill) && skill.another_effect_flip)
                .Select(skill => skill.another_effect_flip_path)
                .Distinct(),
            .. skills
                .Where(skill => skill.special)
                .SelectMany(skill => new[] { skill.large_effect_path, skill.MetamorphosisEffectPath })
                .Where(path => path.Length > 0)
                .Distinct(),
        ];
        effect_se_paths =
        [
            .. skills.Select(skill => skill.effect_se_path).Distinct(),
            .. skills.Where(HasAnotherEffect).Select(skill => AssetBundlePaths.se_path + "se_" + skill.another_effect).Distinct(),
        ];

        _metamorphosisSePaths = Given(skills, skill => skill.MetamorphosisSePath);
        _metamorphosisBgPaths = Given(skills, skill => skill.MetamorphosisBackGroundPath);
        _metamorphosisBgmNames = Given(skills, skill => skill.transform_bgm);
        _hasMetamorphosisSD = skills.Exists(skill => skill.is_transform_sd);
        _hasMetamorphosisLive2D = skills.Exists(skill => skill.is_transform_live2d);
    }

    /// <summary>The skills with an effect, those that they turn into included.</summary>
    private List<ActiveAbilityMasterVO> EffectSkills()
    {
        var (skills, specials, first) = SkillCodes();
        var codes = skills
            .Concat(specials)
            .Concat(ActiveAbilityMasterVO.collect_next_active_ability_codes(skills))
            .Concat(ActiveAbilityMasterVO.collect_next_active_ability_codes(specials));
        if (!string.IsNullOrEmpty(first))
            codes = codes.Append(first);
        return
        [
            .. codes.Select(code => MasterVO.Instance.ActiveAbilityMasterDic[code]).Where(skill => !string.IsNullOrEmpty(skill.effect)),
        ];
    }

    private (List<string> Skills, List<string> Specials, string? First) SkillCodes()
    {
        if (this is UnitVO unit)
            return (
                [.. unit.settedActiveAbilityVOs.Select(skill => skill.active_ability_code)],
                unit.unitMaster.initial_special_ability_codes,
                null
            );
        var enemy = ((EnemyUnitVO)this).master;
        return (enemy.active_ability_codes, [], enemy.first_action_ability_code);
    }

    private static bool HasAnotherEffect(ActiveAbilityMasterVO skill) => !string.IsNullOrEmpty(skill.another_effect);

    private static List<string> Given(List<ActiveAbilityMasterVO> skills, Func<ActiveAbilityMasterVO, string?> value) =>
        [.. skills.Select(value).OfType<string>().Where(text => text.Length > 0).Distinct()];
}
