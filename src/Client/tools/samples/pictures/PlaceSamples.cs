/*
 * Shows a single place without the grid's cells. Each class below only hands its place's name to
 * PlaceSample, which loads the scenery of that name into the Place template.
 */
namespace Orvane.Tools;

/// <summary>One place at its full size.</summary>
public abstract class PlaceSample(string place) : ISample
{
    public void Show(Stage stage)
    {
        var view = stage.Assets.Template("templates/samples/Place").Create<Scenery>();
        view.Place = stage.Assets.Scenery("places/" + place)!;
        // Sets full scale explicitly, while the sheet of all places keeps the scale that the
        // template brings.
        view.Node.Scale = System.Numerics.Vector2.One;
        view.Node.Active = true;
    }
}

public sealed class TownSample() : PlaceSample("town");

public sealed class ForestSample() : PlaceSample("forest");

public sealed class VaultSample() : PlaceSample("vault");

public sealed class HarbourSample() : PlaceSample("harbour");

public sealed class SnowSample() : PlaceSample("snow");

public sealed class BurningSample() : PlaceSample("burning");

public sealed class LibraryHallSample() : PlaceSample("library-hall");

public sealed class StudySample() : PlaceSample("study");
