/*
 * Builds a MessageVO from the message's data, files it in App.core's personal or general list by
 * its message_type, and then hands it to the callback, all within the constructor.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy.Faye;

/// <summary>A chat message. It is lost while nobody shows the chat.</summary>
public sealed class ChatEventHandler
{
    public ChatEventHandler(JObject message, Action<MessageVO>? onReceiveChatMessage)
    {
        if (message["data"] is not JObject data)
        {
            Utils.Log("not contain data.");
            return;
        }
        if (onReceiveChatMessage is null)
            return;
        var chat = App.proxy.messageProxy.BuildMessageVO(data);
        bool isPersonal = chat.message_type == (int)MessageVO.Kinds.Personal;
        (isPersonal ? App.core.personalMessageVOList : App.core.messageVOList).Add(chat);
        // Called last, so the list already holds the message.
        onReceiveChatMessage(chat);
    }
}
