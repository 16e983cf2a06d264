/*
 * Lets the time of an attack run out while the party's or another screen lies over it, and checks
 * that a single dialog tells of it.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Scenes.MageWars;
using Scenes.SpeedRun;

namespace Client.Tests.versus;

public class MageWarsTests : GameTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_end_of_an_attack_is_told_once_whatever_lies_over_it(bool isPartyOpen)
    {
        var sample = new MageWarsManagerSample();
        sample.Show(Stage);
        sample.Enter(Stage, "attacking");
        if (isPartyOpen)
            sample.Enter(Stage, "party");
        else
            ScreenManager.Open(Dialogs.New<SpeedRunScreen>());
        Play(1);
        Assert.False(IsShown("ConfirmDialog(Clone)"));

        // Jumps by just what is left until the expiry, so no real waiting is needed.
        Time.Advance((App.core.playerVO.battling_guardian.expired_at_as_date_time - App.Now).TotalSeconds);
        PlayUntil(() => IsShown("ConfirmDialog(Clone)"), "the end");
        // A second dialog would have this second to appear before they are counted.
        Play(1);

        Assert.Equal("時間切れです。", Find("ConfirmDialog(Clone)").Find("MainText")!.Get<Engine.Label>()!.Text);
        Assert.Single(Stage.Root.GetAllBelow<ConfirmDialog>());
    }
}
