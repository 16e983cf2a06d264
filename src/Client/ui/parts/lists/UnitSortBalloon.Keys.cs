namespace Scenes.Shared;

// What lists of fighters can be sorted by. Their icons show the value below the face.
public sealed partial class UnitSortBalloon
{
    public enum TYPE
    {
        RARITY = 1,
        ARRIVAL = 2,
        LEVEL = 3,
        SKILL = 4,
        POWER = 5,
        COST = 6,
        LOVE = 7,
        SOUL = 8,
        HP = 9,
        MP = 10,
        ATK = 11,
        DEF = 12,
        MIND = 13,
        AGI = 14,
        POISON = 15,
        STUN = 16,
        SILENCE = 17,
        NAME = 18,
        FC = 19,
    }

    /// <summary>In the order of their buttons.</summary>
    public static readonly Dictionary<TYPE, string> typeLabelDic = new()
    {
        [TYPE.RARITY] = "レアリティ",
        [TYPE.ARRIVAL] = "入手順",
        [TYPE.NAME] = "五十音順",
        [TYPE.POWER] = "Ｐｏｗｅｒ",
        [TYPE.LEVEL] = "レベル",
        [TYPE.SKILL] = "スキルレベル",
        [TYPE.FC] = "ＦＣレベル",
        [TYPE.COST] = "コスト",
        [TYPE.LOVE] = "親愛度",
        [TYPE.SOUL] = "魂ランク",
        [TYPE.HP] = "ＨＰ",
        [TYPE.MP] = "ＳＰ",
        [TYPE.ATK] = "攻撃力",
        [TYPE.DEF] = "防御力",
        [TYPE.MIND] = "回復力",
        [TYPE.AGI] = "敏捷性",
        [TYPE.POISON] = "毒耐性",
        [TYPE.STUN] = "気絶耐性",
        [TYPE.SILENCE] = "沈黙耐性",
    };

    /// <summary>What can be told of a fighter whom the player does not have.</summary>
    public static readonly TYPE[] selectTypeLabelDic =
    [
        TYPE.RARITY,
        TYPE.SKILL,
        TYPE.COST,
        TYPE.HP,
        TYPE.MP,
        TYPE.ATK,
        TYPE.DEF,
        TYPE.MIND,
        TYPE.AGI,
    ];

    /// <summary>Icons write no value below the face for these.</summary>
    public static readonly TYPE[] nonFeadSortType = [TYPE.RARITY, TYPE.NAME, TYPE.ARRIVAL, TYPE.LOVE];
}
