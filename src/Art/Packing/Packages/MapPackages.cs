namespace Art;

/// <summary>The charts of the three worlds, and the roads of the story.</summary>
internal static class MapPackages
{
    public static IEnumerable<Package> All()
    {
        for (int world = 1; world <= 3; world++)
        {
            foreach (int sheet in new[] { 1, 2 })
            {
                int of = world;
                yield return Chart($"ui_bg/{world}/world_map{sheet}", () => Art.Chart.Sheet(of, sheet));
            }
        }
        yield return Road("ui_bg/world_map1", isBySea: false);
        yield return Road("ui_bg/world_map2", isBySea: true);
    }

    private static Package Road(string path, bool isBySea) =>
        new("pictures/texture2d/" + path, () => Drafts.View(StoryRoad.Width, StoryRoad.Height, StoryRoad.Draw(isBySea)));

    private static Package Chart(string path, Func<string> draw) =>
        new("pictures/texture2d/" + path, () => Drafts.Card(Art.Chart.Width, Art.Chart.Height, draw()));
}
