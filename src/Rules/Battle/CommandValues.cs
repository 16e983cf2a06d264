using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>Reads a value of a player's command, which may hold anything: false when the key is missing or the value is of another type.</summary>
static class CommandValues
{
    public static bool read(this JObject command, string key, out int value)
    {
        // Commands built in memory hold the integers as they were given, parsed ones hold them all as 64 bits.
        var number = (command[key] as JValue)?.Value switch
        {
            int small => small,
            long large => large,
            _ => long.MaxValue,
        };
        var found = number is >= int.MinValue and <= int.MaxValue;
        value = found ? (int)number : 0;
        return found;
    }

    public static bool read(this JObject command, string key, out bool value)
    {
        var found = command[key] is JValue { Value: bool };
        value = found && (bool)command[key]!;
        return found;
    }

    public static bool read(this JObject command, string key, out string value)
    {
        var text = (command[key] as JValue)?.Value as string;
        value = text ?? "";
        return text != null;
    }

    /// <summary>For a key that may be missing.</summary>
    public static bool read_or(this JObject command, string key, int absent, out int value)
    {
        if (command.read(key, out value))
            return true;
        value = absent;
        return !command.ContainsKey(key);
    }
}
