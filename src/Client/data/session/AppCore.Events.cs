using Orvane.VO;

namespace Orvane.Core;

public partial class AppCore
{
    /// <summary>Counts the player's points in an event, from 0, where the event has any and the server has not told of them.</summary>
    public void CreateEventItemIfNeeded(EventMasterVO vo)
    {
        if (!eventItemVOs.Exists(row => row.event_code == vo.code) && vo.pointItem is { } points)
            eventItemVOs.Add(new(vo.code, points.code));
    }
}
