using Orvane.Core;
using Orvane.Util;
using Orvane.VO;
using BayeuxClient = global::Faye.Client;
using BayeuxLogger = global::Faye.Logger;

namespace Orvane.Proxy;

/// <summary>
/// Owns the live connections: the main one, open from the login to the end, and one to the server of a raid's battle. Screens hear what arrives
/// by setting the actions below.
/// </summary>
public sealed partial class FayeProxy : BaseProxy
{
    /// <summary>Members or comment of a listed room have changed.</summary>
    public Action? onUpdateMember;

    /// <summary>Rooms have come or gone.</summary>
    public Action? onRoomCountChange;

    /// <summary>A player of the room shows a stamp: his id and its name.</summary>
    public Action<int, string>? onStampReceive;

    /// <summary>Another member has changed his party or is ready.</summary>
    public Action<RaidPlayerVO>? onChangePartyReceive;

    /// <summary>The room's battle begins.</summary>
    public Action? onBattleStart;

    public Action<List<HomeBannerVO>>? onHomeBannerChange;

    public Action<List<HomeInformationVO>, bool>? onHomeInformationChange;

    public Action<MessageVO>? onReceiveChatMessage;

    public bool HasClient => client is not null;

    /// <summary>Something that was sent is not answered yet.</summary>
    public bool IsAnswerDue => client is { IsAnswerDue: true } || battleClient is { IsAnswerDue: true };

    /// <summary>Makes the main connection anew, to the server that the login has named.</summary>
    public void CreateClient()
    {
        string host = ServerConfig.Instance.fayeHost ?? "";
        Utils.Log("App.serverConfig.fayeHost:" + host);
        client?.Dispose();
        client = new BayeuxClient(host, logger) { onTrigger = OnTrigger };
    }

    /// <summary>Delivers what has arrived since the last frame.</summary>
    public void HandleMessage()
    {
        client?.HandleMessage();
        battleClient?.HandleMessage();
        CatchUpWithBattle();
    }

    public void Disconnect()
    {
        chatClosedAt = null;
        DisposeBattleClient();
        client?.Disconnect();
    }

    /// <summary>The session is over. Whoever has disconnected has left nothing that would have to be forgotten.</summary>
    public void Reset() { }

    public void DisposeBattleClient()
    {
        battleClient?.Disconnect();
        battleClient?.Dispose();
        battleClient = null;
        battleId = null;
    }

    public void Dispose()
    {
        Disconnect();
        client?.Dispose();
        client = null;
    }

    /// <summary>What the server has told meanwhile may be lost.</summary>
    private partial void CatchUpWithBattle();

    private static readonly BayeuxLogger logger = new(BayeuxLogger.LogLevel.Fatal);

    private BayeuxClient? client;
    private BayeuxClient? battleClient;

    /// <summary>The battle that <see cref="battleClient"/> belongs to.</summary>
    private int? battleId;

    private static void OnTrigger(string eventName)
    {
        if (eventName == "transport:up")
            Utils.Log("Faye: CONNECTION:UP");
        else if (eventName == "transport:down")
            Utils.LogWarning("Faye: CONNECTION:DOWN");
    }
}
