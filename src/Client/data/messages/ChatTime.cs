using System.Globalization;
using Orvane.Core;

namespace Orvane.VO;

/// <summary>The times of chat messages, which come as "2024/05/06 07:08".</summary>
internal static class ChatTime
{
    private const string pattern = "yyyy/MM/dd HH:mm";

    /// <summary>A message without a time has only just been written.</summary>
    public static DateTime Parse(string? text) => text is null ? App.Now : DateTime.ParseExact(text, pattern, CultureInfo.InvariantCulture);

    /// <summary>The hour and the minute alone.</summary>
    public static string Clock(string? text) => text?.Split(' ')[^1] ?? "";
}
