/*
 * Holds the master data of an ability and derives from it what screens and battles ask: asset
 * paths, whose side it serves, whether it grows with stacks and whether its level is the last.
 * ActiveAbilityVO finds its row by code and passes most of its own properties on to it. The
 * derived properties are worked out anew at each read, and those on levels and chains go through
 * MasterVO.Instance, so the master data has to be loaded before they are used.
 */
using Orvane.Core.AssetBundle;
using Rules.Formulas;

namespace Orvane.VO;

/// <summary>One level of an active ability. The levels of an ability share their group.</summary>
public class ActiveAbilityMasterVO
{
    /// <summary>
    /// Belongs to one level only: ActiveAbilityVO.UpdateCode moves a slot to another level by
    /// giving it another code.
    /// </summary>
    public string code;
    public string group_code;
    public string name;
    public string description;
    public int rarity;
    public int level;
    public int kind;
    public int reduce_hp_ratio;
    public int mp;
    /// <summary>
    /// Used by ActiveAbilityVO.CurrentMaxRecast only while the battle has set no recast; a
    /// real_time_max_recast of 12000 milliseconds gives 12 seconds instead.
    /// </summary>
    public int recast_sec;
    public int duration_sec;
    public bool sp_enable;
    public bool magic_flg;
    public List<string> required_buff_codes;
    /// <summary>
    /// Read together with required_max_buff_amount: 0 here and 5 there makes isStackEffectUp true,
    /// while 3 and 5 makes it false, since the ability then demands stacks.
    /// </summary>
    public int required_buff_amount;
    public int required_max_buff_amount;
    public bool required_buff_is_total;
    public int charge_type;
    public bool special;
    public int effect_type;
    public int another_effect_type;
    public int special_point;
    public int reduce_special_point;
    public string special_ability_code;
    /// <summary>
    /// Starts empty, whereas the lists without an initialiser stay null until they are filled.
    /// </summary>
    public List<int> switch_target_codes = [];
    public int switch_destination_code;
    public bool is_transform_sd;
    public bool is_transform_live2d;
    public string transform_background;
    public string transform_bgm;
    public string transform_motion_name;
    public int motion_order_kind;
    public string effect;
    public string transform_effect;
    public string another_effect;
    public bool effect_flip;
    public bool another_effect_flip;
    public string se;
    public string transform_se;
    public string icon_name;
    /// <summary>
    /// IsNeverUsed matches only a list whose single entry is "98"; a second entry, an empty list or
    /// null makes it false.
    /// </summary>
    public List<string> equipment_type;
    public List<string> equipment_name_group;
    public List<string> equipment_unit_code;
    /// <summary>
    /// The order counts: isForFriends judges by the first effect alone, and is false when the list
    /// is empty or null.
    /// </summary>
    public List<ActiveAbilityEffectMasterVO> effects;
    public bool silence_flg;
    public string motion_name;
    public string stance_name;
    public int chain_bonus1;
    public int chain_bonus2;
    public int chain_duration_sec;
    /// <summary>
    /// The link that collect_next_active_ability_codes follows from ability to ability; a code
    /// without a row ends the chain there.
    /// </summary>
    public string next_active_ability_code;
    public int next_change_count;
    public int value_lower_limiter;
    public int value_upper_limiter;
    public string specific_fc_cutin_name;

    public const int MAX_SLOT_NUM = 3;
    public const string EQUIPMENT_TYPE_PRODUCE_ONLY = "98";
    public const string EQUIPMENT_TYPE_CANNOT_USE_SKILL_BOOK = "99";
    public const int RARE_NORMAL = 1;
    public const int RARE_RARE = 2;
    public const int RARE_SUPER_RARE = 3;

    public enum ChargeTypes
    {
        Normal = 0,
        InBattle = 1,
        Waiting = 2,
    }

    /// <summary>
    /// Starts at 1, so an effect type left at 0 is neither of these.
    /// </summary>
    public enum EffectTypes
    {
        One = 1,
        All = 2,
    }

    public enum MOTION_ORDER_KINDS
    {
        METAMORPHOSIS_TO_ABILITY = 1,
        ABILITY_TO_METAMORPHOSIS = 2,
    }

    /// <summary>Others only learn from it: it costs nothing, brings nothing and never rests.</summary>
    public bool IsNeverUsed => equipment_type is [EQUIPMENT_TYPE_PRODUCE_ONLY];

    /// <summary>Its main effect is for its user's own side, whatever it does to foes besides.</summary>
    public bool isForFriends =>
        effects is [var first, ..]
        && (ActiveAbilityEffectMasterVO.TargetKinds)first.target_kind
            is > ActiveAbilityEffectMasterVO.TargetKinds.Invalid
                and < ActiveAbilityEffectMasterVO.TargetKinds.EnemyOne;

    public string effect_path => EffectPath(effect);

    /// <summary>What a special skill shows: drawn for a whole group.</summary>
    public string large_effect_path => EffectPath(effect + "_large");

    /// <summary>
    /// Does not look at effect_flip; choosing between this and effect_path is left to the caller.
    /// </summary>
    public string effect_flip_path => EffectFlipPath(effect);

    public string another_effect_path => EffectPath(another_effect);

    public string another_effect_flip_path => EffectFlipPath(another_effect);

    /// <summary>
    /// The check keeps a missing name from becoming a path that has only the "_control" ending;
    /// callers get an empty string to test for.
    /// </summary>
    public string MetamorphosisEffectPath => string.IsNullOrEmpty(transform_effect) ? "" : EffectPath(transform_effect);

    public string effect_se_path => AssetBundlePaths.se_path + se;

    public string MetamorphosisSePath => string.IsNullOrEmpty(transform_se) ? "" : AssetBundlePaths.se_path + transform_se;

    /// <summary>
    /// A missing background gives null, not the empty string that the effect and sound paths of the
    /// metamorphosis give, so callers test it differently.
    /// </summary>
    public string? MetamorphosisBackGroundPath =>
        string.IsNullOrEmpty(transform_background) ? null : AssetBundlePaths.bg_path + transform_background;

    public string icon_image_path => AssetBundlePaths.skill_icon_path + icon_name;

    /// <summary>The ability grows with the stacks that its user has, but asks for none.</summary>
    public bool isStackEffectUp => required_buff_amount == 0 && required_max_buff_amount > 0;

    /// <summary>
    /// The last level is the one with no row after it: with rows 1 to 10, level 10 is the last and
    /// 9 is not. This relies on levels without gaps, while ActiveAbilityVO.MaxLevel takes the
    /// highest key.
    /// </summary>
    public bool isMaxLevel => !MasterVO.Instance.ActiveAbilityLevelMasterDic.ContainsKey(level + 1);

    /// <summary>
    /// The table must have a row for this level, because the indexer throws on a missing key.
    /// </summary>
    public ActiveAbilityLevelMasterVO levelMaster => MasterVO.Instance.ActiveAbilityLevelMasterDic[level];

    /// <summary>All abilities that follow the given ones in their chains, the given ones left out. A chain may lead back to its start.</summary>
    public static List<string> collect_next_active_ability_codes(IReadOnlyCollection<string> codes) =>
        AbilityChain.Follow(codes, code => MasterVO.Instance.ActiveAbilityMasterDic.Find(code)?.next_active_ability_code);

    /// <summary>
    /// Folder and file both carry the effect's name: "fire" gives "fire/fire_control" below the
    /// effect folder.
    /// </summary>
    private static string EffectPath(string effect) => $"{AssetBundlePaths.effect_chip_path}{effect}/{effect}_control";

    /// <summary>
    /// The mark for the flipped version stands at the end of both parts: "fire" gives
    /// "fire_r/fire_control_r".
    /// </summary>
    private static string EffectFlipPath(string effect) => $"{AssetBundlePaths.effect_chip_path}{effect}_r/{effect}_control_r";
}
