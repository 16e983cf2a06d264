namespace Benchmarks;

/// <summary>From home over the map into a battle and back. <c>./bench ways 3</c> for three rounds.</summary>
public sealed class WaysBenchmark : PlayedRounds
{
    public override string Name => "ways";

    protected override string Prefix => "way";

    protected override void PlayRound() => Fight();
}
