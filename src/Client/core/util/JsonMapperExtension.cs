/*
 * Builds a JArray from a sequence; null elements become JSON null, because JToken.FromObject
 * throws on null.
 */
using Newtonsoft.Json.Linq;

namespace Orvane.Util;

public static class JsonMapperExtension
{
    public static JArray ToJsonData<T>(this IEnumerable<T> list) =>
        [.. list.Select(static element => element is null ? JValue.CreateNull() : JToken.FromObject(element))];
}
