/*
 * Splits each line into words and name=value settings, then hangs it below the nearest earlier
 * line with a smaller indent. Read keeps the chain of open lines on a stack, ReadLine takes one
 * line apart, and ReadWord and ReadQuoted move a shared position through its text. Slips go into
 * the caller's error list, and the line is kept with what could be read.
 */
using System.Text;

namespace Engine;

/// <summary>
/// Reads content files into lines: one line, one object; indentation is the tree. It goes on after an error, so that a slip costs only its
/// own line.
/// </summary>
internal static class TemplateReader
{
    /// <summary>
    /// Only slips in the text go into the list; a file that can't be opened throws.
    /// </summary>
    public static List<ContentLine> ReadFile(string file, List<string> errors) => Read(file, System.IO.File.ReadAllText(file), errors);

    public static List<ContentLine> Read(string file, string text, List<string> errors)
    {
        var top = new List<ContentLine>();
        // The last line read and its ancestors, with indents that grow strictly towards the top of
        // the stack.
        var open = new Stack<ContentLine>();
        int number = 0;
        foreach (var raw in text.AsSpan().EnumerateLines())
        {
            // Counted before blank lines and comments are skipped, so that errors name the line as
            // an editor shows it.
            number++;
            var content = raw.Trim();
            if (content.IsEmpty || content[0] == '#')
                continue;
            int indent = raw.Length - raw.TrimStart().Length;
            var line = ReadLine(file, number, indent, content, errors);
            if (raw[..indent].Contains('\t'))
                errors.Add(line.Error("indent with spaces: a tab counts as one"));
            // After indents 0, 4 and 8, a line at 4 closes the 8 and the earlier 4 and becomes a
            // child of the line at 0. With nothing left open it is an outermost line.
            while (open.TryPeek(out var above) && above.Indent >= indent)
                open.Pop();
            (open.TryPeek(out var parent) ? parent.Children : top).Add(line);
            open.Push(line);
        }
        return top;
    }

    private static ContentLine ReadLine(string file, int number, int indent, ReadOnlySpan<char> text, List<string> errors)
    {
        var line = new ContentLine
        {
            File = file,
            Number = number,
            Indent = indent,
        };
        int at = 0;
        while (at < text.Length)
        {
            if (text[at] == ' ')
            {
                at++;
                continue;
            }
            bool quoted = text[at] == '"';
            string word = ReadWord(line, text, ref at, errors);
            // A word in quotes is never the name of a setting, even with an equals sign behind it.
            if (!quoted && at < text.Length && text[at] == '=')
            {
                at++;
                // The value must follow at once: "name= x" gives an empty value and a separate
                // word x.
                line.Settings.Add(new(word, at < text.Length ? ReadWord(line, text, ref at, errors, isValue: true) : "", line));
            }
            else
            {
                line.Words.Add(new(word, quoted));
            }
        }
        return line;
    }

    /// <summary>Up to the next space or equals sign; texts in quotes and lists in brackets may hold both.</summary>
    private static string ReadWord(ContentLine line, ReadOnlySpan<char> text, ref int at, List<string> errors, bool isValue = false)
    {
        if (text[at] == '"')
            return ReadQuoted(line, text, ref at, errors);
        int start = at;
        // Inside brackets spaces and equals signs don't end the word, so "[a, b]" stays whole. A
        // value may hold equals signs anyway: "a=b=c" sets a to "b=c".
        int depth = 0;
        for (; at < text.Length; at++)
        {
            char sign = text[at];
            if (sign is '[' or '(')
                depth++;
            else if (sign is ']' or ')')
                depth--;
            else if (depth == 0 && (sign == ' ' || (sign == '=' && !isValue)))
                break;
        }
        return text[start..at].ToString();
    }

    private static string ReadQuoted(ContentLine line, ReadOnlySpan<char> text, ref int at, List<string> errors)
    {
        var word = new StringBuilder();
        for (at++; at < text.Length && text[at] != '"'; at++)
        {
            // A backslash keeps the next sign from ending the text; with n it makes a line break.
            // As the last sign of the line it stands for itself.
            if (text[at] != '\\' || at + 1 == text.Length)
            {
                word.Append(text[at]);
                continue;
            }
            at++;
            word.Append(text[at] == 'n' ? '\n' : text[at]);
        }
        if (at == text.Length)
            errors.Add(line.Error("a text has no closing quote"));
        // Steps over the closing quote. Without one the position ends past the text, so callers
        // must compare it with less-than.
        at++;
        return word.ToString();
    }
}
