namespace Orvane.VO;

/// <summary>A value of the wrong kind for its field. Its message names the way to it, as in <c>quest_masters[3].exp</c>.</summary>
public sealed class RecordFormatException(string problem, string path = "") : FormatException($"{path}: {problem}")
{
    public string Problem { get; } = problem;
    public string Path { get; } = path;

    /// <summary>The same problem with the path of the record that holds this one put before it.</summary>
    public RecordFormatException Under(string outer) => new(Problem, Path is "" or ['[', ..] ? outer + Path : $"{outer}.{Path}");
}
