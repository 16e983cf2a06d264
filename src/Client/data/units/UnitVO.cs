namespace Orvane.VO;

public partial class UnitVO : UnitVOBase
{
    public int player_id;
    public string player_name;
    public string unit_code;
    public int job_level;
    public int exp;
    public string enhancement_code;
    public int enhancement_id;
    public int grade;
    public int avatar_id;
    public int drop_bonus_level;
    public bool favorited;
    public int rarity;
    public int attribute_kind;
    public int required_soul_num_to_evolve;
    public int max_weapon_count;
    public int until_next_turn;
    public int atb_total_msec;
    public int present_count;
    public bool empty_flg;
    public int break_num;
    public string created_at;
    public int real_hp;
    public int max_hp;
    public int real_mp;
    public int max_mp;
    public double unit_special_point;
    public double player_special_point;
    public bool isTutorial;

    [AbsentIsNull]
    public MemorialCollectBonusVO player_memorial_collect_bonus;

    public List<WeaponVO> weapons_info_for_matching;
    public List<WeaponPresetVO> weapon_presets;
    public List<int> unlocked_active_ability_positions;
    public int appearance_code;
    public int partyIndex;
    public int partyUnitIndex;
    public List<ActiveAbilityVO> active_abilities;
    public List<ActiveAbilityVO> special_abilities;

    public UnitMasterVO unitMaster => throw new NotImplementedException();

    public bool isOwn => throw new NotImplementedException();

    public StatusVO statusVO => throw new NotImplementedException();

    public StatusVO noEquipstatusVO => throw new NotImplementedException();

    public int power => throw new NotImplementedException();

    public int enhancement_level => throw new NotImplementedException();

    public bool ableToEnhance => throw new NotImplementedException();

    public bool ableToGradeUp => throw new NotImplementedException();

    public DateTime createdAt => throw new NotImplementedException();

    public List<WeaponVO> weaponVOs => throw new NotImplementedException();

    public virtual List<WeaponVO> weaponsInfo => throw new NotImplementedException();

    public List<ActiveAbilityVO> settedActiveAbilityVOs => throw new NotImplementedException();

    public List<ActiveAbilityMasterVO> specialActiveAbilityMasterVOs => throw new NotImplementedException();

    public static UnitVO? FindBy(int id) => throw new NotImplementedException();

    public static UnitVO? FindByCode(string unitCode) => throw new NotImplementedException();

    public static UnitVO? FindByNameGroup(List<string> unitNameGroup) => throw new NotImplementedException();

    public void SetSpecialLevelGroupVO(SpecialLevelGroupVO specialLevelGroupVO, bool upBeforeLevel) => throw new NotImplementedException();

    public void ResetStatusVO() => throw new NotImplementedException();
}
