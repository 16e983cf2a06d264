/*
 * Lists two chart sheets for each of three worlds, then the two story roads; a sheet or road is
 * drawn when its package's delegate runs.
 */
namespace Art;

/// <summary>The charts of the three worlds, and the roads of the story.</summary>
internal static class MapPackages
{
    private const string Folder = "pictures/texture2d/ui_bg/";

    public static IEnumerable<Package> All()
    {
        for (int world = 1; world <= 3; world++)
        {
            foreach (int sheet in new[] { 1, 2 })
            {
                // The delegate runs later and a for loop shares one counter, so each sheet needs
                // its own copy.
                int of = world;
                int width = Chart.Width + (sheet == 1 ? Chart.Overlap : 0);
                yield return new($"{Folder}{world}/world_map{sheet}", () => Drafts.Card(width, Chart.Height, Chart.Sheet(of, sheet)));
            }
        }
        yield return Road("world_map1", isBySea: false);
        yield return Road("world_map2", isBySea: true);
    }

    private static Package Road(string path, bool isBySea) =>
        new(Folder + path, () => Drafts.View(StoryRoad.Width, StoryRoad.Height, StoryRoad.Draw(isBySea)));
}
