/*
 * Works out the badges for quests, events and the world from master rows, the player's state and
 * the flags in EventStatus. Each property computes its answer anew when read and stores nothing,
 * so a badge on screen changes only once Update copies the answer into its reactive property.
 * CheckQuestList joins several of the other checks into one mark. SeeSlope is the one member that
 * changes state: it clears flags, saves them and refreshes the badges that depend on them.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;

namespace Orvane.VO;

/// <summary>Quests and events that the player has not done or seen yet.</summary>
public partial class BadgeVO
{
    /// <summary>
    /// One episode with a current chapter is enough; the kinds are tried in turn and the search
    /// stops at the first hit.
    /// </summary>
    public bool HasNewMainQuest =>
        Enum.GetValues<ChapterMasterVO.EPISODE_KIND>()
            .Any(episode => ChapterMasterVO.GetCurrentChapter((int)episode, true, "", 0) is not null);

    public bool CheckKizuna => NewQuests(QuestMasterVO.KIND.SUB).Any();

    public bool CheckFree => NewQuests(QuestMasterVO.KIND.FREE).Any();

    public bool CheckEvents =>
        MasterVO.Instance.event_masters.Exists(static row => row.isOpen && EventStatus.Instance.GetEventState(row.code).top_new_flg);

    /// <summary>
    /// Both halves must hold: a tower that can be entered now, and an open event whose slope flag
    /// is still set. An unseen flag alone shows nothing while the tower is shut.
    /// </summary>
    public bool CheckSlope =>
        MasterVO.Instance.tower_masters.Exists(static tower => tower.IsYomotu && tower.IsAvailable())
        && EventsWithSlope.Any(static row => EventStatus.Instance.GetEventState(row.code).slope_new_flg);

    /// <summary>The player stands before the slope's door: it is no news any more, from whichever event he has come.</summary>
    public void SeeSlope()
    {
        // CheckSlope is satisfied by a single flag, so clearing only the event the player came
        // from would leave the badge lit through the others.
        foreach (var row in EventsWithSlope)
            EventStatus.Instance.GetEventState(row.code).slope_new_flg = false;
        EventStatus.Instance.Save();
        // The flags must be down before this, as both kinds read them again. QuestList is
        // refreshed too because CheckSlope is one of its conditions.
        Update(Kinds.Slope);
        Update(Kinds.QuestList);
    }

    public bool CheckScoreAttack => Ways.IsUnlocked(Place.ScoreAttack) && App.core.playerVO.score_attack_member.score == 0;

    /// <summary>The main story has a badge of its own, which this one leaves the stage to.</summary>
    public bool CheckQuestList =>
        !HasNewMainQuest
        && !App.core.playerVO.score_attack_member.skipable
        && (CheckKizuna || CheckSlope || CheckEvents || CheckFree || CheckScoreAttack || CheckUnitTrade);

    /// <summary>
    /// Lit from market_useable_rank on, that rank included, until the bazaar's tutorial has been
    /// had.
    /// </summary>
    public bool IsOpenBazaar =>
        !TutorialDatas.HasHad(TutorialDatas.KIND.BAZAAR) && App.core.playerVO.rank >= App.core.gameInfoVO.market_useable_rank;

    public bool HasRewardsInWorld
    {
        get
        {
            var player = App.core.playerVO;
            if (player.areas.Exists(area => area.master is { isOpen: true } && area.CanReceiveReward))
                return true;
            if (player.towers.Exists(tower => tower.masterVO?.IsAvailable() == true && tower.chests.Exists(chest => chest.CanReceive)))
                return true;
            // Only until the free quest tutorial has been had: after that, an enterable SUB quest
            // no longer lights the mark. Unlike NewQuests, this does not ask whether the quest is
            // cleared.
            if (
                !TutorialDatas.HasHad(TutorialDatas.KIND.FREE_QUEST)
                && MasterVO.Instance.quest_masters.Exists(row => row.kind == (int)QuestMasterVO.KIND.SUB && row.ableToEnter)
            )
                return true;
            // Reached only when nothing above applied; it lights the mark between the PART_TWO
            // tutorial and the RAID one.
            return !TutorialDatas.HasHad(TutorialDatas.KIND.RAID) && TutorialDatas.HasHad(TutorialDatas.KIND.PART_TWO);
        }
    }

    /// <summary>Open events whose pages lead to the slope. Towers of their own have other pages.</summary>
    private static IEnumerable<EventMasterVO> EventsWithSlope =>
        MasterVO
            .Instance.event_section_masters.Where(static section => section.isOpen)
            .SelectMany(static section => section.button_masters)
            .Where(static button =>
                button is { isTowerButton: true, event_section_master: not null }
                && MasterVO.Instance.TowerMasterDic.Find(button.kind_code) is not { IsEventTower: true }
            )
            .Select(static button => button.event_master)
            .OfType<EventMasterVO>()
            .Distinct();

    /// <summary>
    /// Lazy, so Any stops at the first match. The quest must be uncleared, in an open area and
    /// enterable, all three at once.
    /// </summary>
    private static IEnumerable<QuestMasterVO> NewQuests(QuestMasterVO.KIND kind) =>
        MasterVO
            .Instance.AreaMasterDic.Values.SelectMany(static area => area.questMasterVOs)
            .Where(quest => quest.kind == (int)kind && quest is { isCleared: false, isOpenArea: true, ableToEnter: true });
}
