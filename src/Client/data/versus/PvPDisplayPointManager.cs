using Orvane.Core;
using Orvane.VO;
using Rules.Protocol;

namespace Scenes.PvP;

/// <summary>The points that the player has earned in a season.</summary>
public static class PvPDisplayPointManager
{
    /// <summary>In an event of alliances its coins are what counts.</summary>
    public static int GetDisplayPoint(PvpMasterVO season)
    {
        if (season.event_master is not { isIncludeClanEvent: true } its)
            return DetailOf(season).point;
        App.core.CreateEventItemIfNeeded(its);
        return App.core.eventItemVOs.Find(item => item.event_code == its.code)?.num ?? 0;
    }

    /// <summary>From now on the points of the contest that is held are counted, also where it has no other points.</summary>
    public static void CountContest()
    {
        if (MasterVO.Instance.event_masters.Find(static row => row is { isIncludePvpEvent: true, isOpen: true }) is not { } contest)
            return;
        App.core.CreateEventItemIfNeeded(contest);
        var counted = App.core.eventItemVOs;
        if (
            !counted.Exists(row => row.event_code == contest.code)
            && MasterVO.Instance.item_masters.Find(row => row.kind == (int)ItemKind.EventDuelPoint && row.kind_code == contest.code)
                is { } points
        )
            counted.Add(new(contest.code, points.code));
    }

    /// <summary>Counts what a duel or a defence has brought. An event's coins are counted where they are added to what the player has.</summary>
    public static void AddEventRewardPoint(PvpMasterVO season, int points) => DetailOf(season).point += points;

    /// <summary>What a victory brings that counts in the season.</summary>
    public static ItemMasterVO? PointItemOf(PvpMasterVO season) =>
        season
            .dropItems.Select(static drop => MasterVO.Instance.ItemMasterDic.Find(drop.item_code))
            .FirstOrDefault(item => item?.kind_code == season.code);

    /// <summary>How much of what was won counts in the season: whatever has it as its <c>kind_code</c>.</summary>
    public static int PointsIn(PvpMasterVO season, IEnumerable<RewardItemVO> rewards) =>
        rewards.Where(reward => reward.item_master?.kind_code == season.code).Sum(static reward => reward.num);

    /// <summary>Where the player stands; a new record at his first visit.</summary>
    public static PvpDetailVO DetailOf(PvpMasterVO season)
    {
        var details = App.core.pvpDetailVOs;
        if (details.Find(row => row.pvp_code == season.code) is { } known)
            return known;
        var detail = new PvpDetailVO(season.code, season.event_code);
        details.Add(detail);
        return detail;
    }
}
