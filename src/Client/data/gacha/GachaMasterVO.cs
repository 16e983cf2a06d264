using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A gacha: what it costs and what it shows. When it is open stands in <c>.Window</c>, its pictures in <c>.Pictures</c>.</summary>
public partial class GachaMasterVO : TerminableVO
{
    public const int FREE_GACHA_INTERVAL = 10;
    public const int TUTORIAL_GACHA_CODE = 7;

    public string code;
    public int kind;
    public string name;
    public string information_path;
    public string currency_item_code;

    /// <summary>For one draw; below 1 the gacha is only drawn ten times at once.</summary>
    public int price;
    public int ten_shot_price;
    public int ten_times_shot_ratio;
    public string description;

    /// <summary>Draws for each player; 0 for any number.</summary>
    public int max_count;
    public int max_step_count;
    public int stopper_step_count;
    public int stopper_repeat_count;
    public int select_count;

    /// <summary>Draws for each day; 0 for any number.</summary>
    public int daily_count;
    public int five_shot_price;
    public int variable_option;
    public string gacha_stamp_card_code;
    public string gacha_effect_path;
    public string back_image_name;
    public string front_image_name;
    public bool confirm;
    public string probability_description_normal;
    public string probability_description_last;

    /// <summary>Above 0: only a new player sees the gacha, for so many hours.</summary>
    public int limited_available_hours;
    public int pack_of_nums;
    public List<string> recommended_item_codes;
    public string image_name;

    public enum KIND
    {
        NORMAL = (int)GachaKind.Normal,
        GODDESS = (int)GachaKind.Goddess,
        TUTORIAL = (int)GachaKind.Lesson,
        UNIT_NOMAL = (int)GachaKind.Fighters,
        UNIT_STEP = (int)GachaKind.FightersByStep,
        UNIT_SELECT = (int)GachaKind.FightersOfChoice,
        UNIT_PAID = (int)GachaKind.PaidFighters,
        UNIT_REDOING = (int)GachaKind.Repeatable,
        WEAPON_NOMAL = (int)GachaKind.Weapons,
        WEAPON_STEP = (int)GachaKind.Weapons,
        WEAPON_SELECT = (int)GachaKind.WeaponsOfChoice,
        SKILL_NOMAL = (int)GachaKind.Skills,
        SKILL_STEP = (int)GachaKind.SkillsByStep,
        SKILL_SELECT = (int)GachaKind.SkillsOfChoice,
        ITEM_NORMAL = (int)GachaKind.Items,
        PACK = (int)GachaKind.Pack,
    }

    public enum RECOMMENDED_KIND
    {
        NONE = 0,
        UNIT = 1,
        WEAPON = 2,
        SKILL = 3,
    }

    public bool existStampCard => !string.IsNullOrEmpty(gacha_stamp_card_code);

    public bool stepable => max_step_count > 1;

    public bool selectable => kind is (int)KIND.UNIT_SELECT or (int)KIND.WEAPON_SELECT or (int)KIND.SKILL_SELECT;

    public bool IsNormalGacha => kind == (int)KIND.UNIT_NOMAL;

    public bool IsPaidGacha => kind == (int)KIND.UNIT_PAID;

    public bool IsItemGacha => kind == (int)KIND.ITEM_NORMAL;

    public bool countable => max_count > 0;

    /// <summary>What the gacha features, by its first featured item.</summary>
    public RECOMMENDED_KIND recommended_kind
    {
        get
        {
            if (field == RECOMMENDED_KIND.NONE && recommended_item_codes.Count > 0)
                field = KindOf(recommended_item_codes[0]);
            return field;
        }
    }

    /// <summary>The featured items that are of the gacha's <see cref="recommended_kind"/>.</summary>
    public List<string> filtered_recommended_item_codes =>
        recommended_kind is var wanted and not RECOMMENDED_KIND.NONE
            ? recommended_item_codes.FindAll(item => KindOf(item) == wanted)
            : recommended_item_codes;

    private static RECOMMENDED_KIND KindOf(string itemCode) =>
        (ItemMasterVO.ITEM_KIND?)MasterVO.Instance.ItemMasterDic.Find(itemCode)?.kind switch
        {
            ItemMasterVO.ITEM_KIND.SOUL => RECOMMENDED_KIND.UNIT,
            ItemMasterVO.ITEM_KIND.WEAPON => RECOMMENDED_KIND.WEAPON,
            ItemMasterVO.ITEM_KIND.SKILL_BOOK => RECOMMENDED_KIND.SKILL,
            _ => RECOMMENDED_KIND.NONE,
        };
}
