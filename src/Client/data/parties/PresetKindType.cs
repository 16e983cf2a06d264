namespace Orvane.VO;

/// <summary>Each kind of battle keeps presets of its own; the server knows them by these numbers.</summary>
public enum PresetKindType
{
    Solo = 0,
    Raid = 1,
    Exhibition = 2,
    WorldBoss = 3,
    MageWars = 4,
    PVP = 10,
    PVPDefense = 11,
    ScoreAttack = 12,
    SpScoreAttack = 13,
    TotalDamageRanking = 100,
}
