namespace BattleServer;

/// <summary>How fast battle time runs against real time.</summary>
public readonly record struct BattleSpeed(bool is_speed2x)
{
    public float scale => is_speed2x ? 1.5f : 1;
}
