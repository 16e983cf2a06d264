namespace Art;

/// <summary>The charts of the three worlds.</summary>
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
        // towers show the first chart again
        yield return Chart("ui_bg/world_map1", () => Art.Chart.Sheet(1, 1));
        yield return Chart("ui_bg/world_map2", () => Art.Chart.Sheet(1, 2));
    }

    private static Package Chart(string path, Func<string> draw) =>
        new("pictures/texture2d/" + path, () => Drafts.Card(Art.Chart.Width, Art.Chart.Height, draw()));
}
