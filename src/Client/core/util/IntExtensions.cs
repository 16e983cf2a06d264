/*
 * Hands the number to Utils, whose "#,0" format follows the current culture.
 */
using Orvane.Util;

namespace Orvane.Extensions;

public static class IntExtensions
{
    /// <summary>"1,234,567".</summary>
    public static string NumberWithDelimiter(this int number) => Utils.ConvertIntegerToCommaString(number);
}
