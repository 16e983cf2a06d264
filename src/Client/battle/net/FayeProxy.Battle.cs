using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Proxy.Faye;
using Orvane.SceneController;
using Orvane.VO;
using BayeuxClient = global::Faye.Client;

namespace Orvane.Proxy;

// The channels of a battle. A raid has a connection of its own; every other battle runs in the client and needs none.
public sealed partial class FayeProxy
{
    /// <summary>The action runs when a raid's channels are open; a battle inside the client never calls it.</summary>
    public void OpenBattleCh(BattleVO battleVO, Action? onSuccess = null)
    {
        if (battleVO.battleType == BattleVO.BattleType.RAID)
            OpenRaidChs(battleVO, onSuccess);
        else
            App.proxy.realtimeBattleProxy.InitLocalBattle();
        CloseMatchingListCh();
        CloseChatCh();
    }

    public void CloseBattleCh()
    {
        OpenMatchingListCh();
        OpenChatCh();
        if (battleInfoCh is null)
            return;
        battleInfoCh = null;
        DisposeBattleClient();
    }

    /// <summary>Sends a command to the battle's server. A refusal ends the play.</summary>
    public void Publish(string channel, JObject message) => battleClient?.Publish(channel, message).Done(null, _ => TellOfRefusal());

    public RealtimeBattleProxy CreateRealtimeBattleProxy() => new(OpenBattleCh, CloseBattleCh, Publish);

    private string? battleInfoCh;

    private void OpenRaidChs(BattleVO battleVO, Action? onSuccess)
    {
        CreateBattleClientFor(battleVO);
        battleClient!.Subscribe(
            App.core.playerVO.player_battle_ch,
            static message => _ = new BattleEventHandler("playerBattleCh", message),
            () =>
            {
                battleInfoCh = BattleServer.Instance.FayeChannel.info($"{battleVO.id}");
                battleClient?.Subscribe(battleInfoCh, static message => _ = new BattleEventHandler("battleCh", message), onSuccess);
            }
        );
    }

    private void CreateBattleClientFor(BattleVO battleVO)
    {
        if (battleId is { } known && known != battleVO.id)
            DisposeBattleClient();
        battleId = battleVO.id;
        string? ownHost = battleVO.private_faye_url;
        battleClient ??= new BayeuxClient(string.IsNullOrEmpty(ownHost) ? ServerConfig.Instance.fayeHost ?? "" : ownHost, logger)
        {
            onTrigger = OnBattleTrigger,
        };
    }

    private volatile bool wasBattleLineCut;
    private volatile bool isBattleLineBack;

    /// <summary>Runs on the connection's thread.</summary>
    private void OnBattleTrigger(string eventName)
    {
        OnTrigger(eventName);
        if (eventName == "transport:down")
            wasBattleLineCut = true;
        else if (wasBattleLineCut || eventName == "transport:renewed")
            (wasBattleLineCut, isBattleLineBack) = (false, true);
    }

    private partial void CatchUpWithBattle()
    {
        // The game's own server could not begin again: nobody fights on there, and no answer will ever say so.
        if (battleClient is not null && ServerProcess.Current is { Failure: not null })
        {
            DisposeBattleClient();
            TellOfRefusal();
        }
        if (!isBattleLineBack)
            return;
        isBattleLineBack = false;
        App.core.currentRaidBattle?.CatchUp();
    }

    private static void TellOfRefusal() =>
        DialogManager.Open(
            ConfirmDialog.Build("サーバと切断", "サーバとの接続が切れました。 \nタイトル画面に戻ります。", App.ReturnToTitle, "決定")
        );
}
