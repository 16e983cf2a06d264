namespace Rules.Formulas;

/// <summary>Abilities turn into others, and these into further ones.</summary>
public static class AbilityChain
{
    /// <summary>All that follow the given ones in their chains, the given ones left out. A chain may lead back to its start.</summary>
    /// <param name="next">The ability that one turns into; nothing, or an empty text, at the end of a chain.</param>
    public static List<string> Follow(IReadOnlyCollection<string> codes, Func<string, string?> next)
    {
        var known = new HashSet<string>(codes);
        var reached = new List<string>(codes);
        for (var index = 0; index < reached.Count; index++)
            if (next(reached[index]) is { Length: > 0 } following && known.Add(following))
                reached.Add(following);
        return reached[codes.Count..];
    }
}
