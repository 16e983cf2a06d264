using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>Decorations of the home screen. They need both a start and an end, and the end itself no longer belongs to their time.</summary>
public class HomeLayoutMasterVO : TerminableVO
{
    public string code;
    public List<HomeLayoutGraphicMasterVO> home_layout_graphic_masters;

    public DateTime BeginningAt => beginning_at.ToDateTimeOr(DateTime.MaxValue, unreadable: DateTime.MaxValue);

    public DateTime EndAt => end_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MinValue);

    /// <param name="now">The device's own time where none is given.</param>
    public override bool IsAvailable(DateTime now = default)
    {
        now = now == default ? App.Clock.GetLocalNow().DateTime : now;
        return BeginningAt <= now && now < EndAt;
    }
}
