namespace Rules.Protocol;

/// <summary>The colour that a fighter's soul rank has come to.</summary>
public enum SoulColour
{
    White = 0,
    Bronze = 1,
    Silver = 2,
    Gold = 3,
    LapisLazuli = 4,
    Rainbow = 5,
    None = 6,
}
