namespace LocalServer.Masters;

/// <summary>
/// Where the rows of a list keep their fields. They share one such table: requests look up thousands of fields, and tables of their own would
/// have to be fetched from memory each time.
/// </summary>
internal sealed class RowFields
{
    private readonly Dictionary<string, int> _places = [];
    private readonly List<string> _names = [];

    /// <summary>The fields of rows within the rows.</summary>
    private readonly Dictionary<string, RowFields> _parts = [];

    /// <summary>The place of a field; none has that of one that no row knows.</summary>
    public int Find(string name) => _places.GetValueOrDefault(name, int.MaxValue);

    public string NameOf(int place) => _names[place];

    /// <summary>The place of a field that a row has, while the list is read.</summary>
    public int Add(string name)
    {
        if (_places.TryGetValue(name, out var known))
            return known;
        _names.Add(name);
        return _places[name] = _names.Count - 1;
    }

    public RowFields PartsOf(string name) => _parts.TryGetValue(name, out var known) ? known : _parts[name] = new RowFields();
}
