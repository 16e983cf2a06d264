/*
 * Puts the clock a given number of seconds before a pack group's end, fills a list row and reads
 * its timer label.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Home;

namespace Client.Tests.ui.widgets;

public class CountdownTests : GameTest
{
    /// <summary>"00:00:00" stands there for the last second, and the end only behind it.</summary>
    [Theory]
    [InlineData(59.9, "00:00:59")]
    [InlineData(0.9, "00:00:00")]
    [InlineData(-0.1, "期限切れ")]
    public void What_is_left_is_told_in_full_seconds(double left, string text)
    {
        SampleGame.LogIn();
        var page = Dialogs.New<RankUpPackListItem>(Stage.Root);
        var group = new RankUpGroupVO { created_at = "2026/04/01 12:00:00", payable_day = 1 };
        // The end is taken as UTC. With left = -0.1 the clock stands a tenth of a second behind
        // the end, which gives the expired text; 59.9 is cut to 59, not rounded.
        Time.Set(new DateTimeOffset(group.endAt.AddSeconds(-left), TimeSpan.Zero));
        page.Initialize(0, group, isActiveButton: false);
        Assert.Equal(text, page.Node.Find("TimerText")!.Get<Label>()!.Text);
    }
}
