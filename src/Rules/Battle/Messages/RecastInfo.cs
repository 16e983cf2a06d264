namespace BattleServer;

/// <summary>
/// The milliseconds until an ability can be used again, what it costs its user now, and at the battle's start what it has taken the place of.
/// </summary>
/// <param name="special_point">None for what needs no special points.</param>
public readonly record struct RecastInfo(string code, int left_msec, int mp, int? special_point, string? prev_active_ability_code = null)
{
    public static DocumentList ToList(RecastInfo[] infos)
    {
        var list = new DocumentList(infos.Length);
        foreach (var info in infos)
            list.Add(info.ToDocument());
        return list;
    }

    Document ToDocument()
    {
        var document = new Entries(5) { { "code", code } };
        if (prev_active_ability_code != null)
            document.Add("prev_active_ability_code", prev_active_ability_code);
        document.Add("left_msec", left_msec);
        document.Add("mp", mp);
        if (special_point is { } points)
            document.Add("special_point", points);
        return document;
    }
}
