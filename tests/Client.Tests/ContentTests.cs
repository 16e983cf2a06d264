using Orvane.Core;
using Orvane.Tools;

namespace Client.Tests;

public class ContentTests
{
    [Fact]
    public void Scenes_and_templates_have_no_errors() => Assert.Empty(ContentCheck.FindProblems());

    /// <summary>The program itself is not counted.</summary>
    [Fact]
    public void All_that_ships_stays_under_150_megabytes()
    {
        string[] drawn = ["pictures", "figures", "places"];
        var sizes = drawn
            .Select(folder => Path.Combine(ContentFolders.Build, folder))
            .Append(ContentFolders.Content)
            .Select(folder =>
                (folder, megabytes: new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories).Sum(f => f.Length) / 1e6)
            )
            .ToList();
        Assert.True(sizes.Sum(size => size.megabytes) < 150, string.Join("\n", sizes));
        Assert.All(sizes, size => Assert.NotEqual(0, size.megabytes));
    }
}
