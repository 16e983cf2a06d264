namespace Rules.Formulas;

/// <summary>The one number by which units are compared. All steps are in single precision: the digits of lists and rankings hang on it.</summary>
public static class UnitPower
{
    private const int MP_COEFFICIENT = 4;
    private const int MIND_COEFFICIENT = 3;
    private const float DEFFESE_COEFFICIENT = 4f;
    private const int AGILITY_COEFFICIENT = 100;
    private const int AGILITY_MAGNIFICATION = 30;
    private const int AGILITY_BASE_RATIO = 6000;
    private const float AGILITY_DIVIDED_RATIO = 4000f;

    // One more would let no time pass between two turns.
    private const int HighestAgility = 299;

    public static int Of(int hp, int mp, int offense, int defense, int mind, int agility)
    {
        var pace = (AGILITY_COEFFICIENT - Math.Min(agility, HighestAgility)) * AGILITY_MAGNIFICATION + AGILITY_BASE_RATIO;
        var attack = offense + mind * MIND_COEFFICIENT;
        var endurance = hp + mp * MP_COEFFICIENT;
        return Rounding.HalfToEven(attack / (pace / AGILITY_DIVIDED_RATIO) + endurance + defense / DEFFESE_COEFFICIENT);
    }

    /// <summary>What a unit is worth to the one that it supports.</summary>
    /// <param name="doubleRatio">Chance of a double attack in tenths of a percent.</param>
    public static int OfSupport(int hp, int mp, int mind, int agility, int physicalOffence, int physicalDefence, int doubleRatio)
    {
        var attack = agility * physicalOffence / 100f * (doubleRatio + 1) / 1000f;
        return Rounding.HalfAway(physicalDefence * 0.5f + (attack + (hp + mp * 5 + mind * 3)));
    }
}
