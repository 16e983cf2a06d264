using Orvane.VO;

namespace Scenes.InfluenceBattle;

/// <summary>The event for which alliances fight. It is open first; afterwards its results can still be seen.</summary>
public static class InfluenceEvent
{
    public static EventMasterVO? Open => Find(static row => row.isOpen);

    public static EventMasterVO? Closing => Find(static row => row.isClose);

    public static EventMasterVO? Shown => Find(static row => row.isOpen || row.isClose);

    private static EventMasterVO? Find(Predicate<EventMasterVO> isMeant) =>
        MasterVO.Instance.event_masters.Find(row => isMeant(row) && row.isIncludeClanEvent);
}
