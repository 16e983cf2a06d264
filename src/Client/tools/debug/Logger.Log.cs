using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvane.Util;

namespace Orvane.LocalDebug;

public sealed partial class Logger
{
    /// <summary>One message, numbered as it comes; what is shown of it is found out when it is shown.</summary>
    public sealed class Log(string rawCondition, string stackTrace, LogKind type)
    {
        public uint index { get; } = ++count;

        public string rawCondition { get; } = rawCondition;

        public string stackTrace { get; } = stackTrace;

        public LogKind type { get; } = type;

        public string colorName =>
            type switch
            {
                LogKind.Error or LogKind.Exception => "red",
                LogKind.Warning => "yellow",
                _ => "",
            };

        /// <summary>JSON is broken into lines.</summary>
        public string jsonCondition => IsJson(rawCondition) ? JsonHelper.FormatJson(rawCondition) : rawCondition;

        public string decoratedCondition =>
            $"{index} : " + (colorName.Length > 0 ? $"<color={colorName}>{jsonCondition}</color>" : jsonCondition);

        /// <summary>All messages of the process, also those that nobody has read.</summary>
        private static uint count;

        private static bool IsJson(string text)
        {
            // Hardly any message is: the reader would throw at each of them.
            if (text.AsSpan().TrimStart() is not ['{' or '[', ..])
                return false;
            try
            {
                JToken.Parse(text);
                return true;
            }
            catch (JsonException)
            {
                return false;
            }
        }
    }
}
