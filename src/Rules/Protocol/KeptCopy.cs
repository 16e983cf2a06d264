using System.Globalization;

namespace Rules.Protocol;

/// <summary>
/// An older copy of the player's file, told to the game when the server fails over the file itself: whether it takes the file's place is the
/// player's to say.
/// </summary>
public static class KeptCopy
{
    /// <summary>The line to which the server answers with the copy, if whoever played last can't log in and there is one.</summary>
    public const string Question = "which copy can help";

    /// <summary>The server's argument that puts the copy in the file's place.</summary>
    public const string Argument = "--copy";

    /// <param name="madeAt">Null when there is none.</param>
    public static string Write(DateTime? madeAt) => word + madeAt?.ToString("O", CultureInfo.InvariantCulture);

    /// <returns>When the copy was made, in the time of this machine; null when the line tells of none.</returns>
    public static DateTime? Read(string? line) =>
        line?.StartsWith(word, StringComparison.Ordinal) == true
        && DateTime.TryParse(line.AsSpan(word.Length), CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var madeAt)
            ? madeAt
            : null;

    private const string word = "copy ";
}
