/*
 * Read picks a parser by the wanted type and gives null for a text that doesn't fit, which leaves
 * the report to the caller, who knows the line. Numbers splits the texts of vectors and areas, and
 * List cuts a list into entries that the caller reads one by one. Numbers are parsed in the
 * invariant culture.
 */
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>Turns the texts of content files into values.</summary>
internal static class Values
{
    /// <summary>Null when the text does not fit the type; references to objects and assets are the builder's affair.</summary>
    public static object? Read(string text, Type type, Styles styles)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
            return text;
        if (type == typeof(bool))
            return text switch
            {
                "yes" or "true" or "1" => true,
                "no" or "false" or "0" => false,
                _ => null,
            };
        if (type.IsEnum)
            return Enum.TryParse(type, text.Replace("-", "").Replace('+', ','), ignoreCase: true, out object? named) ? named : null;
        if (type == typeof(Colour))
            return styles.Colour(text);
        if (type == typeof(Vector2))
            return Numbers(text) switch
            {
                [var both] => new Vector2(both),
                [var x, var y] => new Vector2(x, y),
                _ => null,
            };
        // The order is left, right, top, bottom: "4,2" becomes 4, 4, 2, 2. Three numbers don't
        // fit.
        if (type == typeof(Vector4))
            return Numbers(text) switch
            {
                [var all] => new Vector4(all),
                [var across, var down] => new Vector4(across, across, down, down),
                [var left, var right, var top, var bottom] => new Vector4(left, right, top, bottom),
                _ => null,
            };
        if (type == typeof(Area))
            return Numbers(text) is [var start, var bottom, var width, var height] ? new Area(start, bottom, width, height) : null;
        // A fraction, a space or a number too large for an int gives null.
        if (type == typeof(int))
            return int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int whole) ? whole : null;
        if (type == typeof(float) || type == typeof(double))
        {
            // A number comes first; only another text is looked up in the styles.
            float? value = float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
                ? number
                : styles.Letters(text);
            // The boxed value must have exactly the wanted type, float or double.
            return value is null ? null : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
        }
        return null;
    }

    /// <summary>
    /// One bad part spoils the whole: "1,,2" and an empty text give null. Spaces around a number
    /// are allowed.
    /// </summary>
    public static float[]? Numbers(string text)
    {
        string[] parts = text.Split(',');
        var numbers = new float[parts.Length];
        for (int i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                return null;
        return numbers;
    }

    /// <summary>
    /// "[a, b]" and "a b" both give two entries, and "[]" gives none. An entry can't hold a comma
    /// or a space.
    /// </summary>
    public static string[] List(string text) =>
        text.Trim('[', ']').Split([',', ' '], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}
