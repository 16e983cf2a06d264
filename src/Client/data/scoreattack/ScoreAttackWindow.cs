using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>
/// The time of a score attack or of one of its terms. Unlike an event's, neither end belongs to it,
/// and without a readable start and end it never runs.
/// </summary>
public abstract class ScoreAttackWindow
{
    public string beginning_at;
    public string end_at;

    public DateTime BeginningAt => beginning_at.ToDateTimeOr(DateTime.MaxValue, unreadable: DateTime.MaxValue);

    public DateTime EndAt => end_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MinValue);

    public bool IsOpen
    {
        get
        {
            var now = App.Now;
            return BeginningAt < now && now < EndAt;
        }
    }
}
