/*
 * Checks when the account from the old common settings is handed on to the settings of a single
 * server.
 */
using Orvane.Core;

namespace Client.Tests.core;

public class PlayerFolderTests
{
    /// <summary>All servers once had the same settings, with the account in them.</summary>
    [Theory]
    [InlineData(false, "account")]
    [InlineData(true, null)]
    public void Whoever_has_only_played_on_another_server_keeps_his_account_there(bool hasPlayedAtHome, string? expected)
    {
        string path = Directory.CreateTempSubdirectory().FullName;
        var folder = new PlayerFolder(path);
        Directory.CreateDirectory(folder.Settings);
        File.WriteAllText(Path.Combine(folder.Settings, "login"), "account");
        // The server's folder is the sign that he has played at home; then the account stays
        // behind and the other server gets none.
        if (hasPlayedAtHome)
            Directory.CreateDirectory(folder.Server);

        // Asking for the path is what brings the login over, so it comes before the look at the
        // file.
        string known = Path.Combine(folder.SettingsOn("http://127.0.0.1:80"), "login");

        Assert.Equal(expected, File.Exists(known) ? File.ReadAllText(known) : null);
        Directory.Delete(path, recursive: true);
    }
}
