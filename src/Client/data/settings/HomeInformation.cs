using Orvane.Extensions;

namespace Orvane.Core;

/// <summary>Which notices of the home screen the player has marked as read.</summary>
public partial class HomeInformation : SavableSingleton<HomeInformation>, IPlayersOwn
{
    public List<int> ids = [];

    /// <summary>For each daily notice, by its id as text, when it was last shown.</summary>
    public Dictionary<string, string> displayDailys = [];

    public void Add(int id, bool isDisplayDaily)
    {
        if (!ids.Contains(id))
            ids.Add(id);
        if (isDisplayDaily)
            displayDailys[id.ToString()] = App.Now.ToString();
        Save();
    }

    public void Remove(int id)
    {
        if (ids.Remove(id))
            Save();
    }

    /// <summary>Whether the notice is done with: for good, or until the next daily reset.</summary>
    public bool IsCheckId(int id, bool isDisplayDaily)
    {
        if (!isDisplayDaily)
            return ids.Contains(id);
        if (!displayDailys.TryGetValue(id.ToString(), out var text))
            return false;

        var shown = text.ToDateTime(DateTime.MinValue);
        var reset = App.core.gameInfoVO.date_time_string_to_reset_day.ToDateTime(DateTime.MinValue);
        var boundary = shown.Date.AddHours(reset.Hour).AddMinutes(reset.Minute);
        return App.Now < (boundary < shown ? boundary.AddDays(1) : boundary);
    }
}
