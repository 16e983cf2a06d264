using LocalServer.Masters;

namespace LocalServer.Items;

/// <summary>How each kind of thing is kept.</summary>
public sealed class Holdings
{
    private static readonly Bag Bag = new();
    private static readonly Holdings All = new();
    private readonly Dictionary<ItemKind, Holding> holdings = [];

    private Holdings()
    {
        foreach (var subject in Subject.All)
            subject.Add(this);
    }

    /// <summary>How a thing is kept, by its row.</summary>
    public static Holding Of(Row row) => All.holdings.GetValueOrDefault((ItemKind)row.Number("kind"), Bag);

    public void Add(ItemKind kind, Holding holding) => holdings.Add(kind, holding);
}
