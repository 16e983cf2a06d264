namespace Rules.Protocol;

/// <summary>What parties that are kept under a name are for. Each kind has a list of its own.</summary>
public enum PresetKind
{
    Solo = 0,
    Raid = 1,
    OneParty = 2,
    WorldBoss = 3,
    Guardian = 4,
    Duel = 10,
    DuelDefence = 11,
    ScoreAttack = 12,
    SpecialScoreAttack = 13,
    DamageRace = 100,
}
