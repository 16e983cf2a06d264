using System.Numerics;

namespace LocalServer.Storage;

/// <summary>
/// Reads and writes times as all texts have them (<see cref="Rules.Formulas.RelativeTime.Format"/>). A request does so hundreds of times, and
/// the ways for any format take ten times as long.
/// </summary>
internal static class TimeText
{
    public const int Length = 19;

    /// <summary>Where the numbers end that follow each other, and by what.</summary>
    private const string Pattern = "0000/00/00 00:00:00";

    /// <summary>False for whatever is no time in this format; it may be one in another.</summary>
    public static bool TryRead<TLetter>(ReadOnlySpan<TLetter> text, out DateTime time)
        where TLetter : unmanaged, IBinaryInteger<TLetter>
    {
        time = default;
        if (text.Length != Length)
            return false;
        Span<int> numbers = stackalloc int[6];
        numbers.Clear();
        var place = 0;
        for (var letter = 0; letter < Length; letter++)
        {
            var found = int.CreateTruncating(text[letter]);
            if (Pattern[letter] != '0')
            {
                if (found != Pattern[letter])
                    return false;
                place++;
            }
            else if (found is >= '0' and <= '9')
                numbers[place] = numbers[place] * 10 + found - '0';
            else
                return false;
        }
        if (numbers is not [>= 1, >= 1 and <= 12, >= 1, < 24, < 60, < 60] || numbers[2] > DateTime.DaysInMonth(numbers[0], numbers[1]))
            return false;
        time = new DateTime(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], numbers[5]);
        return true;
    }

    /// <param name="text">Has room for <see cref="Length"/> letters.</param>
    public static void Write<TLetter>(Span<TLetter> text, DateTime time)
        where TLetter : unmanaged, IBinaryInteger<TLetter>
    {
        ReadOnlySpan<int> numbers = [time.Year, time.Month, time.Day, time.Hour, time.Minute, time.Second];
        var place = numbers.Length - 1;
        var rest = numbers[place];
        for (var letter = Length - 1; letter >= 0; letter--)
        {
            if (Pattern[letter] != '0')
            {
                text[letter] = TLetter.CreateTruncating(Pattern[letter]);
                rest = numbers[--place];
                continue;
            }
            text[letter] = TLetter.CreateTruncating('0' + rest % 10);
            rest /= 10;
        }
    }
}
