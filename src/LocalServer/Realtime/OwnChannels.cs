using LocalServer.Battles;
using LocalServer.Players;
using LocalServer.Requests;

namespace LocalServer.Realtime;

/// <summary>The channels on which a player alone hears what is told to him.</summary>
public static class OwnChannels
{
    /// <summary>They get other names. Whoever listens on the device that he has left hears nothing more, neither of him nor as him.</summary>
    public static void Renew(Call call, Player player)
    {
        string[] old = [player.PlayerCh, player.PlayerPrivateChatCh, player.PlayerBattleCh];
        var (oldBattleCh, battleCh) = (player.PlayerBattleCh, Player.NewChannel());
        (player.PlayerCh, player.PlayerPrivateChatCh, player.PlayerBattleCh) = (Player.NewChannel(), Player.NewChatChannel(), battleCh);
        var battleIds = new List<int>();
        foreach (var own in call.Records.Of<StoredBattle>(player.Id))
            if (call.Records.Find<HallBattle>(own.HallId) is { } battle)
            {
                battle.Rename(oldBattleCh, battleCh);
                battleIds.Add(battle.BattleId);
            }
        call.Afterwards(world => world.Hall.Rename(battleIds, oldBattleCh, battleCh));
        call.Afterwards(world => world.Channels.Silence(old));
    }
}
