namespace BattleServer;

/// <summary>The lottery that turns a ratio into yes or no.</summary>
public sealed class Election(Random random)
{
    /// <summary>True with a chance of about <paramref name="ratio"/> in <paramref name="per"/>.</summary>
    public bool lot(int ratio, int per) => random.Range(0, per) < ratio;
}
