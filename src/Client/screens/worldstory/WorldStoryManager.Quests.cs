using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Scenes.WorldStory;

// From a tower into its quest.
public sealed partial class WorldStoryManager
{
    public void OnClickQuestInfoButton(string questCode)
    {
        var quest = QuestOf(questCode);
        if (quest.isCleared)
            StoryQuests.AskToReplay(quest);
        else
            OpenQuestInfo(questCode);
    }

    public void OnClickTower(string questCode)
    {
        var quest = QuestOf(questCode);
        if (quest.isCleared)
            StoryQuests.AskToReplay(quest);
        else if (!quest.ableToEnter)
            LockedQuests.Tell(quest.requiredQuestMasters);
        else if (quest.target_kind == (int)QuestMasterVO.TARGET_KIND.DELIVERY)
            TellBeforeDelivery(quest);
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
        _chapterInfoParentGO.Active = false;
        if (isDelivery)
            _questInfoScreenContainer.OpenDelivery(
                questCode,
                ShowChapterInfo,
                _worldStoryLineManager.UpdateTowerList,
                () => _worldStoryLineManager.Node.Active = false,
                () => _worldStoryLineManager.Node.Active = true
            );
        else
            _questInfoScreenContainer.Open(questCode, viewjoin: true, ShowChapterInfo, null);
    }

    private const string secondQuest = "code_quest_main_0101_20";

    /// <summary>Until then battles begin at once, with the first party.</summary>
    private static bool HasLearnedParties => QuestOf(secondQuest).isCleared;

    private void ShowChapterInfo() => _chapterInfoParentGO.Active = true;

    private void TellBeforeDelivery(QuestMasterVO quest)
    {
        if (string.IsNullOrEmpty(quest.before_story_code) || App.core.playerVO.seen_story_codes.Contains(quest.before_story_code))
            OpenQuestInfo(quest.code);
        else
            App.proxy.storyProxy.StoryScenes(quest.before_story_code, story =>
                StoryManager.Instance.StoryPlay(story, StoryManager.AfterBgmType.SCENE, null, callback: () => OpenQuestInfo(quest.code))
            );
    }

    private static void StartWithFirstParty(QuestMasterVO quest)
    {
        var party = App.core.partyVOs[0];
        App.core.selectedPartyKind = (int)PartyVO.KINDS.MAIN;
        App.core.selectedPartyVOs = [party];
        StoryQuests.Play(quest, party.unitIdsFillZero, []);
    }
}
