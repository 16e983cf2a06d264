namespace Rules.Protocol;

/// <summary>What a training camp wishes of a party.</summary>
public enum CampWish
{
    Attributes = 1,
    DifferentAttributes = 2,
    Costs = 3,
    Level = 4,
    Grade = 5,
    Soul = 6,
    Positions = 7,
    Forces = 8,
    SpecialLevels = 9,
    Units = 10,
}
