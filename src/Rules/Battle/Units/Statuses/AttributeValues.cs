namespace BattleServer;

/// <summary>One value for each of the five elements, by the element's number. Other attributes have none.</summary>
public sealed class AttributeValues<T>
{
    readonly T?[] values = new T?[AttributeValues.Codes.Length];

    public T? this[int attr]
    {
        get => AttributeValues.Slot(attr) is >= 0 and var slot ? values[slot] : default;
        set
        {
            if (AttributeValues.Slot(attr) is >= 0 and var slot)
                values[slot] = value;
        }
    }
}

public static class AttributeValues
{
    /// <summary>The elements in the order in which the engine walks them.</summary>
    public static readonly int[] Codes = [10, 11, 12, 20, 21];

    internal static int Slot(int attr) =>
        attr switch
        {
            10 => 0,
            11 => 1,
            12 => 2,
            20 => 3,
            21 => 4,
            _ => -1,
        };
}
