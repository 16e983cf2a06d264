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

    public bool HasClient => _client is not null;

    /// <summary>Something that was sent is not answered yet.</summary>
    public bool IsAnswerDue => _client is { IsAnswerDue: true } || _battleClient is { IsAnswerDue: true };

    /// <summary>Makes the main connection anew, to the server that the login has named.</summary>
    public void CreateClient()
    {
        string host = ServerConfig.Instance.fayeHost ?? "";
        Utils.Log("App.serverConfig.fayeHost:" + host);
        _client?.Dispose();
        _client = new BayeuxClient(host, logger) { onTrigger = OnTrigger };
    }

    /// <summary>Delivers what has arrived since the last frame.</summary>
    public void HandleMessage()
    {
        _client?.HandleMessage();
        _battleClient?.HandleMessage();
        CatchUpWithBattle();
    }

    public void Disconnect()
    {
        DisposeBattleClient();
        _client?.Disconnect();
    }

    public void DisposeBattleClient()
    {
        _battleClient?.Disconnect();
        _battleClient?.Dispose();
        _battleClient = null;
        battleId = null;
    }

    public void Dispose()
    {
        Disconnect();
        _client?.Dispose();
        _client = null;
    }

    /// <summary>What the server has told meanwhile may be lost.</summary>
    private partial void CatchUpWithBattle();

    private static readonly BayeuxLogger logger = new(BayeuxLogger.LogLevel.Fatal);

    private BayeuxClient? _client;
    private BayeuxClient? _battleClient;

    /// <summary>The battle that <see cref="_battleClient"/> belongs to.</summary>
    private int? battleId;

    private static void OnTrigger(string eventName)
    {
        if (eventName == "transport:up")
            Utils.Log("Faye: CONNECTION:UP");
        else if (eventName == "transport:down")
            Utils.LogWarning("Faye: CONNECTION:DOWN");
    }
}
