namespace LocalServer.Requests;

/// <summary>Answers a request: with what the client reads, or with nothing when it reads nothing.</summary>
public delegate object? Answer(Call call);

/// <summary>Who may send a request.</summary>
public enum Access
{
    Anyone,

    /// <summary>A device that has logged in, whether it has a player yet or not.</summary>
    Device,
    Player,
}

/// <summary>What takes so long that everybody would wait if the database did it. The answer finds it in <see cref="Call.Prepared"/>.</summary>
public delegate Task<object> Preparation(World world, Parameters values);

/// <param name="Name">Its method and its path, as <see cref="Routes.Names"/> has them.</param>
/// <param name="Keeps">Its answer is kept, since it must not be carried out twice.</param>
public sealed record Route(string Name, Answer Answer, Access Access, bool Keeps, Preparation? Before = null);

/// <summary>All that can be asked. A path is written without <c>/api/</c> and <c>.json</c>; <c>{}</c> stands for a code or a number.</summary>
public sealed class Routes
{
    private const string Any = "{}";
    private readonly Dictionary<string, Route> routes = [];
    private int mostParts;

    /// <summary>Each by its method and its path.</summary>
    public IEnumerable<string> Names => routes.Keys;

    /// <summary>A look at something: it changes nothing.</summary>
    public void Read(string path, Answer answer, Access access = Access.Player) =>
        Add(path, new Route($"GET {path}", answer, access, Keeps: false));

    /// <summary>What clients ask for like a look, although it changes something.</summary>
    public void Get(string path, Answer answer, Access access = Access.Player) =>
        Add(path, new Route($"GET {path}", answer, access, Keeps: true));

    public void Post(string path, Answer answer, Access access = Access.Player, Preparation? before = null) =>
        Add(path, new Route($"POST {path}", answer, access, Keeps: true, before));

    /// <param name="values">What stands in the path's open places.</param>
    public Route? Find(string method, string path, out string[] values)
    {
        values = [];
        if (routes.TryGetValue($"{method} {path}", out var exact))
            return exact;
        var parts = path.Split('/');
        if (parts.Length > mostParts)
            return null;
        // Few paths have more than one open place, and none more than two.
        for (var first = parts.Length - 1; first > 0; first--)
        for (var second = first; second > 0; second--)
        {
            var pattern = string.Join('/', parts.Select((part, place) => place == first || place == second ? Any : part));
            if (!routes.TryGetValue($"{method} {pattern}", out var found))
                continue;
            values = first == second ? [parts[first]] : [parts[second], parts[first]];
            return found;
        }
        return null;
    }

    private void Add(string path, Route route)
    {
        routes.Add(route.Name, route);
        mostParts = Math.Max(mostParts, path.Split('/').Length);
    }
}
