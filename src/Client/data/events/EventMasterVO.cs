using System.Globalization;
using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>
/// An event for a limited time. Its sections open one after another; each brings its own buttons, rewards and stories.
/// All answers are worked out anew at each read, since sections open and close while the game runs.
/// </summary>
public partial class EventMasterVO : TerminableVO
{
    public string code;
    public string name;
    public string image_name;

    /// <summary>Until when results and rewards can still be seen; empty for ever.</summary>
    public string close_at;
    public string score_attack_code;

    public DateTime closeAt
    {
        get => close_at.ToDateTimeOr(DateTime.MaxValue, unreadable: DateTime.MinValue);
        set => close_at = value.ToString(CultureInfo.InvariantCulture);
    }

    public bool isOpen => IsAvailable();

    public bool isView => IsBetween(beginningAt, closeAt);

    /// <summary>Over, but still to be seen. The last moment of the event belongs to both phases.</summary>
    public bool isClose => IsBetween(endAt, closeAt);

    public bool isEnd => closeAt < App.Now;

    public static bool IsOpenAnyEvent() => MasterVO.Instance.event_masters.Exists(row => row.isOpen);

    private static bool IsBetween(DateTime first, DateTime last)
    {
        var now = App.Now;
        return first <= now && now <= last;
    }
}
