namespace Art;

/// <summary>Finds out which pieces never move against each other in any drawing: those become one image.</summary>
internal sealed class PieceGroups
{
    /// <summary>
    /// Pieces of one image, from back to front; it is drawn over the leader's joint. Form = how the build of the body stretches them:
    /// the image has it already, so that the game only moves and turns it, which it can do for many at once. Rim = a contour of moonlight.
    /// </summary>
    public sealed record Group(int Leader, int[] Members, bool Contour, PieceLayer Layer, Joint Form, bool Rim = false);

    private const double Tolerance = 0.02;
    private readonly Dictionary<string, int> names = [];
    private readonly List<PuppetPiece?[]> drawings = [];
    private readonly List<int[]> orders = [];

    /// <summary>Takes in one drawing and gives it its number.</summary>
    public int Add(IReadOnlyList<PuppetPiece> pieces)
    {
        var seen = new Dictionary<string, int>();
        var order = new int[pieces.Count];
        for (int i = 0; i < pieces.Count; i++)
        {
            string content = $"{pieces[i].Layer}{pieces[i].Content}";
            int again = seen[content] = seen.GetValueOrDefault(content) + 1;
            string name = content + again;
            if (!names.TryGetValue(name, out order[i]))
                names[name] = order[i] = names.Count;
        }
        var drawing = new PuppetPiece?[names.Count];
        for (int i = 0; i < pieces.Count; i++)
            drawing[order[i]] = pieces[i];
        drawings.Add(drawing);
        orders.Add(order);
        return drawings.Count - 1;
    }

    public PuppetPiece? Piece(int drawing, int piece) => piece < drawings[drawing].Length ? drawings[drawing][piece] : null;

    /// <summary>The order of the pieces in a drawing, from back to front.</summary>
    public int[] Order(int drawing) => orders[drawing];

    /// <summary>Neighbours that always stay together, for the painted images.</summary>
    public List<Group> Painted()
    {
        var next = new Dictionary<int, int>();
        var torn = new HashSet<int>();
        foreach (var order in orders)
        {
            for (int i = 0; i < order.Length; i++)
            {
                int follower = i + 1 < order.Length ? order[i + 1] : -1;
                if (next.TryAdd(order[i], follower) || next[order[i]] == follower)
                    continue;
                torn.Add(order[i]);
            }
        }
        var groups = new List<Group>();
        var taken = new HashSet<int>();
        var ledBy = next.Where(pair => pair.Value >= 0 && !torn.Contains(pair.Key) && Rigid(pair.Key, pair.Value));
        var bonds = ledBy.ToDictionary(pair => pair.Key, pair => pair.Value);
        var followers = bonds.Values.ToHashSet();
        for (int piece = 0; piece < names.Count; piece++)
        {
            if (followers.Contains(piece) || !taken.Add(piece))
                continue;
            var members = new List<int> { piece };
            while (bonds.TryGetValue(members[^1], out int follower) && taken.Add(follower))
                members.Add(follower);
            groups.Add(Together(members, false, Sample(piece).Layer));
        }
        return groups;
    }

    /// <summary>Silhouettes that always stay together; all of them are ink, so their order does not matter.</summary>
    public List<Group> Contours()
    {
        var groups = new List<List<int>>();
        for (int piece = 0; piece < names.Count; piece++)
        {
            if (Sample(piece).Silhouette == "")
                continue;
            var group = groups.Find(group => Rigid(group[0], piece));
            if (group == null)
                groups.Add([piece]);
            else
                group.Add(piece);
        }
        return groups.ConvertAll(group => Together(group, true, PieceLayer.Body));
    }

    private Group Together(List<int> members, bool contour, PieceLayer layer)
    {
        int leader = Straightest(members);
        return new(leader, [.. members], contour, layer, FormOf(leader));
    }

    /// <summary>Squashing slants what is turned, and an image cannot be slanted: the member that stands straightest leads.</summary>
    private int Straightest(List<int> members) =>
        members.Count == 1
            ? members[0]
            : members.MinBy(member =>
                drawings.Max(drawing => member < drawing.Length && drawing[member] is { } piece ? Math.Round(piece.Joint.Slant, 3) : 0)
            );

    /// <summary>
    /// As the piece is first seen; but what grows out of nothing is drawn at its largest, or its image would be a single pixel.
    /// </summary>
    private Joint FormOf(int piece)
    {
        var first = Sample(piece).Joint.Form;
        var largest = drawings
            .Where(drawing => piece < drawing.Length && drawing[piece] != null)
            .Select(drawing => drawing[piece]!.Joint.Form)
            .MaxBy(form => form.Area);
        return first.Area < largest.Area / 16 ? largest : first;
    }

    private PuppetPiece Sample(int piece) => drawings.First(drawing => piece < drawing.Length && drawing[piece] != null)[piece]!;

    private bool Rigid(int first, int second)
    {
        Joint? between = null;
        for (int i = 0; i < drawings.Count; i++)
        {
            var (a, b) = (Piece(i, first), Piece(i, second));
            if (a == null && b == null)
                continue;
            if (a == null || b == null || a.Layer != b.Layer)
                return false;
            var now = a.Joint.Inverse().Then(b.Joint);
            between ??= now;
            if (!between.Value.Near(now, Tolerance))
                return false;
        }
        return true;
    }
}
