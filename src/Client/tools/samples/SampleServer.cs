using Orvane.Core;

namespace Orvane.Tools;

/// <summary>A real server for samples: those that need one, and all others when one wants to see them with a real player's things.</summary>
public static class SampleServer
{
    /// <summary>Lets a player in who has come some way.</summary>
    public static void LogIn(Stage stage, Action then)
    {
        var folder = PlayerFolder.Passing();
        stage.Root.Add<LeavesFolder>().Folder = folder;
        ServerProcess.StartBeside(folder, "advanced");
        App.serverConfig.GetAccessPoint("1.0.0", "1", _ => App.Instance!.UuidLoginStart(then));
    }

    /// <summary>The server ends with the stage, and takes its data along.</summary>
    private sealed class LeavesFolder : Component
    {
        public PlayerFolder? Folder { get; set; }

        protected override void OnQuit() => Folder?.Dispose();
    }
}
