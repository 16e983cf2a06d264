using System.Collections.Concurrent;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Rules.Formulas;

namespace LocalServer.Masters;

/// <summary>
/// The game's rows as the server knows them: those of <c>content/master</c>, which clients have as well, completed by those of the same
/// code in <c>content/server</c>. A list is read when it is first asked for. Callers must not change the rows.
/// </summary>
/// <param name="now">What the times of the sample rows count from.</param>
public sealed class MasterRows(string contentFolder, DateTime now)
{
    private readonly ConcurrentDictionary<string, Lazy<MasterList>> _lists = [];
    private DayStart? _dayStart;

    /// <summary>The row that bears the settings of the game.</summary>
    public JObject Settings => List("application_config").Rows[0];

    /// <summary>The time of day at which the game's day begins.</summary>
    public DateTime ResetTime => (_dayStart ??= new DayStart(Settings.Time("date_time_string_to_reset_day")!.Value)).Time;

    public IReadOnlyList<JObject> All(string list) => List(list).Rows;

    /// <summary>The row with the code; none when there is no such row.</summary>
    public JObject? Find(string list, string code) => List(list).ByCode.GetValueOrDefault(code);

    public JObject Get(string list, string code) => Find(list, code) ?? throw new KeyNotFoundException($"{list} has no row '{code}'");

    /// <summary>The rows whose field says so, in their order. Long lists are looked through only once for each field.</summary>
    public IEnumerable<JObject> With(string list, string field, string value) => List(list).ByText(field)[value];

    public IEnumerable<JObject> With(string list, string field, int value) => List(list).ByNumber(field)[value];

    /// <summary>The row for one level, of a list that tells how the members of a group grow.</summary>
    public JObject OfLevel(string list, string group, int level) =>
        FindLevel(list, group, level) ?? throw new KeyNotFoundException($"{list} has no level {level} of '{group}'");

    public JObject? FindLevel(string list, string group, int level) => List(list).ByLevel.GetValueOrDefault((group, level));

    private MasterList List(string name) => _lists.GetOrAdd(name, _ => new Lazy<MasterList>(() => Read(name))).Value;

    private MasterList Read(string name)
    {
        var rows = ReadFile("master", name);
        var own = ReadFile("server", name);
        if (rows.Count == 0 && own.Count == 0)
            throw new KeyNotFoundException($"{contentFolder} has no list '{name}'");
        if (rows.Count == 0)
            return new MasterList(own);
        var list = new MasterList(rows);
        foreach (var row in own)
        {
            var code = (string)row["code"]!;
            if (!list.ByCode.TryGetValue(code, out var known))
                throw new KeyNotFoundException($"server/{name}.json completes '{code}', which master/{name}.json does not have");
            Complete(known, row);
        }
        return list;
    }

    /// <summary>Lists of parts, such as the effects of an ability, are completed part by part.</summary>
    private static void Complete(JObject known, JObject row)
    {
        foreach (var (name, value) in row)
        {
            if (value is JArray parts && known[name] is JArray knownParts && knownParts.First is JObject)
                foreach (var (knownPart, part) in knownParts.Zip(parts))
                    ((JObject)knownPart).Merge(part);
            else
                known[name] = value;
        }
    }

    private List<JObject> ReadFile(string folder, string name)
    {
        var file = Path.Combine(contentFolder, folder, name + ".json");
        if (!File.Exists(file))
            return [];
        using var reader = new JsonTextReader(File.OpenText(file)) { DateParseHandling = DateParseHandling.None };
        var content = JToken.ReadFrom(reader);
        foreach (var text in ((JContainer)content).Descendants().OfType<JValue>())
            if (text is { Type: JTokenType.String, Value: string value })
                text.Value = RelativeTime.Resolve(value, now);
        return content is JArray rows ? [.. rows.Cast<JObject>()] : [(JObject)content];
    }

    /// <summary>One object, since several threads may ask for it first.</summary>
    private sealed record DayStart(DateTime Time);

    private sealed class MasterList
    {
        private readonly ConcurrentDictionary<string, ILookup<string, JObject>> _byText = [];
        private readonly ConcurrentDictionary<string, ILookup<int, JObject>> _byNumber = [];

        public MasterList(List<JObject> rows)
        {
            Rows = rows;
            foreach (var row in rows)
            {
                if (row["code"] is { } code)
                    ByCode.TryAdd((string)code!, row);
                if (row["group_code"] is { } group && row["level"] is { } level)
                    ByLevel.TryAdd(((string)group!, (int)level), row);
            }
        }

        public List<JObject> Rows { get; }

        public Dictionary<string, JObject> ByCode { get; } = [];

        public Dictionary<(string Group, int Level), JObject> ByLevel { get; } = [];

        public ILookup<string, JObject> ByText(string field) => _byText.GetOrAdd(field, _ => Rows.ToLookup(row => row.Text(field)));

        public ILookup<int, JObject> ByNumber(string field) => _byNumber.GetOrAdd(field, _ => Rows.ToLookup(row => row.Number(field)));
    }
}
