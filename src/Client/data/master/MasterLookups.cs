namespace Orvane.VO;

public static class MasterLookups
{
    /// <summary>The row of that code; nothing for a record without a code, and for a code that the master data does not have.</summary>
    public static TRow? Find<TRow>(this Dictionary<string, TRow> rows, string? code)
        where TRow : class => code is null ? null : rows.GetValueOrDefault(code);
}
