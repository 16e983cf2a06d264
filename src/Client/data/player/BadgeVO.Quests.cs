using Orvane.Core;
using Orvane.Core.Tutorial;

namespace Orvane.VO;

/// <summary>Quests and events that the player has not done or seen yet.</summary>
public partial class BadgeVO
{
    public bool HasNewMainQuest =>
        Enum.GetValues<ChapterMasterVO.EPISODE_KIND>()
            .Any(episode => ChapterMasterVO.GetCurrentChapter((int)episode, true, "", 0) is not null);

    public bool CheckKizuna => HasNewQuest(QuestMasterVO.KIND.SUB);

    public bool CheckFree => HasNewQuest(QuestMasterVO.KIND.FREE);

    public bool CheckEvents =>
        MasterVO.Instance.event_masters.Exists(row => row.isOpen && EventStatus.Instance.GetEventState(row.code).top_new_flg);

    public bool CheckSlope =>
        MasterVO.Instance.tower_masters.Exists(tower => tower.IsYomotu && tower.IsAvailable())
        && MasterVO
            .Instance.event_section_masters.Where(section => section.isOpen && section.isIncludeTower)
            .SelectMany(section => section.button_masters)
            .Any(button =>
                button.isTowerButton
                && button.event_section_master is not null
                && button.event_master is { } row
                && EventStatus.Instance.GetEventState(row.code).slope_new_flg
            );

    public bool CheckScoreAttack => Ways.IsUnlocked(Place.ScoreAttack) && App.core.playerVO.score_attack_member.score == 0;

    /// <summary>The main story has a badge of its own, which this one leaves the stage to.</summary>
    public bool CheckQuestList =>
        !HasNewMainQuest
        && !App.core.playerVO.score_attack_member.skipable
        && (CheckKizuna || CheckSlope || CheckEvents || CheckFree || CheckScoreAttack || CheckUnitTrade);

    public bool IsOpenBazaar => !IsShown(TutorialDatas.KIND.BAZAAR) && App.core.playerVO.rank >= App.core.gameInfoVO.market_useable_rank;

    public bool HasRewardsInWorld
    {
        get
        {
            var player = App.core.playerVO;
            if (player.areas.Exists(area => area.master is { isOpen: true } && area.CanReceiveReward))
                return true;
            if (player.towers.Exists(tower => tower.masterVO?.IsAvailable() == true && tower.chests.Exists(chest => chest.CanReceive)))
                return true;
            if (
                !IsShown(TutorialDatas.KIND.FREE_QUEST)
                && MasterVO.Instance.quest_masters.Exists(row => row.kind == (int)QuestMasterVO.KIND.SUB && row.ableToEnter)
            )
                return true;
            return !IsShown(TutorialDatas.KIND.RAID) && IsShown(TutorialDatas.KIND.PART_TWO);
        }
    }

    private static bool HasNewQuest(QuestMasterVO.KIND kind) =>
        MasterVO.Instance.AreaMasterDic.Values.Any(area =>
            area.questMasterVOs.Exists(quest => quest.kind == (int)kind && quest.ableToEnter && !quest.isCleared && quest.isOpenArea)
        );

    private static bool IsShown(TutorialDatas.KIND tutorial) => App.core.playerVO.IsUnlockTutorial((int)tutorial);
}
