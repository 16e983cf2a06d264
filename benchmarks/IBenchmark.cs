namespace Benchmarks;

/// <summary>One thing that can be measured. The program finds every class of this kind by itself.</summary>
public interface IBenchmark
{
    /// <summary>What to type after <c>./bench</c>.</summary>
    string Name { get; }

    /// <summary>True for long runs that a plain <c>./bench</c> leaves out.</summary>
    bool OnlyByName => false;

    IEnumerable<Figure> Measure(string[] arguments);
}

public readonly record struct Figure(string Name, double Value, string Unit);
