namespace Orvane.Battle.Unit;

/// <summary>Waits for something, but not for ever: a battle must go on.</summary>
internal sealed class Patience(double seconds, Clock clock)
{
    public Func<bool> Until(Func<bool> condition) => () => condition() || clock.Game > end;

    private readonly double end = clock.Game + seconds;
}
