namespace Engine;

/// <summary>One line of a content file with the lines that are indented below it.</summary>
internal sealed class ContentLine
{
    public required string File { get; init; }

    public required int Number { get; init; }

    /// <summary>Spaces before the first sign: what stands further right belongs below it.</summary>
    public required int Indent { get; init; }

    /// <summary>The words before the first setting, texts without their quotes.</summary>
    public List<Word> Words { get; } = [];

    public List<Setting> Settings { get; } = [];

    public List<ContentLine> Children { get; } = [];

    public string First => Words.Count > 0 ? Words[0].Text : "";

    public string Error(string message) => $"{Path.GetFileName(File)}({Number}): {message}";

    internal sealed record Word(string Text, bool IsQuoted);

    /// <param name="Line">Where it was written: a style's setting is reported at the style.</param>
    internal sealed record Setting(string Name, string Value, ContentLine Line);
}
