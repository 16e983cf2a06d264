using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using KIND = Orvane.VO.RankingVO.KIND;

namespace Scenes.Common;

/// <summary>What an event pays out: for places, for points, to teams and to alliances, one page for each.</summary>
public sealed partial class CommonRewardDialog : DialogBase
{
    /// <summary>Opens it for an event. What its places give is asked for first.</summary>
    public static void Create(EventMasterVO eventMaster, KIND kind)
    {
        var ranking = RankingOf(eventMaster, kind);
        if (ranking is null)
            Open(kind, eventMaster, []);
        else
            Load(ranking, eventMaster, kind, eventMaster.isIncludeAnyTeamBattle ? TeamCode(eventMaster) : eventMaster.code);
    }

    /// <summary>Opens the rewards of an event of alliances; nothing opens when it has no ranking.</summary>
    public static void CreateForClan(EventMasterVO eventMaster, KIND kind)
    {
        // The alliances' own ranking has a page of its own.
        if ((RankingOf(eventMaster, KIND.ALL_PLAYERS) ?? eventMaster.rankingMaster) is { } ranking)
            Load(ranking, eventMaster, kind, eventMaster.code);
    }

    public void Initialize(KIND kind, EventMasterVO eventMaster, List<RankingRewardMasterVO> rankingRewards)
    {
        this.kind = kind;
        @event = eventMaster;
        bool hasRanking = rankingRewards.Count > 0;
        bool isForClans = eventMaster.isIncludeClanEvent || eventMaster.isIncludeClanPvpEvent;
        if (isForClans && !hasRanking)
            Utils.LogWarning("rankingRewardListの中身がありません");
        _rankingToggle.Node.Active = hasRanking;
        _pointToggle.Node.Active = kind != KIND.CLAN || !hasRanking;
        _teamToggle.Node.Active = !isForClans && eventMaster.isIncludeAnyTeamBattle;
        _allianceToggle.Node.Active = _clanPointToggle.Node.Active = isForClans && hasRanking;
        rankingRewardList = rankingRewards;
        CreateCommonRewards();
        (hasRanking ? _rankingToggle : _pointToggle).IsOn = true;
        isNonPlayFirst = false;
    }

    /// <summary>Lists what each place brings.</summary>
    public void CreateCommonRewards() => _rankingList.Initialize(Rows(rankingRewardList), fixedPosition: true);

    /// <summary>Lists what each place of an alliance brings, as the server has told.</summary>
    public void CreateAllianceRewards() => _allianceList.Initialize(Rows(allianceRankingRewardList), fixedPosition: true);

    private static RankingMasterVO? RankingOf(EventMasterVO eventMaster, KIND kind) =>
        MasterVO.Instance.ranking_masters.Find(row => row.event_code == eventMaster.code && row.kind == (int)kind);

    private static void Load(RankingMasterVO ranking, EventMasterVO eventMaster, KIND kind, string kindCode) =>
        App.proxy.rankingProxy.LoadRankingRewards(ranking, kindCode, rewards => Open(kind, eventMaster, rewards));

    private static void Open(KIND kind, EventMasterVO eventMaster, List<RankingRewardMasterVO> rewards)
    {
        var dialog = Dialogs.New<CommonRewardDialog>();
        dialog.Initialize(kind, eventMaster, rewards);
        DialogManager.Open(dialog);
    }

    /// <summary>The player's team in the event; the first one for those who have not joined any.</summary>
    private static string TeamCode(EventMasterVO eventMaster)
    {
        string section = eventMaster.teamSection!.code;
        return App.core.playerVO.team_members?.Find(member => member.myTeamMaster?.event_section_code == section)?.team_code
            ?? MasterVO.Instance.team_masters.Find(team => team.event_section_code == section)?.code
            ?? eventMaster.code;
    }

    [Bound]
    private Toggle _rankingToggle = null!,
        _pointToggle = null!,
        _teamToggle = null!,
        _allianceToggle = null!,
        _clanPointToggle = null!;

    [Bound]
    private CommonRankingRewardScrollView _rankingList = null!;

    private KIND kind;
    private EventMasterVO @event = null!;
    private List<RankingRewardMasterVO> rankingRewardList = [],
        allianceRankingRewardList = [];

    /// <summary>The first page comes without a sound.</summary>
    private bool isNonPlayFirst = true;

    private static List<CommonRankingRewardListItemData> Rows(List<RankingRewardMasterVO> bands) =>
        bands.ConvertAll(band => new CommonRankingRewardListItemData { rankingReward = band });
}
