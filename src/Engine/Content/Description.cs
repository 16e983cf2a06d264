/*
 * Gathers what a line says into flat lists, going through the styles it names first, so that their
 * settings and child lines stand before its own. Child lines are sorted by their first word;
 * nothing is built from them here, and a style that is not found goes to the caller's errors.
 */
namespace Engine;

/// <summary>What a line says about its object, together with the styles that it names: its own words come last and win.</summary>
internal sealed class Description
{
    public static Description Of(ContentLine line, Styles styles, List<string> errors)
    {
        var description = new Description();
        description.Add(line, styles, errors, 0);
        return description;
    }

    public List<ContentLine.Setting> Settings { get; } = [];

    public List<ContentLine> Components { get; } = [];

    public List<ContentLine> Children { get; } = [];

    public List<ContentLine> Clips { get; } = [];

    /// <summary>
    /// Ends the walk when styles name each other in a circle: the ninth in a chain is reported as
    /// missing.
    /// </summary>
    private const int deepest = 8;

    private void Add(ContentLine line, Styles styles, List<string> errors, int depth)
    {
        foreach (var setting in line.Settings)
        {
            if (setting.Name != "style")
                continue;
            foreach (string name in Values.List(setting.Value))
                if (depth < deepest && styles.Find(name) is { } style)
                    Add(style, styles, errors, depth + 1);
                else
                    errors.Add(setting.Line.Error($"there is no style '{name}'"));
        }
        Settings.AddRange(line.Settings.Where(setting => setting.Name != "style"));
        foreach (var child in line.Children)
            (
                child.First switch
                {
                    "+" => Components,
                    "clip" => Clips,
                    _ => Children,
                }
            ).Add(child);
    }
}
