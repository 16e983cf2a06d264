using Client.Tests.net;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;

namespace Client.Tests.tools;

/// <summary>What the samples show with a real player's things: <c>./play --player advanced --shot NAME FILE.png</c>.</summary>
public class ServerSampleTests : OnlineTest
{
    /// <summary>He has less than the samples' own player: whoever counts on more must not fall over it.</summary>
    [Fact]
    public void All_that_show_what_a_player_has_show_what_the_server_s_player_has()
    {
        var faults = new List<string>();
        int shown = 0;
        foreach (string name in SampleTests.Names)
        {
            StartAgain();
            LogInAndWait();
            Logged.Clear();
            var player = App.core.playerVO;
            if (Record.Exception(() => PictureTaker.FindSample(name)!.Show(Stage)) is { } failure)
                faults.Add($"{name}: {failure}");
            // Some need things that only their own player has.
            if (player != App.core.playerVO)
                continue;
            shown++;
            PlayUntil(() => !Stage.Assets.IsLoading && (!SceneLoader.Instance.IsSwitching || StoryManager.Instance.IsStoryPlaying));
            Play(0.4);
            faults.AddRange(TextFit.FindOverflows(Stage).Concat(Logged).Select(fault => name + ": " + fault));
        }
        Logged.Clear();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.True(shown > 200, $"Only {shown} have shown his things.");
    }
}
