namespace Orvane.VO;

public class ActiveAbilityMasterVO
{
    public string code;
    public string group_code;
    public string name;
    public string description;
    public int rarity;
    public int level;
    public int kind;
    public int reduce_hp_ratio;
    public int mp;
    public int recast_sec;
    public int duration_sec;
    public bool sp_enable;
    public bool magic_flg;
    public List<string> required_buff_codes;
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
    public List<int> switch_target_codes;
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
    public List<string> equipment_type;
    public List<string> equipment_name_group;
    public List<string> equipment_unit_code;
    public List<ActiveAbilityEffectMasterVO> effects;
    public bool silence_flg;
    public string motion_name;
    public string stance_name;
    public int chain_bonus1;
    public int chain_bonus2;
    public int chain_duration_sec;
    public string next_active_ability_code;
    public int next_change_count;
    public int value_lower_limiter;
    public int value_upper_limiter;
    public string specific_fc_cutin_name;

    public string effect_path => throw new NotImplementedException();

    public string effect_flip_path => throw new NotImplementedException();

    public string another_effect_path => throw new NotImplementedException();

    public string another_effect_flip_path => throw new NotImplementedException();

    public string effect_se_path => throw new NotImplementedException();

    public string MetamorphosisSePath => throw new NotImplementedException();

    public string? MetamorphosisBackGroundPath => throw new NotImplementedException();

    public string icon_image_path => throw new NotImplementedException();

    public static List<string> collect_next_active_ability_codes(List<string> codes) => throw new NotImplementedException();
}
