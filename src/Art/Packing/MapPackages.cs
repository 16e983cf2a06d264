/*
 * Yields two charts for each of three worlds, the first world's pair again under paths without a
 * number, then area symbols and stage views; drawing waits until a package's Prepare is called.
 */
namespace Art;

/// The charts of the three worlds, the symbols of their areas, and the views above their quest lists.
static class MapPackages
{
    const int ViewWidth = 568;
    const int ViewHeight = 160;

    public static IEnumerable<Package> All()
    {
        for (int world = 1; world <= 3; world++)
        {
            foreach (int sheet in new[] { 1, 2 })
            {
                // The loop has one variable for all its rounds and the drawing runs later:
                // captured directly, world would read 4 once the loop is done. The foreach
                // variable sheet is new each round.
                int of = world;
                yield return Chart($"ui_bg/{world}/world_map{sheet}", () => Art.Chart.Sheet(of, sheet));
            }
        }
        // towers show the first chart again
        yield return Chart("ui_bg/world_map1", () => Art.Chart.Sheet(1, 1));
        yield return Chart("ui_bg/world_map2", () => Art.Chart.Sheet(1, 2));
        foreach (string name in AreaSymbols.Names)
        {
            yield return new($"pictures/texture2d/area_symbol/{name}", () =>
                Drafts.Picture(120, 132, Group(AreaSymbols.Draw(name), 60, 104))
            );
        }
        foreach (var stage in Stage.Views)
        {
            // Half size and 50 up shows the stage from 100 to 420 down: 100 * 0.5 - 50 = 0 and 420
            // * 0.5 - 50 = 160.
            yield return new($"pictures/texture2d/bg_area/bg_{stage.Name}", () =>
                Drafts.Picture(ViewWidth, ViewHeight, Group(stage.Whole(), 0, -50, 0.5))
            );
        }
    }

    static Package Chart(string path, Func<string> draw) =>
        new("pictures/texture2d/" + path, () => Drafts.Card(Art.Chart.Width, Art.Chart.Height, draw()));
}
