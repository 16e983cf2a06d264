using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Raid;
using Scenes.Shared.UnitList;
using Scenes.WorldBoss;
using Scenes.WorldStory;

namespace Scenes.World;

/// <summary>Opens the screen that fits a quest.</summary>
public sealed class QuestInfoScreenContainer : Component
{
    /// <param name="questCode">The quest.</param>
    /// <param name="viewjoin">A raid can be joined from here.</param>
    /// <param name="onCloseCallBack">The player has gone back.</param>
    /// <param name="onUseSpeedTicket">Battles were skipped: lists are out of date.</param>
    public void Open(string questCode, bool viewjoin, Action? onCloseCallBack, Action? onUseSpeedTicket)
    {
        var quest = MasterVO.Instance.QuestMasterDic[questCode];
        if (quest.isRaid)
        {
            RaidQuestInfoScreen.Show(quest, viewjoin, onCloseCallBack);
            return;
        }
        var screen = quest.hasMission ? Dialogs.New<MissionQuestInfoScreen>() : Dialogs.New<QuestInfoScreen>();
        screen.OpenEventCode = EventCodeOf(quest);
        screen.Initialize(quest, onCloseCallBack, onUseSpeedTicket);
        ScreenManager.Open(screen, backModal: true);
        screen.TutorialCheck();
    }

    /// <summary>Opens a quest that a dialog leads to. All dialogs are away meanwhile, and there again when the player goes back.</summary>
    /// <param name="onUseSpeedTicket">Battles were skipped: lists are out of date.</param>
    public void OpenFromDialog(string questCode, Action? onUseSpeedTicket)
    {
        DialogManager.SetChildObjectsActive(false);
        Open(questCode, viewjoin: true, static () => DialogManager.SetChildObjectsActive(true), onUseSpeedTicket);
    }

    /// <summary>Back to the dialogs, from the quest's file.</summary>
    public static void ReturnToDialogs()
    {
        DialogManager.SetChildObjectsActive(true);
        ScreenManager.Return();
    }

    /// <summary>Opens what somebody asks for. The first time he tells why.</summary>
    /// <param name="onFinishTargetQuest">It has been handed in.</param>
    /// <param name="onOpenTargetQuest">The player goes to look for it.</param>
    /// <param name="onCloseTargetQuest">He has come back from there.</param>
    public void OpenDelivery(
        string questCode,
        Action? onClose,
        Action? onFinishTargetQuest,
        Action? onOpenTargetQuest = null,
        Action? onCloseTargetQuest = null
    )
    {
        StoryQuests.TellBeforeDelivery(MasterVO.Instance.QuestMasterDic[questCode], OpenScreen, refused: onClose);

        void OpenScreen()
        {
            var screen = Dialogs.New<DeliveryQuestInfoScreen>();
            screen.Initialize(questCode, GoAndFind, () => onFinishTargetQuest?.Invoke(), onClose);
            ScreenManager.Open(screen, backModal: true);
        }

        void GoAndFind()
        {
            onOpenTargetQuest?.Invoke();
            OpenDeliveryTargetQuestInfo(questCode, onCloseTargetQuest);
        }
    }

    /// <param name="onCloseCallBack">The player has gone back.</param>
    public void OpenWorldBoss(string worldBossEnemyCode, Action? onCloseCallBack)
    {
        if (App.core.playerVO.world_boss_attackable_count < 1)
        {
            ShortMessage.Show("本日はもう挑戦できません");
            return;
        }
        var screen = Dialogs.New<WorldBossQuestInfoScreen>();
        screen.Initialize(MasterVO.Instance.WorldBossEnemyMasterDic[worldBossEnemyCode], onCloseCallBack);
        ScreenManager.Open(screen, backModal: true);
    }

    /// <summary>Opens the quest that brings what a delivery asks for.</summary>
    public void OpenDeliveryTargetQuestInfo(string deliverQuestCode, Action? onCloseTargetQuest)
    {
        string delivery = MasterVO.Instance.QuestMasterDic[deliverQuestCode].target_codes[0];
        Open(MasterVO.Instance.DeliveryMasterDic.Find(delivery)!.collecting_quest_code, viewjoin: true, onCloseTargetQuest, null);
    }

    /// <summary>Both files are large: their pictures are there before the first quest is tapped.</summary>
    protected override void OnCreated()
    {
        Stage.Assets.PrepareTemplate(Dialogs.TemplateOf<QuestInfoScreen>().Name);
        Stage.Assets.PrepareTemplate(Dialogs.TemplateOf<PartyEditScreen>().Name);
    }

    /// <summary>Free quests bring the spoils of an event that has enemies of its own.</summary>
    private static string? EventCodeOf(QuestMasterVO quest) =>
        quest is { kind: (int)QuestMasterVO.KIND.FREE, tutorial_party_id: 0, boss_flg: false, only_once: false, hasMission: false }
            ? MasterVO.Instance.event_masters.Find(row => row is { isOpen: true, enemyGroupMasterVOs.Count: > 0 })?.code
            : null;
}
