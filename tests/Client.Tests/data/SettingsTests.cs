/*
 * Checks that settings survive a restart, and what happens when their files are damaged, locked,
 * old or reset. Each test gets a folder of its own, which the constructor opens in the shared
 * SettingsStore and Dispose lets go again. A test changes an Instance, saves it, perhaps tampers
 * with the files, and opens the folder again, which stands for the next run: after that, Instance
 * is read from disk and not from memory.
 */
using Orvane.Core;

namespace Client.Tests.data;

public sealed class SettingsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("settings").FullName;

    public SettingsTests() => SettingsStore.Open(folder);

    /// <summary>
    /// The file of LoginID, on which the tests of damage and locking work.
    /// </summary>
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
        // Without this the checks below would only see the objects that were just filled.
        SettingsStore.Open(folder);

        var account = LoginID.Instance;
        Assert.Equal(
            ("0123-4567", "secret", new DateTime(2026, 4, 1, 12, 30, 0)),
            (account.uuid, account.twitterToken, account.lastSeenInformationAt)
        );
        var party = Assert.Single(PartyPreset.Instance.preset_list);
        Assert.Equal(("夜番", 2, 3), (party.preset_name, party.party_ids_list[0][1], party.party_ids_list[1][0]));
        Assert.DoesNotContain("0123-4567", File.ReadAllText(Stored));
        // The key lies beside it: whoever could read both would come as this player.
        if (!OperatingSystem.IsWindows())
            foreach (string file in Directory.GetFiles(folder))
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
    }

    [Fact]
    public void What_belongs_to_the_player_each_finds_for_himself()
    {
        // This comment is saved before the test has chosen a player. The first to ask, 7, takes it
        // over, and 8 then finds nothing. The second text is saved while 8 is chosen, so it is his
        // alone, and 9 gets neither.
        RaidCommentText.Instance.commentText = "先に来た人";
        RaidCommentText.Instance.Save();
        Assert.Equal("先に来た人", CommentOf(7));
        Assert.Null(CommentOf(8));
        RaidCommentText.Instance.commentText = "あとから来た人";
        RaidCommentText.Instance.Save();
        SettingsStore.Open(folder);
        Assert.Equal("先に来た人", CommentOf(7));
        Assert.Equal("あとから来た人", CommentOf(8));
        Assert.Null(CommentOf(9));

        static string? CommentOf(int player)
        {
            SettingsStore.Player = player;
            return RaidCommentText.Instance.commentText;
        }
    }

    /// <summary>
    /// Four cases spoil the settings file and two the secret beside it. The last cuts off the seal
    /// and also shortens the text to 100 characters; a text that merely lacks its seal is still
    /// read, as the next test shows.
    /// </summary>
    [Theory]
    [InlineData("truncated")]
    [InlineData("emptied")]
    [InlineData("one letter changed")]
    [InlineData("secret changed")]
    [InlineData("secret missing")]
    [InlineData("from before there were seals")]
    public void A_damaged_file_gives_the_defaults_is_told_of_and_kept(string how)
    {
        LoginID.Instance.uuid = "01234567-89ab-cdef-0123-456789abcdef";
        LoginID.Instance.Save();
        string whole = File.ReadAllText(Stored);
        string secret = Path.Combine(folder, "secret");
        switch (how)
        {
            case "truncated":
                File.WriteAllText(Stored, whole[..100]);
                break;
            case "emptied":
                File.WriteAllText(Stored, "");
                break;
            case "one letter changed":
                // The letter at 150 becomes B if it was A and otherwise A, so it surely changes.
                // The file must be longer than 150 characters for this.
                File.WriteAllText(Stored, whole[..150] + (whole[150] == 'A' ? 'B' : 'A') + whole[151..]);
                break;
            case "secret changed":
                File.WriteAllText(secret, "!" + File.ReadAllText(secret)[1..]);
                break;
            case "secret missing":
                File.Delete(secret);
                break;
            default:
                File.WriteAllText(Stored, whole.Split('\n')[0][..100]);
                break;
        }
        // Taken after the tampering; if only the secret was touched, this is still the file as
        // saved.
        string damaged = File.ReadAllText(Stored);
        SettingsStore.Open(folder);

        // Reading Instance loads the file and finds the damage, so this comes before IsLost is
        // asked. Reading alone leaves the file as it is.
        Assert.Equal("", LoginID.Instance.uuid);
        Assert.True(SettingsStore.IsLost(LoginID.GetSaveKey()));
        Assert.Equal(damaged, File.ReadAllText(Stored));
        LoginID.Instance.uuid = "new";
        // Only saving replaces the damaged file, and its content moves to a copy ending in
        // ".damaged". The new file is then readable again, even where the secret had been changed
        // or deleted.
        LoginID.Instance.Save();
        Assert.Equal(damaged, File.ReadAllText(Stored + ".damaged"));
        SettingsStore.Open(folder);
        Assert.Equal("new", LoginID.Instance.uuid);
        Assert.False(SettingsStore.IsLost(LoginID.GetSaveKey()));
    }

    /// <summary>Older games wrote the text alone.</summary>
    [Fact]
    public void A_file_without_a_seal_is_read_as_before()
    {
        LoginID.Instance.uuid = "0123-4567";
        LoginID.Instance.Save();
        // The seal stands after the first line break, so the first line is the bare text. A file
        // with one line comes out unchanged.
        foreach (string file in Directory.GetFiles(folder))
            File.WriteAllText(file, File.ReadAllText(file).Split('\n')[0]);
        SettingsStore.Open(folder);
        Assert.Equal("0123-4567", LoginID.Instance.uuid);
    }

    /// <summary>Another program, such as a virus scanner, may hold the file for a moment: the account must not be lost over it.</summary>
    [Fact]
    public void A_file_that_can_not_be_read_now_is_not_replaced()
    {
        LoginID.Instance.uuid = "0123-4567";
        LoginID.Instance.Save();
        SettingsStore.Open(folder);
        // FileShare.None keeps the store from opening the file while Instance is loaded, which
        // gives the defaults.
        using (new FileStream(Stored, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Equal("", LoginID.Instance.uuid);
        // The lock is gone by now, yet this save must not reach the disk, for the object never saw
        // what the file holds. A damaged file is replaced after a copy is made; an unread one is
        // left alone.
        LoginID.Instance.uuid = "new";
        LoginID.Instance.Save();
        SettingsStore.Open(folder);

        Assert.Equal("0123-4567", LoginID.Instance.uuid);
    }

    [Fact]
    public void After_a_reset_everything_begins_anew()
    {
        SortStatus.Instance.keyRing_sort_type = 5;
        SortStatus.Instance.Save();
        // Reset needs no Save after it: the stored 5 must not come back in the next run.
        SortStatus.Instance.Reset();
        Assert.Equal(1, SortStatus.Instance.keyRing_sort_type);
        SettingsStore.Open(folder);
        Assert.Equal(1, SortStatus.Instance.keyRing_sort_type);
    }

    public void Dispose()
    {
        // The store lets go of the folder before it is deleted, so it no longer points to a place
        // that is gone.
        SettingsStore.Open(null);
        Directory.Delete(folder, recursive: true);
    }
}
