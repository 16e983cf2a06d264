using System.Security.Cryptography;
using Newtonsoft.Json.Linq;
using Orvane.Core;

namespace Vantor.Games.Client.Sdk.Wrapper;

/// <summary>
/// Starts the game as the PC store's launcher would. The store beside the game finds a note of it in the server's folder: whom the launcher has
/// started, and with which token.
/// </summary>
public static class StoreLauncher
{
    /// <param name="serverFolder">Where the game's own server keeps its data.</param>
    public static void Launch(string serverFolder)
    {
        Directory.CreateDirectory(serverFolder);
        string token = RandomNumberGenerator.GetHexString(32);
        string viewer = ViewerOf(serverFolder);
        var note = new JObject { ["viewer_id"] = viewer, ["onetime_token"] = token };
        PrivateFile.Write(Path.Combine(serverFolder, "store-launch.json"), note.ToString());
        VantorSdkArgsModel.LaunchArguments =
        [
            Environment.ProcessPath ?? "",
            VantorSdkArgsModel.DEFAULT_PREFIX + VantorSdkArgsModel.KEY_VIEWER_ID + viewer,
            VantorSdkArgsModel.DEFAULT_PREFIX + VantorSdkArgsModel.KEY_ONETIME_TOKEN + token,
            VantorSdkArgsModel.DEFAULT_PREFIX + VantorSdkArgsModel.KEY_ACCESS_TOKEN + RandomNumberGenerator.GetHexString(32),
        ];
        VantorSdkWrapper.IsStoreEdition = true;
    }

    /// <summary>The number by which the store knows whoever plays in this folder: the same each time.</summary>
    private static string ViewerOf(string folder)
    {
        string file = Path.Combine(folder, "store-viewer.txt");
        if (!File.Exists(file))
            PrivateFile.Write(file, RandomNumberGenerator.GetString("0123456789", 10));
        return File.ReadAllText(file);
    }
}
