using Orvane.Core;

namespace Orvane.VO;

/// <summary>
/// One fighter of a player: an owned one, another player's as seen in a raid or a versus battle, or the client's copy of one in a battle.
/// </summary>
public partial class UnitVO : UnitVOBase
{
    public int player_id;
    public string player_name = "";
    public string unit_code;
    public int job_level;

    /// <summary>Counts from 0 within the level.</summary>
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

    /// <summary>The unit's own gauge, full at 100.</summary>
    public double unit_special_point;

    public double player_special_point;
    public bool isTutorial;

    /// <summary>The bonus of the unit's owner; only other players' units bring it along.</summary>
    [AbsentIsNull]
    public MemorialCollectBonusVO? player_memorial_collect_bonus;

    public List<WeaponVO> weapons_info_for_matching = [];
    public List<WeaponPresetVO> weapon_presets = [];
    public List<int> unlocked_active_ability_positions = [];
    public int appearance_code;
    public int partyIndex;
    public int partyUnitIndex;

    /// <summary>The level of his special skill that the player saw last. Unless a rise is remembered, it is the one that he has.</summary>
    public int _beforeSpecialLevel
    {
        get => field == 0 ? SpecialLevelGroupVO?.level ?? 1 : field;
        set;
    }

    public List<ActiveAbilityVO> active_abilities = [];
    public List<ActiveAbilityVO> special_abilities = [];

    [NonSerialized]
    public bool isDebug;

    [NonSerialized]
    public int debugIndex;

    [NonSerialized]
    public int debugPartyIndex;

    /// <summary>The unit waits for the answer to its last battle command.</summary>
    [NonSerialized]
    public bool action_inquiry;

    public UnitMasterVO unitMaster => MasterVO.Instance.UnitMasterDic[unit_code];

    public string kind => unitMaster.kind;

    public bool isOwn => App.core.playerVO.id == player_id;

    public static UnitVO? FindBy(int id) => App.core.unitVOs.Find(unit => unit.id == id);

    public static UnitVO? FindByCode(string unitCode) => App.core.unitVOs.Find(unit => unit.unit_code == unitCode);

    public static UnitVO? FindByNameGroup(List<string> unitNameGroup) =>
        App.core.unitVOs.Find(unit => unitNameGroup.Contains(unit.unitMaster.name_group));
}
