using Orvane.Core;

namespace Orvane.Extensions;

public static class ListExtensions
{
    /// <summary>Any element of a list that has some.</summary>
    public static T Random<T>(this IReadOnlyList<T> list) => list[App.Chance.Next(list.Count)];

    /// <summary>The zeros alone.</summary>
    public static List<int> Compact(this IReadOnlyList<int> list) => [.. list.Where(static number => number == 0)];
}
