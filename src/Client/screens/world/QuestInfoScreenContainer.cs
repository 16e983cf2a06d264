using Orvane.SceneController;
using Orvane.VO;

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
        var screen = Dialogs.New<QuestInfoScreen>();
        screen.OpenEventCode = EventCodeOf(quest);
        screen.Initialize(quest, onCloseCallBack, onUseSpeedTicket);
        ScreenManager.Open(screen, behindHeader: true, modalTapToClose: true, needReturnStack: true, nonClear: false, backModal: true);
    }

    /// <summary>Free quests bring the spoils of an event that has enemies of its own.</summary>
    private static string? EventCodeOf(QuestMasterVO quest) =>
        quest is { kind: (int)QuestMasterVO.KIND.FREE, tutorial_party_id: 0, boss_flg: false, only_once: false, hasMission: false }
            ? MasterVO.Instance.event_masters.Find(row => row is { isOpen: true, enemyGroupMasterVOs.Count: > 0 })?.code
            : null;
}
