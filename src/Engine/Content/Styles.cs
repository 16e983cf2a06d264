namespace Engine;

/// <summary>Named colours, sizes of letters and looks. A panel, a button or a title is described here once, for all screens.</summary>
public sealed class Styles(AssetFolders folders)
{
    /// <summary>What was wrong in the files, one line each. The rest holds all the same.</summary>
    public IReadOnlyList<string> Errors
    {
        get
        {
            ReadOnce();
            return errors;
        }
    }

    /// <summary>Styles of buttons that look the same whether they can be pressed or not, one line each: nothing that hinders the game.</summary>
    public IReadOnlyList<string> AlwaysBright
    {
        get
        {
            ReadOnce();
            return alwaysBright;
        }
    }

    /// <summary>Reads the files before the first style is asked for: for another thread, while the program starts.</summary>
    public void Prepare() => ReadOnce();

    internal Colour? Colour(string text)
    {
        ReadOnce();
        // "ink*0.5" is a named colour with half its opacity.
        string[] parts = text.Split('*');
        Colour colour;
        if (colours.TryGetValue(parts[0], out var named))
            colour = named.Colour;
        else if (!Engine.Colour.TryParse(parts[0], out colour))
            return null;
        return parts.Length == 2 && Values.Numbers(parts[1]) is [var opacity] ? colour.WithOpacity(colour.A * opacity) : colour;
    }

    /// <summary>All that have a name.</summary>
    public IReadOnlyCollection<float> LetterSizes
    {
        get
        {
            ReadOnce();
            return letters.Values;
        }
    }

    /// <summary>The size of letters with that name.</summary>
    internal float? Letters(string name)
    {
        ReadOnce();
        return letters.TryGetValue(name, out float size) ? size : null;
    }

    internal ContentLine? Find(string style)
    {
        ReadOnce();
        return styles.GetValueOrDefault(style);
    }

    /// <summary>Whether a style shows this picture. Then it belongs to the house: any screen may need it from one moment to the next.</summary>
    internal bool Shows(string picture)
    {
        ReadOnce();
        return pictures.Contains(picture);
    }

    private readonly Lock reading = new();
    private volatile bool isRead;

    /// <summary>Templates are looked through on other threads too.</summary>
    private void ReadOnce()
    {
        if (isRead)
            return;
        lock (reading)
        {
            if (!isRead)
                foreach (string file in Files())
                    Add(file);
            isRead = true;
        }
    }

    /// <summary>What all screens share, then a file for each family of controls.</summary>
    private IEnumerable<string> Files()
    {
        if (folders.Find("styles", ".txt") is { } shared)
            yield return shared;
        foreach (string family in folders.FindAll("styles", ".txt"))
            yield return family;
    }

    private void Add(string file)
    {
        var slips = new List<string>();
        foreach (var line in TemplateReader.ReadFile(file, slips))
            Add(line);
        slips.ForEach(Report);
    }

    private void Add(ContentLine line)
    {
        if (line is { First: "colour", Words: [_, var colourName, var value] } && Engine.Colour.TryParse(value.Text, out var colour))
            colours[colourName.Text] = new(colour);
        else if (line is { First: "letters", Words: [_, var sizeName, var points] } && Values.Numbers(points.Text) is [var size])
            letters[sizeName.Text] = size;
        else if (line is { First: "style", Words: [_, var styleName] })
        {
            styles[styleName.Text] = line;
            if (Says(line, "down", "sink") && !Says(line, "off", "wordOff", "opacityOff"))
                alwaysBright.Add(line.Error($"a button of the style '{styleName.Text}' looks the same when it can't be pressed"));
            pictures.UnionWith(line.Settings.Where(static setting => setting.Name == "picture").Select(static setting => setting.Value));
        }
        else
            Report(line.Error("expected 'colour NAME RRGGBB', 'letters NAME SIZE' or 'style NAME'"));
    }

    private static bool Says(ContentLine line, params ReadOnlySpan<string> names)
    {
        foreach (var setting in line.Settings)
            if (names.Contains(setting.Name))
                return true;
        return false;
    }

    private void Report(string error)
    {
        errors.Add(error);
        Log.Error(error);
    }

    private readonly List<string> errors = [];
    private readonly List<string> alwaysBright = [];
    private readonly Dictionary<string, NamedColour> colours = [];
    private readonly Dictionary<string, float> letters = [];
    private readonly Dictionary<string, ContentLine> styles = [];

    private readonly HashSet<string> pictures = new(StringComparer.OrdinalIgnoreCase);

    private sealed record NamedColour(Colour Colour);
}
