namespace Orvane.VO;

/// <summary>A row of a keyed list has no key, or one that an earlier row has already.</summary>
public sealed class MasterKeyException(string list, int row, object? key)
    : Exception($"{list}[{row}]: " + (key is null ? "has no key" : $"the key {key} stands twice"))
{
    public string List { get; } = list;
    public int Row { get; } = row;
    public object? Key { get; } = key;
}
