using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>A command as clients send it; `Instance.listen` takes it.</summary>
public static class PlayerCommand
{
    public static JObject create(string type, int player_id, params ReadOnlySpan<(string key, JToken value)> values)
    {
        var command = new JObject { ["command_type"] = type, ["player_id"] = player_id };
        foreach (var (key, value) in values)
            command[key] = value;
        return command;
    }
}
