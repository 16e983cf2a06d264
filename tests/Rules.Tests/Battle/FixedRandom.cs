namespace BattleServer.Tests;

/// <summary>Draws the given fractions in turn, again and again: 0 wins every lottery that can be won, 0.99 loses all but the sure ones.</summary>
public sealed class FixedRandom(params float[] fractions) : Random(0)
{
    int drawn;

    protected override int next() => (int)(fractions[drawn++ % fractions.Length] * (double)int.MaxValue);
}
