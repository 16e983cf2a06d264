using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.Ranking;
using Scenes.World;

namespace Scenes.Raid;

/// <summary>The page with the raids of a group: to be opened, or with the times in which they were won.</summary>
public sealed class RaidMakeQuestListManager : Component
{
    public enum RaidDataToggleKind
    {
        Nomal = 0,
        MyRecord = 1,
        BestTime = 2,
    }

    /// <param name="groupCode">Whose raids are shown; empty for all but those of the alliances' war.</param>
    /// <param name="firstQuestCode">The one at the top; empty for the first of all.</param>
    public void Initialized(string groupCode, string firstQuestCode)
    {
        selectRaidGroupCode = groupCode;
        currentToggleKind = RaidDataToggleKind.Nomal;
        // One lies over the other.
        _raidSortBalloon.Initialize(FilterInitSort, _raidFilterBalloon.Hide);
        _raidFilterBalloon.Initialize(FilterInitSort, _raidSortBalloon.Hide);
        // A group has too few to hide any.
        _raidFilterBalloon.Node.Active = groupCode.Length == 0;
        SetRows(null);
        ShowRows(toTop: true);
        for (int place = 0; place < _toggles.Length; place++)
        {
            var kind = (RaidDataToggleKind)place;
            _toggles[place].Change.Clear();
            _toggles[place].IsOn = kind == currentToggleKind;
            _toggles[place].Change.Add(isOn => OnClickTab(isOn, kind));
        }
        if (firstQuestCode.Length > 0)
            ListFirstPosition(firstQuestCode);
    }

    /// <summary>Those that the player can enter today.</summary>
    public List<QuestMasterVO> QuestMasterVOs =>
        MasterVO.Instance.quest_masters.FindAll(quest =>
            (
                selectRaidGroupCode.Length > 0
                    ? quest.raid_group_code == selectRaidGroupCode
                    : quest.isRaid && quest.kind != (int)QuestMasterVO.KIND.INFLUENCE_RAID
            )
            && quest.IsAvailable()
            && quest.ableToEnterWeekly
        );

    public void QuestListClickAction(string code)
    {
        if (currentToggleKind == RaidDataToggleKind.Nomal)
            OpenQuestInfo(code);
        else
            OpenRankingPopUp(code);
    }

    /// <summary>Turns to a tab as if the player had tapped it.</summary>
    public void TurnTo(RaidDataToggleKind kind)
    {
        for (int place = 0; place < _toggles.Length; place++)
            _toggles[place].IsOn = place == (int)kind;
    }

    /// <param name="times">None for the quests themselves.</param>
    public void OnValueChangeAction(RaidDataToggleKind kind, TimeAttackRankingResultVO? times)
    {
        if (this == null)
            return;
        currentToggleKind = kind;
        SetRows(times);
        ShowRows(toTop: false);
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SLIDE);
    }

    public void FilterInitSort() => ShowRows(toTop: false);

    public void OpenQuestInfo(string code) => _questInfoScreenContainer.Open(code, viewjoin: false, null, null);

    public void OpenRankingPopUp(string code) => _raidRanking.ShowDailogDirect(MasterVO.Instance.QuestMasterDic[code]);

    public void ListFirstPosition(string code)
    {
        int row = _questView.tableData.FindIndex(row => row._questMaster.code == code);
        // A group's list shows it in the middle, between its neighbours.
        if (selectRaidGroupCode.Length > 0)
            row -= _questView.raneNum;
        row = Math.Max(0, row);
        _questView.setFirstVerticalPosition((_questView.GetCellHeightAtIndex(row) + _questView.spacingHeight) * row);
    }

    public void CheckTutorial()
    {
        bool isLesson = _questView.tableData is [{ _questMaster.code: TutorialDatas.TUTORIAL_RAID_CODE }, ..];
        if (isLesson && !App.core.playerVO.hasFoughtFirstRaid && _questView.Cells.First is { } first)
            TutorialPlayer.instance.modal.PointAt(first.Value.Get<Button>()!);
    }

    [Bound]
    private WorldQuestScrollView _questView = null!;

    [Bound]
    private RaidSortBalloon _raidSortBalloon = null!;

    [Bound]
    private RaidFilterBalloon _raidFilterBalloon = null!;

    [Bound]
    private QuestInfoScreenContainer _questInfoScreenContainer = null!;

    [Bound]
    private RaidRanking _raidRanking = null!;

    [Bound]
    private Node _emptyText = null!,
        _filteredText = null!;

    /// <summary>In the order of their kinds.</summary>
    [Bound]
    private Toggle[] _toggles = null!;

    private string selectRaidGroupCode = "";
    private RaidDataToggleKind currentToggleKind;

    /// <summary>As they stand in the rows.</summary>
    private List<WorldQuestListItemData> currentQuestListItemDatas = [];

    private void OnClickTab(bool isOn, RaidDataToggleKind kind)
    {
        if (!isOn)
            return;
        var areas = RankedQuestVOs.ConvertAll(static quest => quest.area_code);
        if (kind == RaidDataToggleKind.Nomal)
            OnValueChangeAction(kind, null);
        else if (kind == RaidDataToggleKind.MyRecord)
            App.proxy.rankingProxy.PlayerTimeAttackRankings(areas, times => OnValueChangeAction(kind, times));
        else
            App.proxy.rankingProxy.TopTimeAttackRankings(areas, times => OnValueChangeAction(kind, times));
    }

    /// <summary>Without a group those of event stories have their times elsewhere.</summary>
    private List<QuestMasterVO> RankedQuestVOs => selectRaidGroupCode.Length > 0 ? QuestMasterVOs : QuestMasterVO.GetRaidQuestVOs();

    private void SetRows(TimeAttackRankingResultVO? times) =>
        currentQuestListItemDatas = [
            .. (times is null ? QuestMasterVOs : RankedQuestVOs)
                .Where(RoomNews.IsShown)
                .Select(quest => new WorldQuestListItemData(quest, () => QuestListClickAction(quest.code), times)),
        ];

    private void ShowRows(bool toTop)
    {
        var rows = currentQuestListItemDatas;
        if (_raidFilterBalloon.Node.Active)
            rows = _raidFilterBalloon.GetFilteredList(rows);
        _questView.Init(_raidSortBalloon.GetSortedList(rows), updatecontests: toTop);
        // Some come on certain days of the week only.
        _emptyText.Active = currentQuestListItemDatas.Count == 0;
        _filteredText.Active = rows.Count == 0 && !_emptyText.Active;
    }
}
