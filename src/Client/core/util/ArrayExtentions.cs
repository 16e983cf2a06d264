namespace Orvane.Extensions;

/// <summary>What lists can do, for anything that can be walked through.</summary>
public static class ArrayExtentions
{
    public static void ForEach<T>(this IEnumerable<T> elements, Action<T> action)
    {
        foreach (var element in elements)
            action(element);
    }

    public static T? Find<T>(this IEnumerable<T> elements, Func<T, bool> compare) => elements.FirstOrDefault(compare);

    /// <summary>−1 when there is none.</summary>
    public static int FindIndex<T>(this IEnumerable<T> elements, Func<T, bool> compare)
    {
        int index = 0;
        foreach (var element in elements)
            if (compare(element))
                return index;
            else
                index++;
        return -1;
    }

    /// <summary>Where the very same object stands; −1 when it is not among them.</summary>
    public static int IndexOf<T>(this IEnumerable<T> elements, T target)
        where T : class => elements.FindIndex(element => ReferenceEquals(element, target));
}
