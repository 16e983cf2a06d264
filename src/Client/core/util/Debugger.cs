/*
 * Turns values into text and hands it to Utils.Log. Log, Array, Dictionary and Array2D all go
 * through List, which joins the elements into a single message, while Array3D logs a message for
 * each cell and then the total.
 */
namespace Orvane.Util;

/// <summary>Writes whole containers, texts and failures to the developers' log.</summary>
public static class Debugger
{
    /// <summary>
    /// Stands in only for a null separator: an empty one is kept and runs the elements together.
    /// </summary>
    public const string defaultSeparator = "\n";

    public static void QuickLog(object? msg) => Utils.Log(msg ?? "");

    /// <summary>
    /// The separator comes first because params must be last.
    /// </summary>
    public static void Log(string? separator, params string[] strings) => List(strings, separator);

    public static void ExceptionDetails(Exception exception) =>
        Utils.Log(
            $"{exception}\nInnerException: {exception.InnerException}\nMessage: {exception.Message}\nSource: {exception.Source}"
                + $"\nStackTrace: {exception.StackTrace}\nTargetSite: {exception.TargetSite}"
        );

    public static void List<T>(IEnumerable<T> list, string? separator = null) =>
        Utils.Log(string.Join(separator ?? defaultSeparator, list));

    public static void Array<T>(T[] array, string? separator = null) => List(array, separator);

    public static void Dictionary<TKey, TValue>(IReadOnlyDictionary<TKey, TValue> entries, string? separator = null) =>
        List(entries.Select(static entry => $"{entry.Key}, {entry.Value}"), separator);

    /// <summary>A row after the other.</summary>
    public static void Array2D<T>(T[,] array, string? separator = null) =>
        List(
            Enumerable
                .Range(0, array.GetLength(0))
                .Select(row => string.Join(", ", Enumerable.Range(0, array.GetLength(1)).Select(column => array[row, column]))),
            separator
        );

    /// <summary>A line for each cell, numbered from 1, the first index running fastest.</summary>
    public static void Array3D<T>(T[,,] array, string? separator = null)
    {
        int count = 0;
        // In a 2×2×1 array the third message shows [0, 1, 0]. With more than one cell the
        // separator ends each message, the last one too.
        for (int z = 0; z < array.GetLength(2); z++)
        for (int y = 0; y < array.GetLength(1); y++)
        for (int x = 0; x < array.GetLength(0); x++)
            Utils.Log($"{++count}. [{x}, {y}, {z}] ={array[x, y, z]}" + (array.Length > 1 ? separator ?? defaultSeparator : ""));
        // By now the count equals array.Length; an empty array logs just this 0.
        Utils.Log(count);
    }
}
