namespace Orvane.Battle.Unit;

/// <summary>
/// Who begins when. The engine moves in steps, and many get their turn in the same one: here they act one after the other, so that the eye
/// knows who strikes whom, and the field is hardly ever still.
/// </summary>
internal sealed class Cues
{
    /// <summary>The seconds until whoever acts now should begin.</summary>
    /// <param name="crowd">How many share the time that a turn takes.</param>
    public double Take(double now, int crowd)
    {
        latest = Math.Clamp(latest + turnSeconds / Math.Max(crowd, 1), now, now + longestWait);
        return latest - now;
    }

    private const double turnSeconds = 4;

    /// <summary>The screen stays close behind the engine, however many act.</summary>
    private const double longestWait = 1.2;

    private double latest = double.MinValue;
}
