/*
 * Walks the text once, sign by sign, and copies it into a builder, adding breaks and indents at
 * brackets and commas. A flag for being inside quotes and a depth counter steer the walk. Nothing
 * is parsed, so broken JSON is laid out as well.
 */
using System.Text;

namespace Orvane.Util;

/// <summary>Breaks a JSON text into lines that can be read.</summary>
public static class JsonHelper
{
    public const string INDENT_STRING = "    ";

    /// <summary>Spaces and breaks that the text has already stay.</summary>
    public static string FormatJson(string str)
    {
        var lines = new StringBuilder();
        int depth = 0;
        bool isQuoted = false;
        for (int i = 0; i < str.Length; i++)
        {
            char sign = str[i];
            // Punctuation inside a string is copied untouched, so only a quote that really opens
            // or closes one may flip the flag.
            if (sign == '"' && !IsEscaped(str, i))
                isQuoted = !isQuoted;
            if (isQuoted || sign is not ('{' or '[' or '}' or ']' or ',' or ':'))
            {
                lines.Append(sign);
                continue;
            }
            switch (sign)
            {
                case '{' or '[':
                    lines.Append(sign);
                    Break(++depth);
                    break;
                case '}' or ']':
                    // Repeat throws on a negative count, so a surplus closing bracket stays at
                    // depth 0.
                    Break(depth = Math.Max(0, depth - 1));
                    lines.Append(sign);
                    break;
                case ',':
                    lines.Append(sign);
                    Break(depth);
                    break;
                default:
                    lines.Append(": ");
                    break;
            }
        }
        return lines.ToString();

        void Break(int depth) => lines.Append('\n').AppendJoin("", Enumerable.Repeat(INDENT_STRING, depth));
    }

    /// <summary>An even number of backslashes stands for themselves.</summary>
    private static bool IsEscaped(string text, int place)
    {
        // Before the quote in \\" stand two backslashes, 2 % 2 is 0, and the quote counts.
        int start = place;
        while (start > 0 && text[start - 1] == '\\')
            start--;
        return (place - start) % 2 == 1;
    }
}
