namespace BattleServer;

/// <summary>Values of any kind by their names.</summary>
public sealed class Dict : Dictionary<string, object?>
{
    /// <summary>Made of names and values in turn. A value that is missing leaves the whole map empty; a name that comes twice is an error.</summary>
    public static Dict @new(params ReadOnlySpan<object?> array)
    {
        var values = new Dict();
        if (array.Length % 2 != 0)
            return values;
        for (var i = 0; i < array.Length; i += 2)
            values.Add((string)array[i]!, array[i + 1]);
        return values;
    }
}
