using Engine;
using Orvane.Tools;

namespace Client.Tests.raid;

public class RecruitingTests : GameTest
{
    [Fact]
    public void A_host_can_call_again_after_a_minute()
    {
        new RaidLobbyScreenSample().Show(Stage);
        Play(0.5);
        Assert.Equal((false, "あと60秒"), (CanCall, Text));
        Time.Advance(58);
        Frame();
        Assert.Equal((false, "あと02秒"), (CanCall, Text));
        Time.Advance(2);
        Frame();
        Assert.Equal((true, ""), (CanCall, Text));
    }

    private bool CanCall => Find("RecruitmentAgainButton").Get<Button>()!.Interactable;

    private string Text => Find("RecruitmentWaitText").Get<Label>()!.Text;
}
