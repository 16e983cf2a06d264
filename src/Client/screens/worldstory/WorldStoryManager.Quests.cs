using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.WorldStory;

// From a tower into its quest.
public sealed partial class WorldStoryManager
{
    public void OnClickQuestInfoButton(string questCode)
    {
        var quest = QuestOf(questCode);
        if (quest.isCleared)
            AskToReplay(quest);
        else
            OpenQuestInfo(questCode);
    }

    public void OnClickTower(string questCode)
    {
        var quest = QuestOf(questCode);
        if (quest.isCleared)
            AskToReplay(quest);
        else if (!quest.ableToEnter)
            TellWhatIsMissing(quest);
        else if (quest.target_kind == (int)QuestMasterVO.TARGET_KIND.DELIVERY)
            TellBeforeDelivery(quest);
        else if (!HasLearnedParties)
            StartWithFirstParty(quest);
        else
            OpenParties(quest);
    }

    public void OpenQuestInfo(string questCode)
    {
        var quest = QuestOf(questCode);
        if (!quest.isCleared && !quest.ableToEnter)
        {
            TellWhatIsMissing(quest);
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

    private static bool HasStory(QuestMasterVO quest) =>
        !string.IsNullOrEmpty(quest.before_story_code) || !string.IsNullOrEmpty(quest.after_story_code);

    private void ShowChapterInfo() => _chapterInfoParentGO.Active = true;

    private static void AskToReplay(QuestMasterVO quest)
    {
        if (HasStory(quest))
            DialogManager.Open(
                YesNoDialog.Build(
                    quest.name,
                    "このストーリーを再生しますか？",
                    () => App.proxy.storyProxy.PlayClearedStory(quest, null),
                    null,
                    "決定",
                    "戻る"
                )
            );
        else
            ShortMessage.Show("このエリアにはストーリーがありません");
    }

    private static void TellWhatIsMissing(QuestMasterVO quest) =>
        DialogManager.Open(
            ConfirmDialog.Build(
                "確認",
                "以下のクエストをクリア後に解放されます。\n\n"
                    + string.Concat(
                        quest.requiredQuestMasters.Select(static required => $"・{required.areaMaster.name}/{required.name}\n")
                    ),
                null,
                "決定"
            )
        );

    private void TellBeforeDelivery(QuestMasterVO quest)
    {
        if (string.IsNullOrEmpty(quest.before_story_code) || App.core.playerVO.seen_story_codes.Contains(quest.before_story_code))
            OpenQuestInfo(quest.code);
        else
            App.proxy.storyProxy.StoryScenes(quest.before_story_code, story =>
                StoryManager.Instance.StoryPlay(story, StoryManager.AfterBgmType.SCENE, null, callback: () => OpenQuestInfo(quest.code))
            );
    }

    private static void OpenParties(QuestMasterVO quest)
    {
        if (App.core.playerVO.ap < quest.required_item_num)
        {
            ShortMessage.Show("おにぎりが足りません");
            return;
        }
        var parties = Dialogs.New<PartyEditScreen>();
        parties.Initialize(quest.code, (int)PartyVO.KINDS.MAIN, quest.party_count_limit, (units, supporters) =>
            Play(quest, units, supporters)
        );
        ScreenManager.Open(parties, behindHeader: false, modalTapToClose: true, needReturnStack: true, nonClear: false, backModal: true);
    }

    private static void StartWithFirstParty(QuestMasterVO quest)
    {
        var party = App.core.partyVOs[0];
        App.core.selectedPartyKind = (int)PartyVO.KINDS.MAIN;
        App.core.selectedPartyVOs = [party];
        Play(quest, party.unitIdsFillZero, []);
    }

    private static void Play(QuestMasterVO quest, List<int> units, List<int> supporters) =>
        QuestPlayer.Instance.PlayQuest(quest, units, supporters, null, isRetry: false, "", (int)PartyVO.KINDS.MAIN);
}
