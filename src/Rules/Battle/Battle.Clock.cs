namespace BattleServer;

public sealed partial class Battle
{
    /// <summary>A longer gap between two steps counts as this many milliseconds: a host that stalls doesn't make the battle jump ahead.</summary>
    const int LONGEST_STEP = 500;

    /// <summary>Battle time since the last step; at double speed half as much again as real time.</summary>
    public int build_delta_time()
    {
        if (previous_now == 0)
            return 0;
        var elapsed = Math.Clamp(instance.now - previous_now, 0, LONGEST_STEP);
        return Mathf.RoundToInt(elapsed * speed.scale);
    }
}
