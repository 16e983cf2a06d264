namespace LocalServer.Masters;

/// <summary>
/// Where the rows of a list keep their fields. They share one such table: requests look up thousands of fields, and tables of their own would
/// have to be fetched from memory each time.
/// </summary>
internal sealed class RowFields
{
    private readonly Dictionary<string, int> places = [];
    private readonly List<string> names = [];

    /// <summary>The fields of rows within the rows.</summary>
    private readonly Dictionary<string, RowFields> parts = [];

    /// <summary>The place of a field; none has that of one that no row knows.</summary>
    public int Find(string name) => places.GetValueOrDefault(name, int.MaxValue);

    public string NameOf(int place) => names[place];

    /// <summary>The place of a field that a row has, while the list is read.</summary>
    public int Add(string name)
    {
        if (places.TryGetValue(name, out var known))
            return known;
        names.Add(name);
        return places[name] = names.Count - 1;
    }

    public RowFields PartsOf(string name) => parts.TryGetValue(name, out var known) ? known : parts[name] = new RowFields();
}
