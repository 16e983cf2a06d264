namespace Rules.Protocol;

/// <summary>Which battles against guardians a player looks back at.</summary>
public enum GuardianHistory
{
    Attacks = 1,
    Defences = 2,
}
