using LocalServer;
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.net;

public class NewPlayerTests() : OnlineTest(ReadyPlayer.Fresh)
{
    [Fact]
    public void A_device_without_a_player_gets_one_and_goes_to_his_first_battle()
    {
        LogIn();
        PlayUntil(() => App.core.playerVO.IsPersisted && App.core.selectedPartyVOs.Count > 0);

        Assert.NotEmpty(App.core.unitVOs);
        Assert.True(App.core.selectedPartyVOs.TrueForAll(party => party.party_units.Count > 0));
        Assert.True(App.core.playerVO.isFirst);
        PlayUntil(() => !Scenes.Shared.CanvasModal.Instance.IsTapGuard());
        Logged.Clear();
    }
}
