using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Orvane.Core;

/// <summary>Reads JSON as it is written: a text that looks like a time stays a text.</summary>
public static class JsonText
{
    /// <exception cref="JsonException">This is no JSON.</exception>
    public static JToken Read(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        return JToken.ReadFrom(reader);
    }

    public static JToken Read(byte[] utf8) => Read(Encoding.UTF8.GetString(utf8));
}
