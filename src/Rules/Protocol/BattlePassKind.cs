namespace Rules.Protocol;

/// <summary>The season's pass, and the one that may run beside it for a festival.</summary>
public enum BattlePassKind
{
    Normal = 1,
    Limited = 2,
}
