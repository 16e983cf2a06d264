using Orvane.Core;

namespace Client.Tests.net;

public class RealtimeTests : OnlineTest
{
    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    [InlineData(120)]
    public void After_the_server_was_away_the_player_hears_from_it_again(int seconds)
    {
        bool isIn = false;
        LogIn(() => isIn = true);
        PlayUntil(() => isIn);
        TellStamina(5);
        PlayUntil(() => App.core.playerVO.ap == 5);

        Kill();
        Play(seconds);
        Revive();
        PlayUntil(() => Server.Channels.HasListeners(App.core.playerVO.player_ch));
        TellStamina(7);
        PlayUntil(() => App.core.playerVO.ap == 7);
        Logged.Clear();
    }

    private void TellStamina(int ap) =>
        Server.Channels.Publish(App.core.playerVO.player_ch, new { Command = "update_ap", Info = new { Ap = ap, NextApRecoveryAt = "" } });
}
