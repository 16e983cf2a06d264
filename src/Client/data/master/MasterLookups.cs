namespace Orvane.VO;

public static class MasterLookups
{
    /// <summary>The row of that code; nothing for a record without a code, and for a code that the master data does not have.</summary>
    public static TRow? Find<TRow>(this Dictionary<string, TRow> rows, string? code)
        where TRow : class => code is null ? null : rows.GetValueOrDefault(code);

    /// <summary>
    /// Whether the master data has that code. A server may know more than this client: what is unknown is left out where it arrives, with a line in the log,
    /// or a single new fighter would keep the player out.
    /// </summary>
    public static bool Knows<TRow>(this Dictionary<string, TRow> rows, string? code)
        where TRow : class
    {
        if (rows.Find(code) is not null)
            return true;
        Log.Warning($"There is no row '{code}' for a {typeof(TRow).Name}: it is left out.");
        return false;
    }
}
