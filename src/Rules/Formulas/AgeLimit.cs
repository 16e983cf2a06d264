namespace Rules.Formulas;

/// <summary>How much somebody may spend in a month at his age. Only the year and the month of his birth are known.</summary>
public static class AgeLimit
{
    public const int Adult = 0;
    public const int UnderSixteen = 1;
    public const int UnderTwenty = 2;

    public static int TypeOf(int birthYear, int birthMonth, DateTime now)
    {
        var years = now.Year - birthYear;
        var hadBirthday = now.Month > birthMonth;
        if (years > 20 || (years == 20 && hadBirthday))
            return Adult;
        return years < 16 || (years == 16 && !hadBirthday) ? UnderSixteen : UnderTwenty;
    }

    /// <param name="spent">What he has paid since the month began.</param>
    public static bool Allows(int type, long price, long spent) =>
        type switch
        {
            Adult => true,
            UnderSixteen => price + spent <= 5000,
            UnderTwenty => price + spent <= 30000,
            _ => false,
        };
}
