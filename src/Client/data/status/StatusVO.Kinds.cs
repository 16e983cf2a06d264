/*
 * Names the status numbers and the resistances by kind, and maps a kind to its field, its labels
 * or its attribute. Each mapping is a switch of its own over one of two enums, so a new kind has
 * to be entered in each one that should know it. A kind left out raises no error: it yields 0, an
 * empty text or null. GetGuardianStatus and GetGuardianCut build on the two getters here and
 * replace some of their results.
 */
namespace Orvane.VO;

public partial class StatusVO
{
    /// <summary>
    /// OFFENCE and DEFENCE are the numbers that sums and bonuses work on. The PHYSICAL_ and
    /// MAGICAL_ kinds have fields of their own, which Sum and AddBonusStatus leave alone.
    /// </summary>
    public enum KIND
    {
        HP = 1,
        MP = 2,
        OFFENCE = 3,
        DEFENCE = 4,
        PHYSICAL_OFFENCE = 5,
        MAGICAL_OFFENCE = 6,
        PHYSICAL_DEFENCE = 7,
        MAGICAL_DEFENCE = 8,
        MIND = 9,
        AGI = 10,
        DOUBLE_RATIO = 11,
        CRT = 12,
        POISON_REGIST = 13,
        STUN_REGIST = 14,
        SILENCE_RESISTANCE_RATIO = 15,
        COUNTER_RATIO = 16,
        HATE_INC_RATIO = 17,
        HATE_DEC_RATIO = 18,
        ATB_ADJUST_RATIO = 19,
    }

    /// <summary>The resistances to attributes. Their order is not that of the attributes' numbers.</summary>
    public enum ATTR_REGIST_KIND
    {
        PHYSICAL = 1,
        DARK = 2,
        FIRE = 3,
        WIND = 4,
        WATER = 5,
        LIGHT = 6,
        HEAVEN = 7,
        HELL = 8,
    }

    /// <summary>The kinds that screens show as percentages.</summary>
    public static readonly List<KIND> RATIO_STATUS_KIND =
    [
        KIND.DOUBLE_RATIO,
        KIND.CRT,
        KIND.POISON_REGIST,
        KIND.STUN_REGIST,
        KIND.SILENCE_RESISTANCE_RATIO,
        KIND.COUNTER_RATIO,
        KIND.HATE_INC_RATIO,
        KIND.HATE_DEC_RATIO,
        KIND.ATB_ADJUST_RATIO,
    ];

    /// <summary>
    /// Reads the field as it stands, so passive, memorial and beginners' shares show only after
    /// AddBonusStatus. Ratio kinds come in tenths of a percent: 125 means 12.5 %. The 0 for an
    /// unknown kind looks the same as a real 0.
    /// </summary>
    public int GetStatus(KIND kind) =>
        kind switch
        {
            KIND.HP => hp,
            KIND.MP => mp,
            KIND.OFFENCE => offense,
            KIND.DEFENCE => defense,
            KIND.PHYSICAL_OFFENCE => physical_offence,
            KIND.MAGICAL_OFFENCE => magical_offence,
            KIND.PHYSICAL_DEFENCE => physical_defence,
            KIND.MAGICAL_DEFENCE => magical_defence,
            KIND.MIND => mind,
            KIND.AGI => agility,
            KIND.DOUBLE_RATIO => double_ratio,
            KIND.CRT => critical_ratio,
            KIND.POISON_REGIST => poison_resistance_ratio,
            KIND.STUN_REGIST => stun_resistance_ratio,
            KIND.SILENCE_RESISTANCE_RATIO => silence_resistance_ratio,
            KIND.COUNTER_RATIO => counter_ratio,
            KIND.HATE_INC_RATIO => hate_inc_ratio,
            KIND.HATE_DEC_RATIO => hate_dec_ratio,
            KIND.ATB_ADJUST_RATIO => atb_adjust_ratio,
            _ => 0,
        };

    /// <summary>
    /// The suffix of a field is not the enum's value, so neither can be computed from the other:
    /// FIRE is 3 but reads resistance_attr10, and WIND is 4 but reads resistance_attr12. No kind
    /// leads to resistance_attr2 or resistance_attr3, though sums carry both.
    /// </summary>
    public int GetAttrRegistStatus(ATTR_REGIST_KIND kind) =>
        kind switch
        {
            ATTR_REGIST_KIND.PHYSICAL => resistance_attr1,
            ATTR_REGIST_KIND.DARK => resistance_attr21,
            ATTR_REGIST_KIND.FIRE => resistance_attr10,
            ATTR_REGIST_KIND.WIND => resistance_attr12,
            ATTR_REGIST_KIND.WATER => resistance_attr11,
            ATTR_REGIST_KIND.LIGHT => resistance_attr20,
            ATTR_REGIST_KIND.HEAVEN => resistance_attr30,
            ATTR_REGIST_KIND.HELL => resistance_attr31,
            _ => 0,
        };

    /// <summary>
    /// A label doesn't identify its kind: OFFENCE and PHYSICAL_OFFENCE share one, as do DEFENCE and
    /// PHYSICAL_DEFENCE. MP is shown as "SP".
    /// </summary>
    public static string GetStatusLabel(KIND kind) =>
        kind switch
        {
            KIND.HP => "HP",
            KIND.MP => "SP",
            KIND.OFFENCE or KIND.PHYSICAL_OFFENCE => "攻撃力",
            KIND.DEFENCE or KIND.PHYSICAL_DEFENCE => "防御力",
            KIND.MAGICAL_OFFENCE => "M-ATK",
            KIND.MAGICAL_DEFENCE => "M-DEF",
            KIND.MIND => "回復力",
            KIND.AGI => "敏捷性",
            KIND.DOUBLE_RATIO => "連撃率",
            KIND.CRT => "会心率",
            KIND.POISON_REGIST => "毒耐性",
            KIND.STUN_REGIST => "気絶耐性",
            KIND.SILENCE_RESISTANCE_RATIO => "沈黙耐性",
            KIND.COUNTER_RATIO => "反撃率",
            KIND.HATE_INC_RATIO => "敵視上昇率",
            KIND.HATE_DEC_RATIO => "敵視下降率",
            KIND.ATB_ADJUST_RATIO => "機先行動",
            _ => "",
        };

    /// <summary>
    /// Just five kinds name a role. OFFENCE and DEFENCE give an empty text, so ask with the
    /// PHYSICAL_ kinds.
    /// </summary>
    public static string GetStatusGuardianRoleLabel(KIND kind) =>
        kind switch
        {
            KIND.HP => "耐久手",
            KIND.PHYSICAL_OFFENCE => "攻撃手",
            KIND.MAGICAL_OFFENCE => "魔攻手",
            KIND.PHYSICAL_DEFENCE => "防御手",
            KIND.MAGICAL_DEFENCE => "魔防手",
            _ => "",
        };

    /// <summary>
    /// These labels speak of the part that is cut. For elements GetGuardianCut first converts the
    /// raw field to that; only PHYSICAL is taken there unchanged.
    /// </summary>
    public static string GetAttrRegistStatusLabel(ATTR_REGIST_KIND kind) =>
        kind switch
        {
            ATTR_REGIST_KIND.PHYSICAL => "物理カット率",
            ATTR_REGIST_KIND.DARK => "闇カット率",
            ATTR_REGIST_KIND.FIRE => "火カット率",
            ATTR_REGIST_KIND.WIND => "風カット率",
            ATTR_REGIST_KIND.WATER => "水カット率",
            ATTR_REGIST_KIND.LIGHT => "光カット率",
            ATTR_REGIST_KIND.HEAVEN => "天カット率",
            ATTR_REGIST_KIND.HELL => "冥カット率",
            _ => "",
        };

    /// <summary>
    /// HEAVEN and HELL have a value and a cut label but no role, so they end in the empty text.
    /// </summary>
    public static string GetAttrRegistGuardianRoleLabel(ATTR_REGIST_KIND kind) =>
        kind switch
        {
            ATTR_REGIST_KIND.PHYSICAL => "耐物手",
            ATTR_REGIST_KIND.DARK => "耐闇手",
            ATTR_REGIST_KIND.FIRE => "耐炎手",
            ATTR_REGIST_KIND.WIND => "耐風手",
            ATTR_REGIST_KIND.WATER => "耐水手",
            ATTR_REGIST_KIND.LIGHT => "耐光手",
            _ => "",
        };

    /// <summary>The attribute that a resistance guards against; null for no resistance.</summary>
    public static GameInfoVO.ATTR? AttributeOf(ATTR_REGIST_KIND kind) =>
        kind switch
        {
            ATTR_REGIST_KIND.PHYSICAL => GameInfoVO.ATTR.CUT,
            ATTR_REGIST_KIND.DARK => GameInfoVO.ATTR.CURSE,
            ATTR_REGIST_KIND.FIRE => GameInfoVO.ATTR.FIRE,
            ATTR_REGIST_KIND.WIND => GameInfoVO.ATTR.WIND,
            ATTR_REGIST_KIND.WATER => GameInfoVO.ATTR.WATER,
            ATTR_REGIST_KIND.LIGHT => GameInfoVO.ATTR.HOLY,
            ATTR_REGIST_KIND.HEAVEN => GameInfoVO.ATTR.HEAVEN,
            ATTR_REGIST_KIND.HELL => GameInfoVO.ATTR.HELL,
            _ => null,
        };
}
