using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>How fast battle time runs against real time.</summary>
public sealed class BattleSpeed(bool is_speed2x = false)
{
    public bool is_speed2x { get; private set; } = is_speed2x;

    public float scale => is_speed2x ? 1.5f : 1;

    /// <summary>The speed that a player's command asks for; none when it names none.</summary>
    public static BattleSpeed? parse(JObject command) => command.read("speed2x", out bool is_speed2x) ? new(is_speed2x) : null;

    public void speed2x() => is_speed2x = true;

    public void normal() => is_speed2x = false;
}
