using Rules.Formulas;

namespace Orvane.VO;

/// <summary>One ability slot of an owned unit.</summary>
public class ActiveAbilityVO
{
    public string active_ability_code;
    public string special_ability_code;
    public int exp;
    public bool active;
    public int position;
    public int left_msec;
    public int real_time_max_recast;

    /// <summary>What it costs in this battle; nothing before the engine has told.</summary>
    public int? real_time_mp;

    /// <summary>The same in special points, ten for each that the gauge shows.</summary>
    public int? real_time_special_point;

    private ActiveAbilityMasterVO? masterVO;

    /// <summary>Nothing when the master data has no such ability; what follows may only be read when it has.</summary>
    public ActiveAbilityMasterVO? master =>
        MasterVO.Instance.ActiveAbilityMasterDic.TryGetValue(active_ability_code ?? "", out var row) ? masterVO ??= row : null;

    public string name => master!.name;

    public string description => master!.description;

    public int kind => master!.kind;

    public int mp => master!.mp;

    public int special_point => master!.special_point;

    public int reduce_special_point => master!.reduce_special_point;

    public int recast_sec => master!.recast_sec;

    public bool sp_enable => master!.sp_enable;

    public bool magic_flg => master!.magic_flg;

    public bool silence_flg => master!.silence_flg;

    public int charge_type => master!.charge_type;

    public int level => master!.level;

    public List<int> switch_target_codes => master!.switch_target_codes;

    public int switch_destination_code => master!.switch_destination_code;

    public List<ActiveAbilityEffectMasterVO> effects => master!.effects;

    public string icon_image_path => master!.icon_image_path;

    public int MaxLevel => MasterVO.Instance.ActiveAbilityLevelMasterDic.Keys.Max();

    public bool GetIsMaxLevel => level == MaxLevel;

    /// <summary>Seconds; the battle may have set a recast of its own.</summary>
    public int CurrentMaxRecast => real_time_max_recast >= 1 ? real_time_max_recast / 1000 : recast_sec;

    /// <summary>Turns the slot to another level of its ability.</summary>
    public void UpdateCode(string code)
    {
        active_ability_code = code;
        masterVO = null;
    }

    /// <summary>The level after gaining experience, and what is left of the experience.</summary>
    public List<int> GetLevelAndFractionExpHash(int addExp)
    {
        var (reached, left) = LevelWalk.OfSkill(ExpBehind + addExp, Required);
        return [reached, left];
    }

    /// <summary>The experience to which more is added.</summary>
    public int ExpBehind => LevelWalk.BehindSkill(exp, master?.level ?? 1, Required);

    /// <summary>Its experience once it is raised to another level by what is no experience.</summary>
    public int GetExpAt(int level) => LevelWalk.RaisedSkill(exp, master?.level ?? 1, level, Required);

    private static int? Required(int level) => MasterVO.Instance.ActiveAbilityLevelMasterDic.GetValueOrDefault(level)?.required_exp;

    public bool IsMaxLevel(int addExp) => GetLevelAndFractionExpHash(addExp)[0] >= MaxLevel;

    /// <param name="passive_recast_ratio">How much shorter passives make the recast, per mille.</param>
    public void UpdateLeftMSecToMax(int passive_recast_ratio) => left_msec = CurrentMaxRecast * (1000 - passive_recast_ratio);

    /// <summary>Counts the recast down by one frame of game time.</summary>
    public void UpdateLeftMSec() => left_msec = Math.Max(0, left_msec - (int)MathF.Floor(Stage.Current.Clock.Step * 1000));
}
