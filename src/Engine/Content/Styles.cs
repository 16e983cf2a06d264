namespace Engine;

/// <summary>Named colours and looks. A panel, a button or a title is described here once, for all screens.</summary>
public sealed class Styles
{
    public Styles(AssetFolders folders)
    {
        if (folders.Find("styles", ".txt") is { } file)
            Add(TemplateReader.ReadFile(file));
    }

    internal Colour? Colour(string text)
    {
        // "ink*0.5" is a named colour with half its opacity.
        string[] parts = text.Split('*');
        if (!colours.TryGetValue(parts[0], out var colour) && !Engine.Colour.TryParse(parts[0], out colour))
            return null;
        return parts.Length == 2 && Values.Numbers(parts[1]) is [var opacity] ? colour.WithOpacity(colour.A * opacity) : colour;
    }

    internal ContentLine? Find(string style) => styles.GetValueOrDefault(style);

    internal void Add(IEnumerable<ContentLine> lines)
    {
        foreach (var line in lines)
        {
            if (line is { First: "colour", Words: [_, var colourName, var value] } && Engine.Colour.TryParse(value.Text, out var colour))
                colours[colourName.Text] = colour;
            else if (line is { First: "style", Words: [_, var styleName] })
                styles[styleName.Text] = line;
            else
                throw new ContentException(line.Error("expected 'colour NAME RRGGBB' or 'style NAME'"));
        }
    }

    private readonly Dictionary<string, Colour> colours = [];
    private readonly Dictionary<string, ContentLine> styles = [];
}
