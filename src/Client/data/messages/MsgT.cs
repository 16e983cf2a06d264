using System.Text.RegularExpressions;
using Orvane.VO;

namespace Orvane.StaticValue;

/// <summary>The game's texts by their labels. A text may hold others: "[label]" stands for the text of that label.</summary>
public static partial class MsgT
{
    /// <summary>The text, with what it refers to put in and its {0}, {1} ... filled; empty when there is none.</summary>
    public static string T(string label, params object[] args)
    {
        if (Find(label) is not { } text)
            return "";
        // What is put in is not looked through again, so texts that name each other come to an end.
        text = Enclosed.Replace(text, reference => Find(reference.Value[1..^1]) ?? reference.Value);
        return args.Length > 0 ? F(text, args) : text;
    }

    public static string F(string format, params object[] args) => string.Format(format, args);

    /// <summary>The first label in brackets, with its brackets; empty when there is none.</summary>
    public static string GetEnclosedString(string text) => Enclosed.Match(text).Value;

    [GeneratedRegex(@"\[.+?\]")]
    private static partial Regex Enclosed { get; }

    private static string? Find(string label) => MasterVO.Instance.MsgDic.GetValueOrDefault(label)?.text;
}
