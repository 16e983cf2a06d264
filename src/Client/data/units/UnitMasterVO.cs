/*
 * Holds the master row of one unit as public fields and answers questions that need other tables.
 * Many computed members take a code from the row, such as chara_code or
 * unit_grade_attribute_group_code, and look it up in MasterVO.Instance, so those tables have to be
 * loaded first. limitGrade, HaveMemoryStory and RewardsBetween share GradeRows, which is empty for
 * an unknown group. UnitVO reads the row through its unitMaster and adds what depends on the
 * single copy, such as level and grade.
 */
namespace Orvane.VO;

/// <summary>What one fighter is, whoever owns it.</summary>
public partial class UnitMasterVO
{
    /// <summary>
    /// Kinds are compared as text in AbleToLearnSkill, so the leading zero counts: "1" would not
    /// match "01".
    /// </summary>
    public const string KIND_SHIELD = "01";
    public const string KIND_SWORD = "02";
    public const string KIND_SPEAR = "03";
    public const string KIND_TWIN_SWORD = "11";
    public const string KIND_FIST = "12";
    public const string KIND_BOW = "13";
    public const string KIND_MALLET = "21";
    public const string KIND_LARGE_SWORD = "22";
    public const string KIND_SICKLE = "23";
    public const string KIND_MAGE = "31";
    public const string KIND_GEM = "32";
    public const string KIND_CANE = "41";
    public const string KIND_SPIRIT = "42";
    public const string KIND_MIX = "43";

    public const int RARE_NORMAL = 1;
    public const int RARE_RARE = 2;
    public const int RARE_SUPER_RARE = 3;
    public const int RARE_SUPER_RARE_MU = 4;
    public const int RARE_LEGEND_RARE = 5;

    /// <summary>
    /// The keys are the numbers of GROUP, whatever order they stand in here. MIX (5) has no label,
    /// so a look-up has to allow for a missing key.
    /// </summary>
    public static readonly Dictionary<int, string> groupLabelDic = new()
    {
        [0] = "なし",
        [2] = "白虎",
        [4] = "玄武",
        [1] = "青龍",
        [3] = "朱雀",
    };

    public static readonly Dictionary<int, string> attributeLabelDic = new()
    {
        [0] = "なし",
        [10] = "火",
        [11] = "水",
        [12] = "風",
        [20] = "光",
        [21] = "闇",
        [30] = "天",
        [31] = "冥",
    };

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
    /// <summary>
    /// Not in order of worth, see rarityForSort. UnitVO also compares it as text with the kind_code
    /// of enhancement tickets.
    /// </summary>
    public int rarity;
    public string garden_message;
    public string levelup_message;
    public string gradeup_message;
    public string gacha_message;
    public int gacha_story_code;
    public int group;
    /// <summary>
    /// The cost before the discount of the grade: with 20 here and a discounted_cost of 3,
    /// UnitVO.CalcCost gives 17.
    /// </summary>
    public int cost;
    public string chara_code;
    /// <summary>
    /// Their count is max_active_ability_count, and UnitVO.IsTaught takes a skill as taught when
    /// its group is that of none of these codes.
    /// </summary>
    public List<string> initial_active_ability_codes = [];
    /// <summary>
    /// Used by UnitVO outside the tutorial while the unit has no special level record; codes
    /// without a master row are passed over there.
    /// </summary>
    public List<string> initial_special_ability_codes = [];
    public string drop_bonus_code;
    public List<int> additional_roles = [];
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
    /// <summary>
    /// The last stage that UnitVO.currentMaxBreakLevel tries against the grade; with 0 there is no
    /// stage to try and the result is 0.
    /// </summary>
    public int burst_break_count;

    public enum POSITION_TYPE
    {
        ALL = 0,
        FRONT = 1,
        MIDDLE = 2,
        REAR = 3,
        MIX = 4,
    }

    public enum GROUP
    {
        NONE = 0,
        SEIRYU = 1,
        BYAKKO = 2,
        SUZAKU = 3,
        GENBU = 4,
        MIX = 5,
    }

    public int max_active_ability_count => initial_active_ability_codes.Count;

    /// <summary>
    /// Built at first read and kept, so additional_roles has to be filled before. The cast checks
    /// nothing: a number outside POSITION_TYPE stays in the list as a value without a name.
    /// </summary>
    public List<POSITION_TYPE> ableToSetPosList => field ??= [.. additional_roles.Select(role => (POSITION_TYPE)role)];

    /// <summary>
    /// Swaps two ranks: RARE_SUPER_RARE_MU is stored as 4 but sorts as 3, below RARE_SUPER_RARE,
    /// which is stored as 3 and sorts as 4. An unknown rarity gives 0 and sorts below the rest.
    /// </summary>
    public int rarityForSort =>
        rarity switch
        {
            RARE_NORMAL => 1,
            RARE_RARE => 2,
            RARE_SUPER_RARE_MU => 3,
            RARE_SUPER_RARE => 4,
            RARE_LEGEND_RARE => 5,
            _ => 0,
        };

    public CharaMasterVO charaMaster => MasterVO.Instance.CharaMasterDic[chara_code];

    public int oldGroup => group;

    /// <summary>The force that screens show: that of the character, not the row's own.</summary>
    public int forceGroup => charaMaster.group_kind;

    /// <summary>The unit's drop bonus while it runs.</summary>
    public DropBonusMasterVO? dropBonusMaster
    {
        // The row is kept once found, but IsAvailable is asked at each read, so the bonus can
        // start or end without new master data. While nothing is found, each read searches again.
        get
        {
            if (!string.IsNullOrEmpty(drop_bonus_code))
                field ??= MasterVO.Instance.DropBonusMasterDic.Find(drop_bonus_code);
            return field?.IsAvailable() == true ? field : null;
        }
    }

    /// <summary>Whether a special attack campaign for this unit ran when the master data was loaded.</summary>
    public bool isCurrentSpecialBonus => MasterVO.Instance.current_sp_attack_masters.Exists(row => row.sp_attack_from == code);

    /// <summary>The unit's top grade: that of its last grade row, whatever the others say.</summary>
    public int limitGrade => GradeRows.Last().level;

    /// <summary>
    /// Shuts out just the two lowest rarities, so a number without a constant, such as 0, passes.
    /// </summary>
    public bool AbleToSetSupport => rarity is not (RARE_NORMAL or RARE_RARE);

    /// <summary>
    /// Searches the whole table and makes a new list at each read; keep the result when using it in
    /// a loop.
    /// </summary>
    public List<PassiveAbilityMasterVO> passiveAbilityMasterVOs =>
        MasterVO.Instance.passive_ability_masters.FindAll(row => row.group_code == passive_ability_group_code);

    public bool HaveMemoryStory => GradeRows.Any(row => row.haveMemoryIllustration);

    /// <summary>The rows of the unit's grades in the order of the master data, which the look-up keeps since nothing is ever taken out of it.</summary>
    internal IReadOnlyCollection<UnitGradeAttributeMasterVO> GradeRows =>
        MasterVO.Instance.UnitGradeAttributeMasterDic.TryGetValue(unit_grade_attribute_group_code, out var rows) ? rows.Values : [];

    /// <summary>What the grades behind the one and up to the other bring, the lower ones first.</summary>
    public List<UnitGradeRewardItemMasterVO> RewardsBetween(int before, int after) =>
        [
            .. GradeRows
                .Where(row => row.level > before && row.level <= after)
                .OrderBy(static row => row.level)
                .SelectMany(static row => row.reward_item_masters ?? []),
        ];

    /// <summary>
    /// Whatever is neither FRONT nor MIDDLE gets the label of the rear, ALL (0) and MIX (4)
    /// included.
    /// </summary>
    public static string GetPositionLabel(int a_pos) =>
        a_pos switch
        {
            (int)POSITION_TYPE.FRONT => "前衛",
            (int)POSITION_TYPE.MIDDLE => "中衛",
            _ => "後衛",
        };

    /// <summary>
    /// Asks about one given quest, as the overloads do about a tower or an event, while
    /// isCurrentSpecialBonus goes through the loaded campaigns.
    /// </summary>
    public bool isHaveSpecialBonus(QuestMasterVO? questMaster) => SpecialBonus.Runs(code, questMaster);

    public bool isHaveSpecialBonus(TowerVO? tower) => SpecialBonus.Runs(code, tower);

    public bool isHaveSpecialBonus(EventMasterVO? eventMaster) => SpecialBonus.Runs(code, eventMaster);

    /// <summary>Only the first list that says anything counts, and all of them name kinds: what belongs to one character or unit is in no book.</summary>
    public bool AbleToLearnSkill(ActiveAbilityMasterVO abilityMaster) =>
        abilityMaster switch
        {
            { equipment_type.Count: > 0 } => abilityMaster.equipment_type.Contains(kind),
            { equipment_name_group.Count: > 0 } => abilityMaster.equipment_name_group.Contains(kind),
            { equipment_unit_code.Count: > 0 } => abilityMaster.equipment_unit_code.Contains(kind),
            _ => true,
        };
}
