using Rules.Formulas;

namespace LocalServer.Masters;

public static class Words
{
    /// <summary>Nothing in it that players must not read. Wide letters and capitals hide nothing.</summary>
    public static bool AllowsWords(this MasterRows masters, string text)
    {
        var plain = WideLetters.Narrow(text).ToLowerInvariant();
        return !masters.All("ng_words").Any(row => plain.Contains(row.Text("code"), StringComparison.Ordinal));
    }
}
