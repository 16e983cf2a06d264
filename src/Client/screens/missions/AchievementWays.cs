using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.World;
using static Orvane.Core.Tutorial.TutorialDatas;
using static Orvane.VO.AchievementMasterVO;

namespace Scenes.Home.Achievement;

/// <summary>Leads to where a mission is done, or tells why it is too early for that.</summary>
public static class AchievementWays
{
    /// <summary>There is one place where it is done.</summary>
    public static bool LeadSomewhere(AchievementMasterVO mission) =>
        mission.kind switch
        {
            KIND_DEFEAT_ENEMY_IN_AREA or KIND_QUEST_CLEAR_NUM => QuestOf(mission) is not null,
            KIND_DEFAULT_CLEAR or KIND_CLEAR_ALL_DAILY or KIND_ENEMY or KIND_SEEN_SKILL => false,
            KIND_UNIT_ROOM_EVENT or KIND_SPEED_RUN or KIND_MEMORI_CARD => false,
            >= KIND_CLAN_LIMIT_BREAK_COUNT and <= KIND_CLAN_RAID_KIND => false,
            _ => true,
        };

    /// <summary>Who stands there already only sees the windows close.</summary>
    public static void Go(AchievementMasterVO mission)
    {
        if (!LeadSomewhere(mission))
            return;
        var quest = mission.kind is KIND_DEFEAT_ENEMY_IN_AREA or KIND_QUEST_CLEAR_NUM ? QuestOf(mission) : null;
        if (SceneOf(mission.kind, quest) == SceneLoader.Instance.currentSceneName)
            Stay();
        else if (quest is not null)
            GoToQuest(quest);
        else
            GoToPlaceOf(mission.kind);
    }

    private static string? SceneOf(int kind, QuestMasterVO? quest) =>
        kind switch
        {
            KIND_UNIT_SOUL_RANK or KIND_UNIT_LEVEL or KIND_UNIT_LEVEL_UP => SceneName.Unit,
            KIND_UNIT_SOUL_HAVE_NUM or KIND_UNIT_SOUL or KIND_UNIT_GRADE_HAVE_NUM or KIND_UNIT_GIFT => SceneName.Unit,
            KIND_UNIT_HAVE_NUM or KIND_GACHA_NUM => SceneName.Gacha,
            KIND_BATTLE_WIN_NUM or KIND_AP_COUNT or KIND_FREE_QUEST_COUNT or KIND_FREE_QUEST_KIND => SceneName.World,
            KIND_DEFEAT_ENEMY_IN_AREA or KIND_QUEST_CLEAR_NUM => IsMain(quest) ? SceneName.WorldStory : SceneName.World,
            KIND_DEFEAT_ENEMY_IN_SCENARIO_RAID or KIND_DEFEAT_ENEMY_IN_HUNTING_RAID => SceneName.EventPage,
            KIND_HOME_TAP => SceneName.Home,
            KIND_ROOM_ITEM => SceneName.Garden,
            KIND_SCORE_ATTACK => SceneName.ScoreAttack,
            _ => null,
        };

    private static void GoToPlaceOf(int kind)
    {
        switch (kind)
        {
            case KIND_UNIT_SOUL_RANK:
                GoToUnits(KIND.UNIT);
                break;
            case KIND_UNIT_LEVEL or KIND_UNIT_LEVEL_UP:
                GoToUnits(KIND.UNIT_POWER_UP);
                break;
            case KIND_UNIT_SOUL_HAVE_NUM or KIND_UNIT_SOUL:
                GoToUnits(KIND.UNIT_ENHANCEMENT);
                break;
            case KIND_UNIT_GRADE_HAVE_NUM or KIND_UNIT_GIFT:
                GoToUnits(KIND.UNIT_GIFT);
                break;
            case KIND_UNIT_HAVE_NUM or KIND_GACHA_NUM:
                Leave(static () => Ways.Open(Place.Gacha));
                break;
            case KIND_BATTLE_WIN_NUM or KIND_AP_COUNT or KIND_FREE_QUEST_COUNT or KIND_FREE_QUEST_KIND:
                if (IsOpen(QuestListScreen.isOpenFree, KIND.FREE_QUEST))
                    Leave(static () => OpenMap(""));
                break;
            case KIND_RAID_BATTLE_WIN_NUM or KIND_RAID_JOIN or KIND_RAID_HOST:
                if (Knows(KIND.RAID))
                    Leave(SceneLoader.Instance.globalMenu.OpenRaidMatchingListScreen);
                break;
            case KIND_DEFEAT_ENEMY_IN_SCENARIO_RAID:
                if (Knows(KIND.RAID))
                    GoToEvent(static row => row.isIncludeItemEvent);
                break;
            case KIND_DEFEAT_ENEMY_IN_HUNTING_RAID:
                if (Knows(KIND.RAID))
                    GoToEvent(static row => row.isIncludeClanEvent);
                break;
            case KIND_EQUIP_PRODUCE_NUM:
                if (Knows(KIND.UNIT_WEAPON))
                    Leave(static () => Ways.Open(Place.Weapons));
                break;
            case KIND_ACOUNT_LINK:
                Leave(OpenAccountLink);
                break;
            case KIND_CHAT:
                Leave(SceneLoader.Instance.globalMenu.OnClickChatButton);
                break;
            case KIND_HOME_TAP:
                Leave(SceneLoader.Instance.InvokeOnClickReturnButton);
                break;
            case KIND_ICON_SETTING or KIND_MYPAGE_SETTING:
                Leave(OpenProfile);
                break;
            case KIND_ROOM_ITEM:
                Leave(static () => Ways.Open(Place.Garden));
                break;
            case KIND_PVP_COUNT:
                if (IsOpen(QuestListScreen.isOpenPvP, KIND.PVP))
                    Leave(static () => Ways.Open(Place.Arena));
                break;
            case KIND_HUNTING_COUNT:
                if (Knows(KIND.PVP))
                    Leave(static () => Ways.Open(Place.PvpEvent));
                break;
            case KIND_SCORE_ATTACK:
                GoToScoreAttack();
                break;
        }
    }

    private static void Leave(Action onwards)
    {
        DialogManager.DestroyChildObjects();
        onwards();
    }

    private static void Stay()
    {
        SceneLoader.Instance.ChangeMainContent(true);
        DialogManager.DestroyChildObjects();
        ScreenManager.CloseAllScreen();
    }

    private static bool Knows(KIND lesson) => IsOpen(App.core.playerVO.IsUnlockTutorial((int)lesson), lesson);

    private static bool IsOpen(bool isOpen, KIND lesson)
    {
        if (!isOpen)
            ShortMessage.Show(TutorialUnlockMessage[lesson]);
        return isOpen;
    }

    private static void GoToUnits(KIND lesson)
    {
        if (IsOpen(QuestListScreen.isOpenFree, lesson))
            Leave(() => Ways.Open(Place.Units, $"{lesson}"));
    }

    private static void GoToEvent(Func<EventMasterVO, bool> isRight)
    {
        if (MasterVO.Instance.event_masters.Find(row => row.isOpen && isRight(row)) is { } row)
            Leave(() => EventPageSceneController.Load(row.code, EVENT_ENTER_STATE.Raid, null));
        else
            ShortMessage.Show("該当のイベントは現在開催されていません");
    }

    private static void OpenAccountLink()
    {
        if (LoginID.Instance.isReCooperation)
            App.proxy.userProxy.SetCurrentCooperations(Open);
        else
            Open();

        static void Open()
        {
            var dialog = Dialogs.New<AccountRecoverDialog>();
            dialog.Initialize(static _ => DialogManager.Open(SNSLinkDialog.Build()), isTitle: false, null);
            DialogManager.Open(dialog, createFirstModal: true);
        }
    }

    /// <summary>The profile belongs to home.</summary>
    private static void OpenProfile()
    {
        var menu = SceneLoader.Instance.globalMenu;
        if (SceneLoader.Instance.currentSceneName == SceneName.Home)
            menu.OnClickProfileButton();
        else
            HomeSceneController.LoadFor(menu.OnClickProfileButton);
    }

    private static void GoToScoreAttack()
    {
        if (MasterVO.Instance.event_masters.Exists(static row => row is { isOpen: true, isIncludeSpScoreAttack: true }))
        {
            Leave(static () => Ways.Open(Place.SpecialScoreAttack));
            return;
        }
        if (Ways.IsOpen(Place.ScoreAttack))
            DialogManager.DestroyChildObjects();
        Ways.Open(Place.ScoreAttack);
    }

    /// <summary>That of the mission, or the first one of today in its area.</summary>
    private static QuestMasterVO? QuestOf(AchievementMasterVO mission) =>
        string.IsNullOrEmpty(mission.area_code)
            ? MasterVO.Instance.QuestMasterDic.GetValueOrDefault(mission.kind_code ?? "")
            : MasterVO
                .Instance.quest_masters.Where(quest => quest.area_code == mission.area_code && quest.ableToEnterWeekly)
                .MinBy(static quest => quest.code, StringComparer.Ordinal);

    private static bool IsMain(QuestMasterVO? quest) => quest is { kind: (int)QuestMasterVO.KIND.MAIN };

    private static void GoToQuest(QuestMasterVO quest)
    {
        if (IsMain(quest))
            Leave(static () => WorldStorySceneController.Load(0, null, (int)WorldStorySceneController.RELOAD_OPTION.NONE, -1));
        else if (quest.kind != (int)QuestMasterVO.KIND.FREE)
            Open();
        else if (IsOpen(QuestListScreen.isOpenFree, KIND.FREE_QUEST))
        {
            // The map explains itself first.
            if (App.core.playerVO.IsUnlockTutorial((int)KIND.FREE_QUEST))
                Open();
            else
                Leave(static () => OpenMap(""));
        }

        void Open()
        {
            if (quest.isOpenArea && quest.ableToEnter)
                Leave(() => OpenMap(quest.code));
            else
                Leave(() => LockedQuests.Tell(Required(quest)));
        }
    }

    /// <summary>A quest that asks for none opens with its area.</summary>
    private static IEnumerable<QuestMasterVO> Required(QuestMasterVO quest) =>
        quest.requiredQuestMasters.Count > 0
            ? quest.requiredQuestMasters
            : MasterVO.Instance.quest_masters.Where(row => row.release_area_code == quest.area_code).Take(1);

    private static void OpenMap(string quest) =>
        WorldSceneController.LoadWithOpenQuest(
            null,
            quest,
            isWin: false,
            isWorldScene: false,
            isPvPScene: false,
            iSubStoryList: false,
            initWorldCode: 1
        );
}
