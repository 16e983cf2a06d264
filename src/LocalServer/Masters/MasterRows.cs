using System.Collections.Concurrent;
using System.Text.Json;

namespace LocalServer.Masters;

/// <summary>
/// The game's rows as the server knows them: those of <c>content/master</c>, which clients have as well, completed by those of the same
/// code in <c>content/server</c>. A list is read when it is first asked for.
/// </summary>
/// <param name="now">What the times of the sample rows count from.</param>
public sealed class MasterRows(string contentFolder, DateTime now)
{
    private readonly ConcurrentDictionary<string, Lazy<MasterList>> lists = [];
    private readonly ConcurrentDictionary<Type, object> made = [];
    private DayStart? dayStart;

    /// <summary>The row that bears the settings of the game.</summary>
    public Row Settings => List("application_config").Rows[0];

    /// <summary>The time of day at which the game's day begins.</summary>
    public DateTime ResetTime => (dayStart ??= new DayStart(Settings.Time("date_time_string_to_reset_day")!.Value)).Time;

    public IReadOnlyList<Row> All(string list) => List(list).Rows;

    /// <summary>The row with the code; none when there is no such row.</summary>
    public Row? Find(string list, string code) => List(list).ByCode.GetValueOrDefault(code);

    public Row Get(string list, string code) => Find(list, code) ?? throw new KeyNotFoundException($"{list} has no row '{code}'");

    /// <summary>The rows whose field says so, in their order. Long lists are looked through only once for each field.</summary>
    public IEnumerable<Row> With(string list, string field, string value) => List(list).ByText(field)[value];

    public IEnumerable<Row> With(string list, string field, int value) => List(list).ByNumber(field)[value];

    /// <summary>The row for one level, of a list that tells how the members of a group grow.</summary>
    public Row OfLevel(string list, string group, int level) =>
        FindLevel(list, group, level) ?? throw new KeyNotFoundException($"{list} has no level {level} of '{group}'");

    public Row? FindLevel(string list, string group, int level) => List(list).ByLevel.GetValueOrDefault((group, level));

    /// <summary>Whether any row bears the code.</summary>
    public bool Knows(string code) =>
        Made(static rows => new AllCodes(rows.Names.SelectMany(name => rows.List(name).ByCode.Keys))).Has(code);

    /// <summary>What somebody makes out of the rows once, for as long as they stand.</summary>
    public T Made<T>(Func<MasterRows, T> make)
        where T : class => (T)made.GetOrAdd(typeof(T), _ => make(this));

    private IEnumerable<string> Names =>
        ((string[])["master", "server"])
            .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(contentFolder, folder), "*.json"))
            .Select(static file => Path.GetFileNameWithoutExtension(file))
            .Distinct();

    private MasterList List(string name) => lists.GetOrAdd(name, _ => new Lazy<MasterList>(() => Read(name))).Value;

    private MasterList Read(string name)
    {
        using var master = Open("master", name);
        using var server = Open("server", name);
        if ((master ?? server)?.RootElement is not { } content)
            throw new KeyNotFoundException($"{contentFolder} has no list '{name}'");
        var own = new Dictionary<string, JsonElement>();
        if (master is not null && server is not null)
            foreach (var row in server.RootElement.EnumerateArray())
                own.Add(CodeOf(row), row);
        var reader = new RowReader(now);
        var rows = content.ValueKind == JsonValueKind.Array ? content.EnumerateArray().ToList() : [content];
        var list = new MasterList(rows.ConvertAll(row => reader.Read(row, own.Remove(CodeOf(row), out var more) ? more : null)));
        return own.Count == 0
            ? list
            : throw new KeyNotFoundException($"server/{name}.json completes '{own.First().Key}', which master/{name}.json does not have");
    }

    private static string CodeOf(JsonElement row) => row.TryGetProperty("code", out var code) ? $"{code}" : "";

    private JsonDocument? Open(string folder, string name)
    {
        var file = Path.Combine(contentFolder, folder, name + ".json");
        return File.Exists(file) ? JsonDocument.Parse(File.ReadAllBytes(file)) : null;
    }

    private sealed class AllCodes(IEnumerable<string> codes)
    {
        private readonly HashSet<string> codes = [.. codes];

        public bool Has(string code) => codes.Contains(code);
    }

    /// <summary>One object, since several threads may ask for it first.</summary>
    private sealed record DayStart(DateTime Time);

    private sealed class MasterList
    {
        private readonly ConcurrentDictionary<string, ILookup<string, Row>> byText = [];
        private readonly ConcurrentDictionary<string, ILookup<int, Row>> byNumber = [];

        public MasterList(List<Row> rows)
        {
            Rows = rows;
            foreach (var row in rows)
            {
                if (row.Has("code"))
                    ByCode.TryAdd(row.Text("code"), row);
                if (row.Has("group_code") && row.Has("level"))
                    ByLevel.TryAdd((row.Text("group_code"), row.Number("level")), row);
            }
        }

        public List<Row> Rows { get; }

        public Dictionary<string, Row> ByCode { get; } = [];

        public Dictionary<(string Group, int Level), Row> ByLevel { get; } = [];

        public ILookup<string, Row> ByText(string field) => byText.GetOrAdd(field, _ => Rows.ToLookup(row => row.Text(field)));

        public ILookup<int, Row> ByNumber(string field) => byNumber.GetOrAdd(field, _ => Rows.ToLookup(row => row.Number(field)));
    }
}
