/*
 * Checks how OutsideServices reads its file into the static fields of InstallAttribution, first
 * with the file that comes with the game and then with files written here.
 */
using Engine;
using Orvane.Core;

namespace Client.Tests.app;

public sealed class OutsideServicesTests : IDisposable
{
    private readonly string file = Path.GetTempFileName();

    [Fact]
    public void Addresses_and_keys_come_from_the_file_and_a_misspelt_name_is_told()
    {
        OutsideServices.Read(Path.Combine(ContentFolders.Content, "services.txt"));
        Assert.Null(InstallAttribution.Host);

        // Comments and empty lines are passed over, and a line is split at its first equals sign:
        // the key "a=b" keeps its own.
        File.WriteAllText(file, "# ours\n\nattribution = https://count.example.com\nattribution developer key = a=b\n");
        OutsideServices.Read(file);
        Assert.Equal(("https://count.example.com", "a=b"), (InstallAttribution.Host, InstallAttribution.DeveloperKey));

        File.WriteAllText(file, "atribution = https://count.example.com\n");
        Assert.Contains("'atribution = ", Assert.Throws<ContentException>(() => OutsideServices.Read(file)).Message);
    }

    /// <summary>
    /// Runs after the test even if it has failed, and puts the static fields back for others.
    /// </summary>
    public void Dispose()
    {
        (InstallAttribution.Host, InstallAttribution.DeveloperKey) = (null, "");
        File.Delete(file);
    }
}
