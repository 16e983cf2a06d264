/*
 * Shows the ranking of one race at a time, with a tab for each race. Initialize passes the first
 * race's places to the base screen and builds the tabs. A tap on another tab asks the base screen
 * for that race and moves the highlight in the callback. The tabs, their list and currentTab
 * belong together and are rebuilt or cleared as one.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.SpeedRun;

/// <summary>The fastest of each race.</summary>
public sealed class SpeedRunRankingScreen : RankingScreen
{
    protected override RankingVO.KIND rankingKind => RankingVO.KIND.SPEED_RUN;

    /// <param name="result">The places of the first race.</param>
    public void Initialize(List<SpeedRunVO> speedRunVOs, RankingResultVO result, RankingMasterVO rankingMaster)
    {
        this.speedRunVOs = speedRunVOs;
        // The first race is read without a check, so the list must hold at least one. The result
        // has to belong to that race, since tab 0 is selected next.
        Initialize(result, speedRunVOs[0].code, rankingMaster);
        CreateTabList(0);
    }

    /// <param name="selected">Whose tab is shown.</param>
    public void CreateTabList(int selected)
    {
        // Old tabs go first, or the new ones would be added beside them.
        ClearTabList();
        createdTabs = speedRunVOs.ConvertAll(run =>
        {
            var tab = Dialogs.New<SpeedRunRankingTab>(_tabListContent);
            tab.Initialize(run, OnClickTab);
            return tab;
        });
        // The index follows the order of speedRunVOs and must be within it.
        UpdateSelectedTab(createdTabs[selected]);
    }

    public void ClearTabList()
    {
        createdTabs = [];
        _tabListContent.ClearChildren();
        currentTab = null;
    }

    public void UpdateSelectedTab(SpeedRunRankingTab selected)
    {
        currentTab = selected;
        // Every tab is set again, so the one chosen before loses its highlight without being
        // tracked.
        createdTabs.ForEach(tab => tab.SetSelected(tab == selected));
    }

    /// <summary>The tab comes forward with what it shows.</summary>
    public void OnClickTab(SpeedRunRankingTab tab)
    {
        // A tap on the current tab loads nothing. For another, currentTab changes only when the
        // callback runs, so until then the old tab stays marked.
        if (tab != currentTab)
            UpdateRewardOrRanking(tab.SpeedRunVO.code, () => UpdateSelectedTab(tab));
    }

    [Bound]
    private Node _tabListContent = null!;

    private List<SpeedRunVO> speedRunVOs = [];
    private List<SpeedRunRankingTab> createdTabs = [];
    private SpeedRunRankingTab? currentTab;
}

/// <summary>Leads to the places of one race.</summary>
public sealed class SpeedRunRankingTab : Component
{
    public SpeedRunVO SpeedRunVO { get; private set; } = null!;

    public void Initialize(SpeedRunVO speedRunVO, Action<SpeedRunRankingTab> onClick)
    {
        (SpeedRunVO, this.onClick) = (speedRunVO, onClick);
        _nameText.Text = speedRunVO.name;
    }

    public void SetSelected(bool isSelected)
    {
        Get<Image>()!.Picture = isSelected ? _chosenPicture : _usualPicture;
        _nameText.Colour = isSelected ? _chosenColour : _usualColour;
    }

    public void OnClick() => onClick?.Invoke(this);

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Picture _chosenPicture = null!,
        _usualPicture = null!;

    [Bound]
    private Colour _chosenColour,
        _usualColour;

    /// <summary>
    /// Null until Initialize; a tap before that does nothing.
    /// </summary>
    private Action<SpeedRunRankingTab>? onClick;
}
