namespace LocalServer.Storage;

/// <summary>
/// Something that has a place on a board: the highest value first, and of two alike whoever was there before. <see cref="Records"/> finds the
/// first of a board, a record's place and its neighbours without reading the rest, however many there are.
/// </summary>
public abstract class RankedRecord : Record
{
    /// <summary>On which board it stands.</summary>
    public string Board { get; set; } = "";

    public long Value { get; set; }

    /// <summary>Since when the value is what it is.</summary>
    public DateTime At { get; set; }
}
