namespace Art;

/// <summary>
/// One layer of a place, in the coordinates of the whole stage.
/// Move = how far it shifts with the view, seen from the floor: far things follow the view, near ones stay behind.
/// Drift = units a second; such a layer repeats without end. Hook = the point it sways around. Flare = the line its flames leap from.
/// </summary>
internal sealed record StageLayer(
    string Name,
    string Drawing,
    double Move = 0,
    (double X, double Y)? Drift = null,
    (double X, double Y)? Hook = null,
    (double X, double Y)? Flare = null,
    bool Flicker = false
)
{
    /// <summary>Skies and lights have more colours than anything else.</summary>
    public bool Soft => Name is "sky" or "light" or "glow" or "desk" or "room" or "lantern" or "weather";

    public static StageLayer Lantern(double x, double length, double scale) =>
        new("lantern", Scenery.HangingLantern(x, length, scale), Move: -6, Hook: (x, 0));
}
