using System.Globalization;
using Orvane.Core;

namespace Orvane.Util;

public static partial class Utils
{
    /// <summary>Between the two, both included, in either order.</summary>
    public static int RandomInt(int nInt1, int nInt2) =>
        (int)App.Chance.NextInt64(Math.Min(nInt1, nInt2), (long)Math.Max(nInt1, nInt2) + 1);

    /// <summary>Draws one key by its weight; -1 when there is nothing to draw.</summary>
    public static int RandomPick(IReadOnlyDictionary<string, int> dict)
    {
        int left = App.Chance.Next(Math.Max(0, dict.Values.Sum()));
        foreach (var (key, weight) in dict)
            if ((left -= weight) < 0)
                return int.Parse(key, CultureInfo.InvariantCulture);
        return -1;
    }

    /// <summary>The elements in a new order each time they are walked through.</summary>
    public static IEnumerable<T> Shuffle<T>(IEnumerable<T> source)
    {
        var left = source.ToArray();
        for (int i = 0; i < left.Length; i++)
        {
            int drawn = App.Chance.Next(i, left.Length);
            yield return left[drawn];
            left[drawn] = left[i];
        }
    }
}
