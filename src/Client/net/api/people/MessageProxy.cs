using Newtonsoft.Json.Linq;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Chat messages.</summary>
public partial class MessageProxy : BaseProxy
{
    public MessageVO BuildMessageVO(JToken json)
    {
        var message = BuildVO<MessageVO>(json);
        if (Given(json["player"]))
            message.playerVOBase = BuildPlayerVOBase(json["player"]!);
        return message;
    }
}
