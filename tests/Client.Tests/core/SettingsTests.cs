/*
 * Checks that settings survive a restart, a spoiled file, a locked file and a reset. A run begins
 * with SettingsStore.Open on a folder; after it the Instance of each settings class is read anew,
 * so a second Open on the same folder plays the next run. The store is static, so the constructor
 * opens a fresh temporary folder for each test and Dispose closes it.
 */
using Orvane.Core;

namespace Client.Tests.core;

public sealed class SettingsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("settings").FullName;

    public SettingsTests() => SettingsStore.Open(folder);

    private string Stored => Path.Combine(folder, LoginID.GetSaveKey());

    [Fact]
    public void What_was_saved_is_there_in_the_next_run_and_nobody_reads_it_in_the_file()
    {
        LoginID.Instance.uuid = "0123-4567";
        LoginID.Instance.twitterToken = "secret";
        LoginID.Instance.lastSeenInformationAt = new DateTime(2026, 4, 1, 12, 30, 0);
        LoginID.Instance.Save();
        PartyPreset.Instance.preset_list.Add(
            new()
            {
                preset_name = "夜番",
                party_ids_list =
                [
                    [1, 2],
                    [3],
                ],
            }
        );
        PartyPreset.Instance.Save();
        // Without this the assertions would see the objects still in memory and prove nothing
        // about the file.
        SettingsStore.Open(folder);

        var account = LoginID.Instance;
        Assert.Equal(
            ("0123-4567", "secret", new DateTime(2026, 4, 1, 12, 30, 0)),
            (account.uuid, account.twitterToken, account.lastSeenInformationAt)
        );
        var party = Assert.Single(PartyPreset.Instance.preset_list);
        Assert.Equal(("夜番", 2, 3), (party.preset_name, party.party_ids_list[0][1], party.party_ids_list[1][0]));
        Assert.DoesNotContain("4567", File.ReadAllText(Stored));
        // The key lies beside it: whoever could read both would come as this player.
        if (!OperatingSystem.IsWindows())
            foreach (string file in Directory.GetFiles(folder))
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
    }

    [Theory]
    [InlineData("")]
    [InlineData("?")]
    [InlineData("AAAA")]
    public void A_file_that_makes_no_sense_gives_the_defaults_and_stays_until_something_is_saved(string text)
    {
        // A real account is saved first, so that the empty uuid below can only come from the
        // spoiled file and not from a store that never held one.
        LoginID.Instance.uuid = "0123-4567";
        LoginID.Instance.Save();
        File.WriteAllText(Stored, text);
        SettingsStore.Open(folder);

        Assert.Equal("", LoginID.Instance.uuid);
        Assert.Equal(text, File.ReadAllText(Stored));
    }

    /// <summary>Another program, such as a virus scanner, may hold the file for a moment: the account must not be lost over it.</summary>
    [Fact]
    public void A_file_that_can_not_be_read_now_is_not_replaced()
    {
        LoginID.Instance.uuid = "0123-4567";
        LoginID.Instance.Save();
        SettingsStore.Open(folder);
        // FileShare.None makes any other opening of the file fail. Open ran before the lock and
        // Instance is first asked for inside it, so the reading itself meets the lock and yields
        // the default uuid.
        using (new FileStream(Stored, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Equal("", LoginID.Instance.uuid);
        LoginID.Instance.uuid = "new";
        // After a failed read this Save must leave the file alone: the next run finds "0123-4567"
        // and not "new".
        LoginID.Instance.Save();
        SettingsStore.Open(folder);

        Assert.Equal("0123-4567", LoginID.Instance.uuid);
    }

    [Fact]
    public void After_a_reset_everything_begins_anew()
    {
        SortStatus.Instance.keyRing_sort_type = 5;
        SortStatus.Instance.Save();
        SortStatus.Instance.Reset();
        Assert.Equal(1, SortStatus.Instance.keyRing_sort_type);
        SettingsStore.Open(folder);
        Assert.Equal(1, SortStatus.Instance.keyRing_sort_type);
    }

    public void Dispose()
    {
        // The store lets go of the folder before the folder is deleted, since it is static and
        // outlives this test.
        SettingsStore.Open(null);
        Directory.Delete(folder, recursive: true);
    }
}
