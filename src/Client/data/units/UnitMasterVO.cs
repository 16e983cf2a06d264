namespace Orvane.VO;

public partial class UnitMasterVO
{
    public string code;
    public string name_group;
    public string unit_attribute_code;
    public string unit_level_attribute_group_code;
    public string unit_grade_attribute_group_code;
    public string enhancement_attribute_group_code;
    public string name;
    public string name_version;
    public string name_kana;
    public string kind;
    public int rarity;
    public string garden_message;
    public string levelup_message;
    public string gradeup_message;
    public string gacha_message;
    public int gacha_story_code;
    public int group;
    public int cost;
    public string chara_code;
    public List<string> initial_active_ability_codes;
    public List<string> initial_special_ability_codes;
    public string drop_bonus_code;
    public List<int> additional_roles;
    public string card_bg;
    public string card_bg_sub;
    public string description;
    public bool displayable;
    public List<string> unit_bgs;
    public List<string> unit_another_home_bgs;
    public bool unit_bg_gachadisplay;
    public int coin_count;
    public string coin_item_code;
    public string passive_ability_group_code;
    public int attribute_kind;
    public string battle_motion_in_1;
    public string battle_motion_in_2;
    public string battle_motion_in_3;
    public int battle_motion_in_delay_min;
    public int battle_motion_in_delay_max;
    public int battle_motion_in_speed_min;
    public int battle_motion_in_speed_max;
    public string battle_motion_out_1;
    public string battle_motion_out_2;
    public string battle_motion_out_3;
    public int battle_motion_out_delay_min;
    public int battle_motion_out_delay_max;
    public int battle_motion_out_speed_min;
    public int battle_motion_out_speed_max;
    public bool is_rental;
    public int burst_break_count;

    public string GetChipPath => throw new NotImplementedException();

    public string face_icon_path => throw new NotImplementedException();

    public string face_scene_image_path => throw new NotImplementedException();

    public int max_active_ability_count => throw new NotImplementedException();

    public static string ImageName(string unitCode) => throw new NotImplementedException();

    public static string FaceIconImagePath(string unitCode) => throw new NotImplementedException();

    public static string ChipPath(string unitCode, bool isMetamorphosisSD) => throw new NotImplementedException();

    public bool isHaveSpecialBonus(QuestMasterVO? quest) => throw new NotImplementedException();
}
