namespace Orvane.Core;

/// <summary>What the player has already seen of each event.</summary>
public partial class EventStatus
{
    public static EventStatus Instance { get; set; } = new();

    public Dictionary<string, EventStatusData> event_status_dic = [];

    /// <summary>The state of the event; an event that has none yet gets one in which all is new.</summary>
    public EventStatusData GetEventState(string code)
    {
        if (!event_status_dic.TryGetValue(code, out var state))
            event_status_dic.Add(code, state = new EventStatusData());
        return state;
    }

    public partial class EventStatusData
    {
        public bool slope_new_flg = true;
        public bool top_new_flg = true;
    }
}
