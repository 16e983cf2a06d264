/*
 * Casts each member from the shared PresetKind, so the numbers agree on both sides although some
 * names differ, as Exhibition does for OneParty; a new kind needs its number there first.
 */
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>Each kind of battle keeps presets of its own.</summary>
public enum PresetKindType
{
    Solo = (int)PresetKind.Solo,
    Raid = (int)PresetKind.Raid,
    Exhibition = (int)PresetKind.OneParty,
    WorldBoss = (int)PresetKind.WorldBoss,
    MageWars = (int)PresetKind.Guardian,
    PVP = (int)PresetKind.Duel,
    PVPDefense = (int)PresetKind.DuelDefence,
    ScoreAttack = (int)PresetKind.ScoreAttack,
    SpScoreAttack = (int)PresetKind.SpecialScoreAttack,
    TotalDamageRanking = (int)PresetKind.DamageRace,
}
