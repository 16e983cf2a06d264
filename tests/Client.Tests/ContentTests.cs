/*
 * Checks the content folders as a whole: that the content check finds no problems, that labels
 * showing chosen names are marked as plain text, and that the folders measured stay within a limit
 * of size.
 */
using System.Text.RegularExpressions;
using Orvane.Core;
using Orvane.Tools;

namespace Client.Tests;

public class ContentTests
{
    [Fact]
    public void Scenes_and_templates_have_no_errors() => Assert.Empty(ContentCheck.FindProblems());

    /// <summary>Whoever calls himself "&lt;size=90&gt;" is called just that.</summary>
    [Fact]
    public void Names_that_players_choose_are_no_markup() =>
        Assert.DoesNotContain(
            Directory
                .EnumerateFiles(ContentFolders.Content, "*.txt", SearchOption.AllDirectories)
                .SelectMany(file => File.ReadLines(file).Select(line => $"{Path.GetFileName(file)}: {line.Trim()}")),
            static line => Regex.IsMatch(line, @"Label \w*(Player|Guild)Name") && !line.Contains("plain=yes")
        );

    /// <summary>The program itself is not counted.</summary>
    [Fact]
    public void All_that_ships_stays_under_150_megabytes()
    {
        string[] drawn = ["pictures", "figures", "places"];
        // The three drawn folders are sought in the build folder, so they must have been built
        // before; a missing one throws. Megabytes are decimal here: the limit is 150,000,000 bytes
        // for all four folders together.
        var sizes = drawn
            .Select(folder => Path.Combine(ContentFolders.Build, folder))
            .Append(ContentFolders.Content)
            .Select(folder =>
                (folder, megabytes: new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories).Sum(f => f.Length) / 1e6)
            )
            .ToList();
        Assert.True(sizes.Sum(size => size.megabytes) < 150, string.Join("\n", sizes));
        // An empty folder would keep the sum small and let the limit pass unnoticed.
        Assert.All(sizes, size => Assert.NotEqual(0, size.megabytes));
    }
}
