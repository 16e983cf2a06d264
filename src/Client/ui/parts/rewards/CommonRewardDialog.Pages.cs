/*
 * Handles the tabs of the reward dialog: each handler shows or hides its list through Turn, and
 * most also fill it when switched on. The team and alliance lists keep the rows they once got,
 * while the two point lists are filled again each time, with the points of that moment. Initialize
 * has to store the event and its kind before a tab is switched on, because the handlers read them.
 */
using Orvane.Core;
using Orvane.VO;
using KIND = Orvane.VO.RankingVO.KIND;

namespace Scenes.Common;

// Each tab shows its list. What a list needs is fetched when its tab is first switched on.
public partial class CommonRewardDialog
{
    /// <summary>
    /// Nothing to fill here: CreateCommonRewards does it before Initialize switches a tab on.
    /// </summary>
    private void OnChangeRankingToggle(bool on) => Turn(_rankingList, on);

    private void OnChangePointToggle(bool on)
    {
        Turn(_pointList, on);
        if (on)
            Fill(_pointList, @event.totalPointRewardMasters, OwnPoints());
    }

    private void OnChangeTeamBattleToggle(bool on)
    {
        Turn(_teamList, on);
        // Rows in the list mean it has been filled. A result without rows is therefore looked up
        // again next time.
        if (!on || _teamList.tableData.Count > 0 || @event.teamSection is not { } section)
            return;
        var rewards = MasterVO.Instance.team_reward_masters.FindAll(reward => reward.event_section_code == section.code);
        _teamList.Initialize(rewards.ConvertAll(reward => new TeamBattleRankingRewardListItemData { rankingReward = reward }), true);
    }

    private void OnChangeAllianceToggle(bool on)
    {
        Turn(_allianceList, on);
        if (!on || _allianceList.tableData.Count > 0 || @event.rankingMaster is not { } ranking)
            return;
        App.proxy.rankingProxy.LoadRankingRewards(ranking, @event.code, rewards =>
        {
            allianceRankingRewardList = rewards;
            // The dialog may have been closed while the request was under way.
            if (this != null)
                CreateAllianceRewards();
        });
    }

    private void OnChangeClanPointToggle(bool on)
    {
        Turn(_clanPointList, on);
        if (!on || !App.core.playerVO.belongToClan)
            return;
        // A reward without a section gives null here, which doesn't equal the event's code, so it
        // is left out.
        var rewards = MasterVO.Instance.event_section_reward_masters.FindAll(reward =>
            reward.isClanTotalPointReward && reward.section_master?.event_code == @event.code
        );
        // They are fetched one by one, and lie there until then.
        Fill(_clanPointList, rewards, App.core.playerVO.clan_last_received_point);
    }

    [Bound]
    private CommonPtRewardScrollView _pointList = null!,
        _clanPointList = null!;

    [Bound]
    private TeamBattleRewardScrollView _teamList = null!;

    [Bound]
    private CommonAllianceRewardScrollView _allianceList = null!;

    private void Turn(Component list, bool on)
    {
        // The page that goes makes no sound of its own.
        if (on)
            PalySlideSE();
        list.Node.Active = on;
    }

    private void PalySlideSE()
    {
        if (!isNonPlayFirst)
            SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SLIDE);
    }

    private static void Fill(CommonPtRewardScrollView list, List<EventSectionRewardMasterVO> rewards, int points) =>
        list.Fill(rewards.Select(reward => new CommonPtRewardListItemData(reward, points)));

    /// <summary>
    /// Kinds without a case count as 0 points, so no reward with a total above 0 is covered as
    /// received.
    /// </summary>
    private int OwnPoints() =>
        kind switch
        {
            KIND.CLAN_PERSONAL or KIND.ITEM_COLLECTION or KIND.ALL_PLAYERS => EventItems(null),
            KIND.TEAM_BATTLE => MasterVO.Instance.item_masters.Find(item => item.kind_code == @event.code && item.isTeamBattlePoint)
                is { } points
                ? EventItems(points.code)
                : 0,
            _ => 0,
        };

    /// <summary>
    /// With null the first owned entry of the event counts, whichever item it is; entries are not
    /// added up. Owning none gives 0.
    /// </summary>
    private int EventItems(string? item) =>
        App.core.eventItemVOs.Find(owned => owned.event_code == @event.code && (item is null || owned.item_code == item))?.num ?? 0;
}
