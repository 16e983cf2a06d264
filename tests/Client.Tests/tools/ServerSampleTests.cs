using Client.Tests.net;
using Orvane.Core;
using Orvane.Tools;

namespace Client.Tests.tools;

/// <summary>The shared dialogs and windows with a real player's things: <c>./play --player advanced --shot NAME FILE.png</c>.</summary>
public class ServerSampleTests : OnlineTest
{
    [Fact]
    public void The_shared_dialogs_show_what_a_server_has()
    {
        var faults = new List<string>();
        foreach (var sample in PictureTaker.Samples.Where(static sample => sample.IsShared))
        {
            StartAgain();
            LogInAndWait();
            var player = App.core.playerVO;
            sample.Show(Stage);
            PlayUntil(() => IsFree && !Stage.Assets.IsLoading);
            Play(0.4);
            Assert.Same(player, App.core.playerVO);
            faults.AddRange(TextFit.FindOverflows(Stage).Concat(Logged).Select(fault => sample.GetType().Name + ": " + fault));
            Logged.Clear();
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
