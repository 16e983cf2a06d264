using LocalServer.Masters;
using LocalServer.Storage;

namespace LocalServer.Gardens;

/// <summary>A piece of furniture that stands in a room, and its floor and wallpaper alike. What lies in storage has no record.</summary>
public sealed class Piece : Record
{
    /// <summary>Positions count tenths of a cell.</summary>
    public const int Cell = 10;

    public int GardenId { get; set; }

    public required string GardenObjectCode { get; init; }

    /// <summary>Turned to the other side.</summary>
    public bool Inversed { get; set; }

    /// <summary>To the right from the room's back corner.</summary>
    public int PositionX { get; set; }

    public int PositionY { get; set; }

    /// <summary>To the left from the back corner, below 0.</summary>
    public int PositionZ { get; set; }

    public DateTime LastProducedAt { get; set; }

    public Row Row(MasterRows masters) => masters.Get("garden_object_masters", GardenObjectCode);

    public void MoveTo(int x, int y, int z, bool inversed) => (PositionX, PositionY, PositionZ, Inversed) = (x, y, z, inversed);
}
