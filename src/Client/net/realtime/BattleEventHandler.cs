using Newtonsoft.Json.Linq;
using Orvane.Util;

namespace Orvane.Proxy.Faye;

/// <summary>Takes one battle message to the battle on the screen. There is none yet, so the message is only looked at and reported.</summary>
public sealed class BattleEventHandler
{
    /// <param name="eventName">"battleCh" for what all players hear, "playerBattleCh" for what only this one hears.</param>
    public BattleEventHandler(string eventName, JObject message)
    {
        Handled?.Invoke(eventName, message);
        if (message["data"] is not JObject data)
            Utils.Log("not contain data.");
        else if (!data.ContainsKey("info_type"))
            Utils.Log("not contain info_type.");
        else if (Handled is null)
            Utils.LogError("App.core.currentBattle is null.");
    }

    /// <summary>Whoever shows the battle.</summary>
    public static Action<string, JObject>? Handled { get; set; }
}
