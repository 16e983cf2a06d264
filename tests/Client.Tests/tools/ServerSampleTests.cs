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
        foreach (string name in names.Split(' '))
        {
            StartAgain();
            LogInAndWait();
            var player = App.core.playerVO;
            PictureTaker.FindSample(name)!.Show(Stage);
            PlayUntil(() => IsFree && !Stage.Assets.IsLoading);
            Play(0.4);
            Assert.Same(player, App.core.playerVO);
            faults.AddRange(TextFit.FindOverflows(Stage).Concat(Logged).Select(fault => name + ": " + fault));
            Logged.Clear();
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private const string names =
        "ApHealDialog ApplicationQuitDialog ChatWindow CheckRequiredDialog ConfirmDialog EnemyInfoDialog GetItemDialog GetTreasureDialog Header "
        + "ItemInfoDialog Menu NavigationMessageDialog NewReleaseDialog PartyCostExpandDialog PasonalInfoWindow PlayerRankUpDialog SNSLink "
        + "ShortMessage TipsList TutorialDialog TutorialList UpdateRecord WebPage YesNoDialog";
}
