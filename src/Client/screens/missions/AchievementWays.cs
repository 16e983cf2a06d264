using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.EventPage;
using Scenes.InfluenceBattle;
using Scenes.Raid;
using Scenes.ScoreAttack;
using Scenes.World;
using static Orvane.Core.Tutorial.TutorialDatas;
using static Orvane.VO.AchievementMasterVO;

namespace Scenes.Home.Achievement;

/// <summary>Leads to where a mission is done.</summary>
public static class AchievementWays
{
    /// <summary>There is one place where it is done.</summary>
    public static bool LeadSomewhere(AchievementMasterVO mission) => GoalOf(mission) is not null;

    /// <returns>What keeps the player from going there; null when nothing does.</returns>
    public static string? WhyNot(AchievementMasterVO mission) =>
        GoalOf(mission) is { } goal ? Ways.WhyNotSent(goal.Place, goal.Code) ?? UntilTold(goal) : null;

    /// <summary>Who stands there already only sees the windows close; who may not go there yet keeps them.</summary>
    public static void Go(AchievementMasterVO mission)
    {
        if (GoalOf(mission) is not { } goal)
            return;
        if (goal.Scene == SceneLoader.Instance.currentSceneName)
            Stay();
        else
            Ways.Send(goal.Place, goal.Code, leave: DialogManager.DestroyChildObjects);
    }

    /// <param name="Scene">Where the player can do it at once; none for what lies behind a window.</param>
    private sealed record Goal(Place Place, string Code = "", string? Scene = null);

    /// <summary>The window that opens there names a part of the story by its place on the map, where nobody finds it.</summary>
    private static string? UntilTold(Goal goal) =>
        goal.Place == Place.Quest
        && HasHad(KIND.FREE_QUEST)
        && MasterVO.Instance.QuestMasterDic[goal.Code] is { kind: (int)QuestMasterVO.KIND.FREE } quest
        && quest.requiredQuestMasters.Find(static row => row is { kind: (int)QuestMasterVO.KIND.MAIN, isCleared: false }) is { } part
        && MasterVO.Instance.ChapterMasterDic.Find(part.chapter_code) is { } chapter
            ? $"{chapter.part}部{chapter.chapter}章『{part.name}』をクリアすると解放されます"
            : null;

    private static Goal? GoalOf(AchievementMasterVO mission) =>
        mission.kind switch
        {
            KIND_UNIT_SOUL_RANK => Growth(KIND.UNIT),
            KIND_UNIT_LEVEL or KIND_UNIT_LEVEL_UP => Growth(KIND.UNIT_POWER_UP),
            KIND_UNIT_SOUL_HAVE_NUM or KIND_UNIT_SOUL => Growth(KIND.UNIT_ENHANCEMENT),
            KIND_UNIT_GRADE_HAVE_NUM or KIND_UNIT_GIFT => Growth(KIND.UNIT_GIFT),
            KIND_UNIT_HAVE_NUM or KIND_GACHA_NUM => new(Place.Gacha, Scene: SceneName.Gacha),
            KIND_BATTLE_WIN_NUM or KIND_AP_COUNT or KIND_FREE_QUEST_COUNT or KIND_FREE_QUEST_KIND => new(
                MapWay.HasFights ? Place.Map : Place.FreeQuests,
                Scene: SceneName.World
            ),
            KIND_DEFEAT_ENEMY_IN_AREA or KIND_QUEST_CLEAR_NUM => QuestOf(mission) is { } quest ? new(Place.Quest, quest.code) : null,
            KIND_RAID_BATTLE_WIN_NUM or KIND_RAID_JOIN => new(Place.RaidRooms),
            KIND_RAID_HOST => new(Place.RaidRooms, RaidRoomsWay.host),
            KIND_DEFEAT_ENEMY_IN_SCENARIO_RAID => new(Place.EventRaids, Scene: SceneName.EventPage),
            KIND_DEFEAT_ENEMY_IN_HUNTING_RAID => new(Place.EventRaids, EventRaidsWay.ofAlliances, SceneName.EventPage),
            KIND_EQUIP_PRODUCE_NUM => new(Place.Weapons),
            KIND_ACOUNT_LINK => new(Place.AccountLink),
            KIND_CHAT => new(Place.Chat),
            KIND_HOME_TAP => new(Place.Home, Scene: SceneName.Home),
            KIND_ICON_SETTING or KIND_MYPAGE_SETTING => new(Place.Profile, ProfileWay.atHome),
            KIND_ROOM_ITEM => new(Place.Garden, Scene: SceneName.Garden),
            KIND_PVP_COUNT => new(Place.Arena),
            KIND_HUNTING_COUNT => new(Place.PvpEvent, InfluenceEvent.Open?.code ?? ""),
            KIND_SCORE_ATTACK => new(
                SpecialScoreAttackWay.IsRunning ? Place.SpecialScoreAttack : Place.ScoreAttack,
                Scene: SceneName.ScoreAttack
            ),
            _ => null,
        };

    /// <summary>The pages of growth are named by their lessons.</summary>
    private static Goal Growth(KIND lesson) => new(Place.Units, $"{lesson}", SceneName.Unit);

    private static void Stay()
    {
        SceneLoader.Instance.ChangeMainContent(true);
        DialogManager.DestroyChildObjects();
        ScreenManager.CloseAllScreen();
    }

    /// <summary>That of the mission, or the first one of today in its area.</summary>
    private static QuestMasterVO? QuestOf(AchievementMasterVO mission) =>
        string.IsNullOrEmpty(mission.area_code)
            ? MasterVO.Instance.QuestMasterDic.GetValueOrDefault(mission.kind_code ?? "")
            : MasterVO
                .Instance.quest_masters.Where(quest => quest.area_code == mission.area_code && quest.ableToEnterWeekly)
                .OrderByDescending(static quest => quest.ableToEnter)
                .ThenBy(static quest => quest.code, StringComparer.Ordinal)
                .FirstOrDefault();
}
