using Client.Tests.net;
using Orvane.Core;
using Orvane.Tools;

namespace Client.Tests.tools;

/// <summary>What the samples show with a real player's things: <c>./play --player advanced --shot NAME FILE.png</c>.</summary>
public class ServerSampleTests : OnlineTest
{
    private const int parts = 4;

    /// <summary>He has less than the samples' own player: whoever counts on more must not fall over it.</summary>
    /// <param name="part">Several processes share them.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void All_that_show_what_a_player_has_show_what_the_server_s_player_has(int part)
    {
        var faults = new List<string>();
        var samples = PictureTaker.Samples.Where(static sample => !sample.IsOnline).Where((_, place) => place % parts == part).ToList();
        int shown = 0;
        foreach (var sample in samples)
        {
            StartAgain();
            // Some have shown another day.
            ServerConfig.Instance.SetServerTime($"{Server.World.Now:yyyy/MM/dd HH:mm:ss}");
            LogInAndWait();
            var player = App.core.playerVO;
            if (Record.Exception(() => sample.Show(Stage)) is { } failure)
                faults.Add($"{sample.GetType().Name}: {failure}");
            // Some need things that only their own player has.
            if (player != App.core.playerVO)
                continue;
            shown++;
            PlayUntil(
                () => !Stage.Assets.IsLoading && (!SceneLoader.Instance.IsSwitching || StoryManager.Instance.IsStoryPlaying),
                sample.GetType().Name
            );
            Play(0.4);
            faults.AddRange(TextFit.FindOverflows(Stage).Concat(Logged).Select(fault => $"{sample.GetType().Name}: " + fault));
        }
        Logged.Clear();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.True(shown > samples.Count / 2, $"Only {shown} of {samples.Count} have shown his things.");
    }
}
