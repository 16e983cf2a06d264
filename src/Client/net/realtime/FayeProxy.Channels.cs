using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Proxy.Faye;
using Orvane.Util;

namespace Orvane.Proxy;

// The channels of the main connection.
public sealed partial class FayeProxy
{
    public const string WORLD_CHAT_CH = "/chat/world";
    public const string BEGINNER_CHAT_CH = "/chat/beginner";
    public const string RAID_CHAT_CH = "/chat/raid";
    public const string FREE_CHAT_CH = "/chat/free";
    public const string EVENT_CHAT_CH = "/chat/event";
    public const string FAVORITE_CHAT_CH = "/chat/favorite";
    public const string DISASTER_RAID_CHAT_CH = "/chat/disaster_raid";

    public void OpenPlayerCh(Action? onSuccess = null) =>
        client?.Subscribe(App.core.playerVO.player_ch, static message => _ = new PlayerEventHandler(message), onSuccess);

    public void ClosePlayerCh()
    {
        if (App.core.playerVO.player_ch is { Length: > 0 } channel)
            client?.Unsubscribe(channel, _ => Utils.Log("Unsubscribe player_ch: " + channel));
    }

    /// <summary>Listens to the rooms that look for members. The action runs once for each list: the general one, and that of the clan.</summary>
    public void OpenMatchingListCh(Action? onSuccess = null)
    {
        ClearMatchingList();
        foreach (string channel in MatchingListChs())
            client?.Subscribe(channel, message => OnMatchingEvent(MatchingEventHandler.MATCHING_LIST_EVENT, message), onSuccess);
    }

    public void CloseMatchingListCh()
    {
        ClearMatchingList();
        foreach (string channel in MatchingListChs())
            client?.Unsubscribe(channel);
    }

    /// <summary>
    /// Asks for all chat channels that are the player's, and does not wait for the answers. What was written to him while they were closed he hears now.
    /// </summary>
    public void OpenChatCh(Action? onOpened = null)
    {
        string[] everybodys =
        [
            WORLD_CHAT_CH,
            BEGINNER_CHAT_CH,
            RAID_CHAT_CH,
            FREE_CHAT_CH,
            EVENT_CHAT_CH,
            FAVORITE_CHAT_CH,
            DISASTER_RAID_CHAT_CH,
        ];
        client?.Subscribe(everybodys.Concat(OwnChatChs()), message => _ = new ChatEventHandler(message, onReceiveChatMessage));
        if (client is not null && chatClosedAt is { } since)
            App.proxy.messageProxy.CatchUpWithLetters(since, letter => onReceiveChatMessage?.Invoke(letter));
        chatClosedAt = null;
        onOpened?.Invoke();
    }

    /// <summary>Leaves the chat for a battle, or for the choice of an alliance. The channels that stay open are quiet ones.</summary>
    public void CloseChatCh()
    {
        // It may be closed already: what was written since the first time is still to be heard.
        chatClosedAt ??= App.Now;
        foreach (string channel in (string[])[WORLD_CHAT_CH, BEGINNER_CHAT_CH, .. OwnChatChs()])
            client?.Unsubscribe(channel);
    }

    public static string MatchingCh(int matchingId) => $"/matching/{matchingId}";

    public void OpenMatchingCh(int matchingId) =>
        client?.Subscribe(MatchingCh(matchingId), message => OnMatchingEvent(MatchingEventHandler.MATCHING_INFO_EVENT, message));

    public void CloseMatchingCh(int matchingId) => client?.Unsubscribe(MatchingCh(matchingId));

    /// <summary>Listens again to the room and the hunt in which the player is: a new connection knows neither.</summary>
    public void ReopenPlaces()
    {
        if (App.core.currentMatchingVO is { } room)
            OpenMatchingCh(room.id);
        if (guildCh is { } hunt)
            ListenToGuild(hunt);
    }

    public void OpenSystemCh(Action? onSuccess = null) =>
        client?.Subscribe(
            "/system",
            message => _ = new SystemEventHandler(message, onHomeBannerChange, onHomeInformationChange),
            onSuccess
        );

    public void OpenGuildCh(int guildId, Action? onSuccess = null)
    {
        guildCh = $"/guilds/{guildId}";
        ListenToGuild(guildCh, onSuccess);
    }

    public void CloseGuildCh()
    {
        if (guildCh is { } channel)
            client?.Unsubscribe(channel, _ => Utils.Log("guild unsubscribe: " + channel));
        guildCh = null;
    }

    private static void ClearMatchingList()
    {
        App.core.currentMatchingList.Clear();
        App.core.UpdateExistenceMatchingList();
    }

    private static IEnumerable<string> MatchingListChs() => Named("/matching/list/general", App.core.playerVO.clan_raid_ch);

    private static IEnumerable<string> OwnChatChs()
    {
        var player = App.core.playerVO;
        return Named(player.clan_chat_ch, player.player_private_chat_ch, player.team_chat_ch);
    }

    /// <summary>A player without a clan or a team has no channel for it.</summary>
    private static IEnumerable<string> Named(params string?[] channels) => channels.Where(channel => !string.IsNullOrEmpty(channel))!;

    private void ListenToGuild(string channel, Action? onSuccess = null) =>
        client?.Subscribe(channel, static message => _ = new GuildEventHandler(message), onSuccess);

    private string? guildCh;
    private DateTime? chatClosedAt;

    private void OnMatchingEvent(string eventName, JObject message) =>
        _ = new MatchingEventHandler(
            eventName,
            message,
            onUpdateMember,
            onRoomCountChange,
            onStampReceive,
            onChangePartyReceive,
            onBattleStart
        );
}
