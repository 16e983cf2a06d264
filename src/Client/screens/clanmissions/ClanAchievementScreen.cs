using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.Achievement;
using Scenes.Shared;
using static Orvane.VO.AchievementMasterVO;

namespace Scenes.Home.ClanAchievement;

/// <summary>What the player's alliance does together while it is at war: a tab for each period, a row for each kind of work.</summary>
public sealed class ClanAchievementScreen : ScreenBase
{
    /// <param name="clanBattleCode">The war, which has its event's code.</param>
    public void Initialize(string clanBattleCode)
    {
        this.clanBattleCode = clanBattleCode;
        achievementMasters = MasterVO.Instance.achievement_masters.FindAll(static row =>
            row.kind is >= KIND_CLAN_LIMIT_BREAK_COUNT and <= KIND_CLAN_RAID_KIND
        );
        _clan.Set(App.core.playerVO.clan_code);
        SetNpcAndMessage();
        CreatePeriodTab();
    }

    public List<ClanPeriodMasterVO> clanPeriodMasters =>
        field ??= MasterVO.Instance.clan_period_masters.FindAll(row => row.clan_battle_code == clanBattleCode);

    /// <summary>Whoever looks after the war speaks for its present period.</summary>
    public void SetNpcAndMessage()
    {
        if (clanPeriodMasters.Find(static row => row.IsAvailable()) is not { } period)
            return;
        var npc = MasterVO.Instance.npc_masters.First(row => row.code == period.npc_code);
        _npcImage.ShowWhenLoaded(npc.ShopFacePath);
        _npcName.Text = npc.name;
        _message.Text = period.npc_message.Replace(GameInfoVO.PLAYER_NAME_REPLACEMENT, App.core.playerVO.NameInTexts);
    }

    /// <summary>The tabs run from the earliest period to the latest; that of now is open.</summary>
    public void CreatePeriodTab()
    {
        var tabs = clanPeriodMasters.GroupBy(static row => row.tab_group_code).Select(Tab).OrderBy(static tab => tab.beginningDateTime);
        foreach (var tab in tabs)
        {
            var made = _tabPrefab.Node.Copy(_tabPrefab.Node.Parent).Get<ClanPeriodTab>()!;
            made.Node.Active = true;
            made.Initialize(tab, _tabToggleGroup);
        }
    }

    /// <summary>Shows the missions of a period, or its picture when it has none.</summary>
    public void UpdateContent(ClanPeriodTabData data)
    {
        var missions = achievementMasters.FindAll(row => row.beginningAt == data.beginningDateTime && row.endAt == data.endDateTime);
        _titleContent.Active = missions.Count == 0;
        _clanListScrollView.Node.Active = missions.Count > 0;
        if (missions.Count == 0)
        {
            _titleImage.ShowWhenLoaded(AssetBundlePaths.clan_achievement_title_path + data.image_name);
            return;
        }
        _clanListScrollView.Init([
            .. missions
                .GroupBy(static row => row.group_code)
                .Select(CurrentStep)
                .OrderBy(IsReceived)
                .Select(row => new AchievementListItemData(row, ShowTarget, isPurchasedBattlePass: false)),
        ]);
    }

    public void OpenLimitBreakInfo(string abilityCode) => MissionTargets.OpenSkill(abilityCode);

    /// <param name="nameGroup">Common to all forms of the enemy.</param>
    public void OpenRaidEnemyUnitScreen(string nameGroup) => MissionTargets.OpenRaid(nameGroup);

    public void OnClickReturnButton() => ScreenManager.Return();

    [Bound]
    private ClanAchievementScrollView _clanListScrollView = null!;

    /// <summary>Hidden; each period gets a copy beside it.</summary>
    [Bound]
    private ClanPeriodTab _tabPrefab = null!;

    [Bound]
    private ToggleGroup _tabToggleGroup = null!;

    [Bound]
    private Node _titleContent = null!;

    [Bound]
    private Image _titleImage = null!,
        _npcImage = null!;

    [Bound]
    private Label _npcName = null!,
        _message = null!;

    [Bound]
    private ClanInfo _clan = null!;

    private string clanBattleCode = "";
    private List<AchievementMasterVO> achievementMasters = [];

    /// <summary>Periods of one group share a tab, which lasts as long as all of them.</summary>
    private ClanPeriodTabData Tab(IGrouping<string, ClanPeriodMasterVO> periods)
    {
        var first = periods.First();
        return new(
            periods.Min(static row => row.beginningAt),
            periods.Max(static row => row.endAt),
            first.image_name,
            first.tab_name,
            UpdateContent
        );
    }

    /// <summary>The smallest step that is still to be done; the largest when all are.</summary>
    private static AchievementMasterVO CurrentStep(IEnumerable<AchievementMasterVO> steps) =>
        steps.Where(static row => !IsReceived(row)).MinBy(static row => row.kind_amount) ?? steps.MaxBy(static row => row.kind_amount)!;

    private static bool IsReceived(AchievementMasterVO mission) => mission.status == (int)AchievementVO.STATUS.COMPLETED;

    private void ShowTarget(AchievementMasterVO mission)
    {
        if (mission.kind is KIND_CLAN_RAID_ENEMY or KIND_CLAN_RAID_ENEMY_COUNT)
            OpenRaidEnemyUnitScreen(mission.kind_code);
        else if (mission.kind == KIND_CLAN_SHOW_LIMITBREAK)
            OpenLimitBreakInfo(mission.kind_code);
    }
}
