/*
 * Loads and sends chat messages and turns the replies into records. Public messages and letters
 * are kept apart in App.core: Load replaces messageVOList, LoadPersonalMessage replaces
 * personalMessageVOList, each before its callback runs. CatchUpWithLetters stores nothing itself
 * but hands each letter to its caller, after comparing it with the letters already kept. The Build
 * methods attach the other player separately, since he arrives as a nested object.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Chat messages.</summary>
public sealed class MessageProxy : BaseProxy
{
    /// <summary>What has been said lately in all public channels.</summary>
    public void Load(Action? callback, Action? refused = null) =>
        loader.GetJSON(
            "/api/messages.json",
            callback: reply =>
            {
                // The lists are joined in the order of channels, not by time: everything from
                // "world" stands before anything from "guild". A channel that the reply leaves out
                // counts as empty.
                App.core.messageVOList = [.. channels.SelectMany(channel => BuildMessageVOList(reply[channel] ?? new JArray()))];
                callback?.Invoke();
            },
            errorCallback: TellAndTakeBack(refused)
        );

    /// <summary>What the player and another have written to each other.</summary>
    public void LoadPersonalMessage(int other_player_id, Action? callback) =>
        loader.PostJSON("/api/messages/personal_messages.json", new JObject { ["other_player_id"] = other_player_id }, reply =>
        {
            // Only one conversation is held at a time; loading another replaces it.
            App.core.personalMessageVOList = BuildMessageVOList(Required(reply, "personal"));
            callback?.Invoke();
        });

    /// <summary>With whom the player has talked.</summary>
    public void LoadPersonalChatMemberList(Action<List<ConversationVO>>? callback) =>
        loader.GetJSON("/api/messages/personal_chat_member_list.json", callback: reply => callback?.Invoke(BuildConversationVOs(reply)));

    /// <summary>
    /// What has been written to the player since then, one letter from each, as if he heard it now. Nobody sees that it is asked for, nor that it fails.
    /// </summary>
    public void CatchUpWithLetters(DateTime since, Action<MessageVO> heard) =>
        loader.GetJSON(
            "/api/messages/personal_chat_member_list.json",
            callback: reply =>
            {
                // Letters tell no seconds.
                var minute = since.AddTicks(-(since.Ticks % TimeSpan.TicksPerMinute));
                // With since at 12:34:56, minute is 12:34:00, so a letter marked 12:34 still
                // counts; compared with since itself it would be lost. Letters heard earlier in
                // that minute pass as well, which is why IsKnown is asked. The filter runs lazily:
                // each talk is checked after heard has dealt with those before it.
                foreach (var talk in BuildConversationVOs(reply).Where(talk => talk.parsed_time >= minute && !IsKnown(talk)))
                    heard(
                        new()
                        {
                            message_type = (int)MessageVO.Kinds.Personal,
                            playerVOBase = talk.playerVOBase,
                            receive_player_id = App.core.playerVO.id,
                            content = talk.last_message,
                            time = talk.time,
                        }
                    );
            },
            errorCallback: static _ => { },
            modal: AppLoader.MODAL_TYPE.NONE
        );

    private static bool IsKnown(ConversationVO talk) =>
        App.core.personalMessageVOList.Exists(message => message.time == talk.time && message.content == talk.content);

    /// <summary>Says something. A stamp is said with an empty text.</summary>
    public void Create(
        string content,
        MessageVO.Kinds kind,
        int guildID = 0,
        int group = 0,
        int receiverID = 0,
        string? teamCode = null,
        string? stampName = null,
        Action? callback = null
    )
    {
        var message = new JObject { ["content"] = content, ["kind"] = (int)kind };
        // The defaults mean "not given": such fields are left out of the request instead of being
        // sent as 0.
        if (guildID != 0)
            message["guild_id"] = guildID;
        if (group != 0)
            message["group"] = group;
        if (receiverID != 0)
            message["receiver_id"] = receiverID;
        if (!string.IsNullOrEmpty(teamCode))
            message["team_code"] = teamCode;
        // Only null leaves the stamp out, while for the team code an empty text does so too.
        if (stampName is not null)
            message["stamp_name"] = stampName;
        // The fields go inside a "message" object. The reply isn't read, so nothing is added to
        // messageVOList here.
        loader.PostJSON("/api/messages.json", new JObject { ["message"] = message }, _ => callback?.Invoke());
    }

    public List<MessageVO> BuildMessageVOList(JToken json) => [.. json.Select(BuildMessageVO)];

    public MessageVO BuildMessageVO(JToken json)
    {
        var message = BuildVO<MessageVO>(json);
        if (Given(json["player"]))
            message.playerVOBase = BuildPlayerVOBase(json["player"]!);
        return message;
    }

    public List<ConversationVO> BuildConversationVOs(JToken json) => [.. json.Select(BuildConversationVO)];

    /// <summary>
    /// The partner comes under "receive_player" here, not under "player" as in a message.
    /// </summary>
    public ConversationVO BuildConversationVO(JToken json)
    {
        var conversation = BuildVO<ConversationVO>(json);
        if (Given(json["receive_player"]))
            conversation.playerVOBase = BuildPlayerVOBase(json["receive_player"]!);
        return conversation;
    }

    /// <summary>
    /// These are the keys that Load looks up in the reply: a channel that isn't listed is never
    /// read, and the order here is the order of messageVOList.
    /// </summary>
    private static readonly string[] channels =
    [
        "world",
        "guild",
        "group",
        "beginner",
        "raid",
        "free",
        "event",
        "favorite",
        "disaster_raid",
        "team",
    ];
}
