/*
 * Opens the sample of the rank-up pack dialog, turns one page and checks that clearing the scroll
 * view resets its page index, data and child nodes together.
 */
using Orvane.Tools;
using Scenes.Home;

namespace Client.Tests.shops;

public class RankUpPackTests : GameTest
{
    [Fact]
    public void Emptied_in_the_middle_the_offers_begin_anew_with_the_first_rank()
    {
        var sample = new RankUpPackDialogSample();
        sample.Show(Stage);
        Play(0.5);
        sample.Enter(Stage, "next");
        Play(0.5);
        var pages = Stage.Root.GetBelow<RankUpPackScrollRect>()!;
        // Starts from page 1, since a reset from 0 would prove nothing.
        Assert.Equal((1, 3), (pages.currentCount, pages.ListDatas.Count));
        pages.Clear();
        Assert.Equal((0, 0, 0), (pages.currentCount, pages.ListDatas.Count, pages.Content.ChildCount));
    }
}
