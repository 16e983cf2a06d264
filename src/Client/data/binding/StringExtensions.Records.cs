using Orvane.VO;

namespace Orvane.Extensions;

public static partial class StringExtensions
{
    /// <summary>A record with what the JSON text says.</summary>
    public static T From<T>(this string json)
        where T : class, new() => RecordBinder.Read<T>(json);
}
