using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvane.Battle;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>
/// Sends the player's commands to whatever runs his battle: the engine inside the client, or the server of a raid. The commands themselves stand in
/// <c>RealtimeBattleProxy.Commands.cs</c>.
/// </summary>
public sealed partial class RealtimeBattleProxy(Action<BattleVO, Action?> opener, Action closer, Action<string, JObject> publisher)
{
    /// <summary>Opens the battle's way: its realtime channels, or the engine inside the client.</summary>
    public void OpenBattleCh(BattleVO battleVO, Action? onSuccess = null)
    {
        opener(battleVO, onSuccess);
        isRaid = battleVO.battleType == BattleVO.BattleType.RAID;
        battleCmdCh = BattleServer.Instance.FayeChannel.command($"{battleVO.id}");
    }

    public void CloseBattleCh()
    {
        closer();
        battleCmdCh = null;
    }

    /// <summary>Makes the engine's host. It outlives the scenes, and there is never more than one.</summary>
    public void InitLocalBattle()
    {
        DestroyLocalBattle();
        localBattle = new Node("<LocalBattle>", Stage.Current.Root).Add<LocalBattle>();
    }

    public void DestroyLocalBattle()
    {
        if (localBattle != null)
            localBattle.Node.Destroy();
        localBattle = null;
    }

    /// <summary>The special points of the rival; 0 when nobody fights.</summary>
    public float GetPvpEnemySpecialPoint() => localBattle != null ? localBattle.GetPvpEnemySpecialPoint : 0;

    private string? battleCmdCh;
    private LocalBattle? localBattle;
    private bool isRaid;

    private void Publish(JObject message)
    {
        message["publish_unixtime"] = Utils.UnixTimeMilSeconds() / 1000.0;
        if (!isRaid)
        {
            if (localBattle != null)
                localBattle.PublishMessage(message);
            return;
        }
        if (string.IsNullOrEmpty(battleCmdCh))
        {
            Utils.LogError("RealtimeBattleProxy: Cannot publishing!");
            return;
        }
        message["publish_timer"] = (int)(Stage.Current.Clock.Game * 1000);
        message["battle_message_id"] = ++App.core.battle_message_id;
        publisher(battleCmdCh, message);
    }

    private void PublishLogged(string prefix, JObject message)
    {
        var told = (JObject)message.DeepClone();
        // Whoever knows it can play in the player's place.
        told.Remove("client_id");
        Utils.Log(prefix + told.ToString(Formatting.None));
        Publish(message);
    }
}
