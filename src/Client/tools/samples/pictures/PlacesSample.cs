/*
 * Shows eight places in two rows of four, each in the window of its cell, with one fighter walking
 * and another standing in front.
 */
namespace Orvane.Tools;

/// <summary>All places at once, with people in them.</summary>
public sealed class PlacesSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/Places").Create();
}

public sealed class PlacesSheet : SampleSheet
{
    protected override void OnCreated()
    {
        for (int i = 0; i < places.Length; i++)
        {
            var (place, name) = places[i];
            // Place 5 stands in column 1 of row 1, at 427 from the left and 476 from the top.
            var cell = AddCell(145 + i % 4 * 282, 166 + i / 4 * 310);
            var view = Stage.Assets.Template("templates/samples/Place").Create<Scenery>(cell.Find("Window"));
            view.Place = Stage.Assets.Scenery("places/" + place)!;
            view.Node.Active = true;
            Write(cell, "Name", name);
            Play(cell, "Left", SampleRows.Units[i].GetChipPath, "walk_R");
            // The offset of 8 equals the number of places, so no unit appears twice; sixteen are
            // needed.
            Play(cell, "Right", SampleRows.Units[i + 8].GetChipPath, "wait");
        }
    }

    private static readonly (string, string)[] places =
    [
        ("town", "夜の港町"),
        ("forest", "栞の森"),
        ("vault", "地下書庫"),
        ("harbour", "灯火の港"),
        ("snow", "雪原の塔"),
        ("burning", "燃える文庫"),
        ("library-hall", "大閲覧室"),
        ("study", "館長室"),
    ];
}
