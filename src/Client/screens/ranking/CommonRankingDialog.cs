/*
 * Shows how players, alliances and teams stand in an event or an arena season. Create and
 * CreateForSeason ask rankingProxy for the results first; the dialog is built, initialized and
 * opened only when the answer comes. Initialize decides which tabs are there and whether an
 * earlier result can be chosen. After that each toggle goes through Choose, which changes target
 * or time, and ChangeVos draws again from these two fields and the stored results. The alliance
 * tab alone does not use the stored results: it asks clanProxy each time it is chosen.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Common;
using Scenes.InfluenceBattle;
using Scenes.Shared;

namespace Scenes.Ranking;

/// <summary>The ranking of an event: who is around the player, who is first, and how alliances and teams stand.</summary>
public sealed class CommonRankingDialog : DialogBase
{
    /// <summary>Fetches the event's ranking and shows it.</summary>
    public static void Create(EventMasterVO eventMaster, RankingVO.KIND kind)
    {
        var ranking = MasterVO.Instance.ranking_masters.Find(row => row.event_code == eventMaster.code && row.kind == (int)kind);
        // A ranking of all players must have its own row in the masters; any other kind may fall
        // back on the one the event itself carries.
        if (kind != RankingVO.KIND.ALL_PLAYERS)
            ranking ??= eventMaster.rankingMaster;
        if (ranking is null)
        {
            ShortMessage.Show("存在しないランキングです");
            return;
        }
        // A contest of teams is asked for with the codes of its teams, so the positions in the
        // answer are read as teams. Otherwise they are read as the present and the earlier result.
        if (eventMaster.isIncludeAnyTeamBattle)
            App.proxy.rankingProxy.LoadEventMultiCodesRankingResult(
                ranking.kind,
                TeamsOf(eventMaster).ConvertAll(team => team.code),
                null,
                Open
            );
        else
            App.proxy.rankingProxy.LoadEventRankingResult(ranking.kind, eventMaster.code, "-1", Open);

        void Open(List<RankingResultVO> results)
        {
            var dialog = Dialogs.New<CommonRankingDialog>();
            dialog.Initialize(results, kind, eventMaster);
            DialogManager.Open(dialog);
        }
    }

    /// <summary>Opens the ranking of a season of the arena, whether it belongs to an event or not.</summary>
    public static void CreateForSeason(PvpMasterVO season)
    {
        // A season outside any event has an empty event_code and is ranked under its own code.
        string code = season.event_code.Length > 0 ? season.event_code : season.code;
        App.proxy.rankingProxy.LoadEventRankingResult((int)RankingVO.KIND.PVP_EVENT, code, "-1", static results =>
        {
            var dialog = Dialogs.New<CommonRankingDialog>();
            // Its duels know neither alliances nor teams.
            dialog.Initialize(results, RankingVO.KIND.PVP_EVENT, new EventMasterVO { code = "" });
            DialogManager.Open(dialog);
        });
    }

    public void Initialize(List<RankingResultVO> results, RankingVO.KIND kind, EventMasterVO eventMaster)
    {
        (this.results, @event) = (results, eventMaster);
        bool hasTeams = kind == RankingVO.KIND.TEAM_BATTLE;
        bool hasClans = eventMaster.isIncludeClanEvent || eventMaster.isIncludeClanPvpEvent;
        _topButton.Node.Active = !hasTeams;
        _clanButton.Node.Active = hasClans;
        _teamOneButton.Node.Active = _teamTwoButton.Node.Active = hasTeams;
        // Zip pairs in order and stops at the shorter side, so a third team would get no tab.
        // TeamsOf gives the same order in which Create sends the codes, and Shown takes result 0
        // for the first tab and result 1 for the second.
        if (hasTeams)
            foreach (var (team, tab) in TeamsOf(eventMaster).Zip([_teamOneButton, _teamTwoButton]))
                tab.Word!.Text = team.toggleName;
        // The other result of a contest of teams is no earlier one.
        hasFormer = results.Count > 1 && kind != RankingVO.KIND.CLAN_PERSONAL && !eventMaster.isIncludeAnyTeamBattle;
        // Before any tap both fields hold the first value of their enum, so the first drawing is
        // the player's own place in the present result.
        ChangeVos();
    }

    public enum eNOWTIMECATEGORY
    {
        NOW,
        PREV,
    }

    /// <summary>
    /// PLAYER has to stay first: target is not set anywhere before the first tap and so starts with
    /// the value 0.
    /// </summary>
    public enum eTARGETCATEGORY
    {
        PLAYER,
        TOP,
        CLAN,
        TEAM_ONE,
        TEAM_TWO,
    }

    private void OnClickPlayerButton(bool on) => Choose(on, eTARGETCATEGORY.PLAYER);

    private void OnClickTopButton(bool on) => Choose(on, eTARGETCATEGORY.TOP);

    private void OnClickClanButton(bool on) => Choose(on, eTARGETCATEGORY.CLAN);

    private void OnClickTeamOneButton(bool on) => Choose(on, eTARGETCATEGORY.TEAM_ONE);

    private void OnClickTeamTwoButton(bool on) => Choose(on, eTARGETCATEGORY.TEAM_TWO);

    private void OnClickNowButton(bool on) => Choose(on, eNOWTIMECATEGORY.NOW);

    private void OnClickPrevButton(bool on) => Choose(on, eNOWTIMECATEGORY.PREV);

    [Bound]
    private CommonRankingScrollView _list = null!;

    [Bound]
    private RankingWinners _winners = null!;

    [Bound]
    private InfluencePictureManager _influencePicture = null!;

    [Bound]
    private Toggle _topButton = null!,
        _clanButton = null!,
        _teamOneButton = null!,
        _teamTwoButton = null!;

    [Bound]
    private Node _timeButtons = null!;

    /// <summary>
    /// What a position means depends on the event: one entry for each team in a contest of teams,
    /// otherwise 0 for the present and 1 for the earlier result.
    /// </summary>
    private List<RankingResultVO> results = [];
    private EventMasterVO @event = null!;
    private bool hasFormer;
    private eNOWTIMECATEGORY time;
    private eTARGETCATEGORY target;

    /// <summary>
    /// An event without a team section has no teams, and the empty list lets callers go on without
    /// a check.
    /// </summary>
    private static List<TeamMasterVO> TeamsOf(EventMasterVO eventMaster) =>
        eventMaster.teamSection is { } section
            ? MasterVO.Instance.team_masters.FindAll(team => team.event_section_code == section.code)
            : [];

    private void Choose(bool on, eTARGETCATEGORY target)
    {
        // The toggle that goes off reports too, with on false, and must not count as a choice. A
        // tap on the tab already shown would only load the same again.
        if (!on || this.target == target)
            return;
        this.target = target;
        ChangeVos();
    }

    private void Choose(bool on, eNOWTIMECATEGORY time)
    {
        if (!on || this.time == time)
            return;
        this.time = time;
        ChangeVos();
    }

    /// <summary>
    /// The chosen time outlives a change of tab: whoever looks at PREV, goes to the alliances and
    /// comes back sees PREV again.
    /// </summary>
    private void ChangeVos()
    {
        bool showsClans = target == eTARGETCATEGORY.CLAN;
        // Nobody keeps how alliances stood in the war before.
        _timeButtons.Active = hasFormer && !showsClans;
        _list.Node.Active = !showsClans;
        // The picture stays hidden until LoadClans has its answer, so that no older standing shows
        // in the meantime.
        _influencePicture.Node.Active = false;
        if (showsClans)
            LoadClans();
        else
            UpdateData();
    }

    private void LoadClans() =>
        App.proxy.clanProxy.GetRanking(
            (rank, clans) =>
            {
                // The answer may come when the dialog is gone or another tab is chosen; drawing
                // then would lay the picture over that tab's list.
                if (this == null || target != eTARGETCATEGORY.CLAN)
                    return;
                _influencePicture.Node.Active = true;
                _influencePicture.Initialize([.. clans.OrderBy(static clan => clan.ranking)]);
            },
            AppLoader.MODAL_TYPE.NORMAL
        );

    private void UpdateData()
    {
        var result = Shown();
        // The winners come from rankings on the player's tab as well. Without a result, or with
        // fewer than three places, the row is just shorter or empty.
        _winners.Show([.. (result?.rankings ?? []).Take(3).Select(place => new CommonRankingItemData(place, @event))]);
        // Only the player's tab reads self_rankings, the places around him; the other tabs list
        // the ranking from its top.
        var places = target == eTARGETCATEGORY.PLAYER ? result?.self_rankings : result?.rankings;
        _list.Fill((places ?? []).Select(place => new CommonRankingItemData(place, @event)));
        if (target == eTARGETCATEGORY.PLAYER)
            _list.ShowOwn();
    }

    /// <summary>The player's tab shows the team to which he belongs.</summary>
    private RankingResultVO? Shown() =>
        target switch
        {
            eTARGETCATEGORY.TEAM_ONE => results.ElementAtOrDefault(0),
            eTARGETCATEGORY.TEAM_TWO => results.ElementAtOrDefault(1),
            eTARGETCATEGORY.PLAYER when @event.isIncludeAnyTeamBattle => results.Find(static result => result.self_ranking is not null),
            _ => results.ElementAtOrDefault(time == eNOWTIMECATEGORY.PREV && results.Count > 1 ? 1 : 0),
        };
}
