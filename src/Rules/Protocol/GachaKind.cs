namespace Rules.Protocol;

/// <summary>What is drawn, and how.</summary>
public enum GachaKind
{
    Normal = 1,
    Goddess = 2,

    /// <summary>Can be repeated until the player is content, as can 14.</summary>
    Lesson = 3,

    Fighters = 10,
    FightersByStep = 11,
    FightersOfChoice = 12,
    PaidFighters = 13,
    Repeatable = 14,
    Weapons = 20,
    WeaponsOfChoice = 22,
    Skills = 30,
    SkillsByStep = 31,
    SkillsOfChoice = 32,
    Items = 40,
    Pack = 50,
}
