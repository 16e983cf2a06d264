using Orvane.Core;
using Orvane.VO;
using Scenes.Ranking;

namespace Scenes.EventPage;

/// <summary>The event's raids, and on two more pages who has won them in the shortest time.</summary>
public sealed class EventPageRaid : Component
{
    /// <param name="banner">The event's picture for it, if there is one.</param>
    public void Initialize(EventPageManager manager, Picture? banner)
    {
        this.manager = manager;
        _leftGroup.Initialize(manager.masterVO, banner);
        OnClickRaidQuestListButton();
    }

    /// <summary>Wired to the pages' tabs, as are the two below.</summary>
    public void OnClickRaidQuestListButton() => CreateList(OpenQuestInfo, null, areaMaster?.scrollPos ?? 0);

    public void OnClickPlayerTimeAttackListButton() => App.proxy.rankingProxy.PlayerTimeAttackRankings(areaCodes, ShowTimes);

    public void OnClickTopTimeAttackListButton() => App.proxy.rankingProxy.TopTimeAttackRankings(areaCodes, ShowTimes);

    /// <param name="onTap">Gets the code of the raid.</param>
    /// <param name="times">Shows who was fastest there.</param>
    public void CreateList(Action<string> onTap, TimeAttackRankingResultVO? times, float scrolled = 0) =>
        _list.Show(masterVO, quest_lists, quest => onTap(quest.code), scrolled, times);

    public void OpenQuestInfo(string questCode)
    {
        if (areaMaster is { } area)
            area.scrollPos = _list.Scrolled;
        manager.ChangeQuestInfoState(questCode);
    }

    public void OpenRankingPopUp(string questCode) => _raidRanking.ShowDailogDirect(MasterVO.Instance.QuestMasterDic[questCode]);

    public void UpdateItemPoint() => _leftGroup.UpdateItemPoint();

    public void Show()
    {
        UpdateItemPoint();
        Node.Active = true;
    }

    public void Hide() => Node.Active = false;

    protected override void OnCreated()
    {
        Wire(_raidQuestListTab, OnClickRaidQuestListButton);
        Wire(_playerTimeAttackListTab, OnClickPlayerTimeAttackListButton);
        Wire(_topTimeAttackListTab, OnClickTopTimeAttackListButton);
    }

    [Bound]
    private EventPageQuestLeftGroup _leftGroup = null!;

    [Bound]
    private EventQuestList _list = null!;

    [Bound]
    private Toggle _raidQuestListTab = null!,
        _playerTimeAttackListTab = null!,
        _topTimeAttackListTab = null!;

    [Bound]
    private RaidRanking _raidRanking = null!;

    private EventPageManager manager = null!;

    private EventMasterVO masterVO => manager.masterVO;

    private AreaMasterVO? areaMaster => MasterVO.Instance.area_masters.Find(row => row.event_code == masterVO.code);

    /// <summary>Events with coins or teams have raids of their own; the others those of the alliances. Once all is over, their times can still be seen.</summary>
    private List<QuestMasterVO> quest_lists
    {
        get
        {
            bool hasOwn = masterVO.isIncludeItemEvent || masterVO.isIncludeAnyTeamBattle;
            int kind = (int)(hasOwn ? QuestMasterVO.KIND.EVENT_STORY : QuestMasterVO.KIND.INFLUENCE_RAID);
            return MasterVO.Instance.quest_masters.FindAll(quest =>
                quest.isRaid
                && quest.kind == kind
                && quest.areaMaster.event_code == masterVO.code
                && (masterVO.isClose || quest.IsAvailable())
            );
        }
    }

    private List<string> areaCodes => [.. quest_lists.Select(static quest => quest.area_code).Distinct()];

    private static void Wire(Toggle tab, Action show) =>
        tab.Change.Add(isOn =>
        {
            if (isOn)
                show();
        });

    private void ShowTimes(TimeAttackRankingResultVO times)
    {
        if (this != null && !_raidQuestListTab.IsOn)
            CreateList(OpenRankingPopUp, times);
    }
}
