using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;

namespace Orvane.Extensions;

public static partial class StringExtensions
{
    /// <summary>Between an ASCII character and its full-width form.</summary>
    public const int FULL_WIDTH_OFFSET = 0xFEE0;

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text);

    public static string RemoveEndString(this string text, int num) => text[..^num];

    /// <summary>Cut to so many characters, with ".." in place of the rest.</summary>
    public static string ToMinistry(this string text, int charNum) => text.Length > charNum ? text[..charNum] + ".." : text;

    public static string? ToFullWidth(this string text) => Shifted(text, FULL_WIDTH_OFFSET);

    public static string? ToHalfWidth(this string text) => Shifted(text, -FULL_WIDTH_OFFSET);

    public static string Formats(this string text, params object?[] values) => string.Format(CultureInfo.InvariantCulture, text, values);

    public static int ToInt(this string text) => int.Parse(text, CultureInfo.InvariantCulture);

    public static double ToDouble(this string text) => double.Parse(text, CultureInfo.InvariantCulture);

    public static List<string> ToList(this string text) => [text];

    public static string[] ToArray(this string text) => [text];

    /// <summary>The first part that fits the pattern; empty when none does.</summary>
    public static string Match(this string text, string pattern) => Regex.Match(text, pattern).Value;

    public static bool IsMatch(this string text, string pattern) => Regex.IsMatch(text, pattern);

    /// <summary>"unit_list" becomes "UnitList"; no text stays none.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? SnakeToUpperCamel(this string? text) =>
        text is null
            ? null
            : string.Concat(
                text.Split('_', StringSplitOptions.RemoveEmptyEntries).Select(static part => char.ToUpperInvariant(part[0]) + part[1..])
            );

    /// <summary>"unit_list" becomes "unitList"; no text stays none.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? SnakeToLowerCamel(this string? text) =>
        text.SnakeToUpperCamel() is { Length: > 0 } camel ? char.ToLowerInvariant(camel[0]) + camel[1..]
        : text is null ? null
        : "";

    /// <summary>
    /// Without emoji and other signs that take two places. One that is made of several goes whole; a letter that only stands before such a sign, as one
    /// that names its variant, stays.
    /// </summary>
    public static string WithoutEmoji(this string text)
    {
        if (!text.Any(static sign => char.IsSurrogate(sign) || sign == joiner))
            return text;
        var plain = new StringBuilder();
        var letters = StringInfo.GetTextElementEnumerator(text);
        while (letters.MoveNext())
            if (letters.GetTextElement() is var letter && !char.IsSurrogate(letter[0]))
                plain.Append(string.Concat(letter.Where(static sign => !char.IsSurrogate(sign) && sign != joiner)));
        return plain.ToString();
    }

    public static string ToStr(this Vector2 vector) => $"x:{vector.X:G7} y:{vector.Y:G7}";

    public static string ToStr(this Vector3 vector) => $"x:{vector.X:G7} y:{vector.Y:G7} z:{vector.Z:G7}";

    // Tags that labels obey.

    /// <summary>What somebody has typed, for a text with tags: it may look like one, and is none.</summary>
    public static string Untagged(this string text) => text.Replace("<", $"<{noTag}");

    public static string Coloring(this string text, string color) => $"<color={color}>{text}</color>";

    public static string Green(this string text) => text.Coloring("green");

    public static string Resize(this string text, int size) => $"<size={size}>{text}</size>";

    public static string Bold(this string text) => $"<b>{text}</b>";

    public static string Italic(this string text) => $"<i>{text}</i>";

    /// <summary>Makes one picture of two; nobody sees it.</summary>
    private const char joiner = '\u200D';

    /// <summary>Takes no room.</summary>
    private const char noTag = '\u200B';

    private static string? Shifted(string text, int offset) =>
        text.Length == 0 ? null : string.Create(text.Length, (text, offset), static (signs, from) =>
            {
                for (int i = 0; i < signs.Length; i++)
                    signs[i] = (char)(from.text[i] + from.offset);
            });
}
