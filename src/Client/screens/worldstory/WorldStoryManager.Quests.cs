/*
 * Decides what a tap on a tower or its info button leads to. Cleared quests go to
 * StoryQuests.TellAgain, locked ones to LockedQuests.Tell, and open ones to a battle or to the
 * quest's file. Clearing the second battle quest switches battles from an immediate start with the
 * first party to the choice of parties. While the quest's file is open the chapter's text is
 * hidden, and callbacks bring it back.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.World;

namespace Scenes.WorldStory;

// From a tower into its quest.
public sealed partial class WorldStoryManager
{
    /// <summary>
    /// Has no check for locked quests of its own, because OpenQuestInfo makes it.
    /// </summary>
    public void OnClickQuestInfoButton(string questCode)
    {
        var quest = QuestOf(questCode);
        if (quest.isCleared)
            StoryQuests.TellAgain(quest);
        else
            OpenQuestInfo(questCode);
    }

    /// <summary>
    /// The order matters: cleared comes before locked, and locked before the kind of quest, so
    /// Begin only gets quests that can be entered.
    /// </summary>
    public void OnClickTower(string questCode)
    {
        var quest = QuestOf(questCode);
        if (quest.isCleared)
            StoryQuests.TellAgain(quest);
        else if (!quest.ableToEnter)
            LockedQuests.Tell(quest.requiredQuestMasters);
        else if (quest.target_kind == (int)QuestMasterVO.TARGET_KIND.DELIVERY)
            OpenQuestInfo(questCode);
        else
            Begin(quest);
    }

    private static void Begin(QuestMasterVO quest)
    {
        AppsFlyerManager.Instance.trackMainStoryStart(quest.code);
        if (HasLearnedParties)
            StoryQuests.OpenParties(quest);
        else
            StartWithFirstParty(quest);
    }

    /// <summary>
    /// Initialize calls this too, without a tap, so it repeats the check for locked quests. A
    /// cleared quest passes that check even if ableToEnter is false.
    /// </summary>
    public void OpenQuestInfo(string questCode)
    {
        var quest = QuestOf(questCode);
        if (!quest.isCleared && !quest.ableToEnter)
        {
            LockedQuests.Tell(quest.requiredQuestMasters);
            return;
        }
        bool isDelivery = quest.target_kind == (int)QuestMasterVO.TARGET_KIND.DELIVERY;
        if (!isDelivery && !HasLearnedParties)
        {
            StartWithFirstParty(quest);
            return;
        }
        // Must stay below the early returns: they open no file, so nothing would call
        // ShowChapterInfo and the text would stay hidden.
        _chapterInfoParentGO.Active = false;
        if (isDelivery)
            _questInfoScreenContainer.OpenDelivery(
                questCode,
                ShowChapterInfo,
                _worldStoryLineManager.UpdateTowerList,
                () => ShowTowers(false),
                () => ShowTowers(true)
            );
        else
            _questInfoScreenContainer.Open(questCode, viewjoin: true, ShowChapterInfo, null);
    }

    /// <summary>Until then battles begin at once, with the first party.</summary>
    private static bool HasLearnedParties => QuestOf(TutorialDatas.SECOND_BATTLE_QUEST_CODE).isCleared;

    // The quest's file may close because the player has left the story: then there is nothing to show any more.

    private void ShowChapterInfo()
    {
        if (_chapterInfoParentGO != null)
            _chapterInfoParentGO.Active = true;
    }

    private void ShowTowers(bool shown)
    {
        if (_worldStoryLineManager != null)
            _worldStoryLineManager.Node.Active = shown;
    }

    /// <summary>
    /// Needs at least one party in partyVOs. The selection in App.core is set before Play, so that
    /// it already names this party when the quest starts.
    /// </summary>
    private static void StartWithFirstParty(QuestMasterVO quest)
    {
        var party = App.core.partyVOs[0];
        App.core.selectedPartyKind = (int)PartyVO.KINDS.MAIN;
        App.core.selectedPartyVOs = [party];
        StoryQuests.Play(quest, party.unitIdsFillZero, []);
    }
}
