using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.WorldStory;

/// <summary>What all maps of stories do with a quest.</summary>
internal static class StoryQuests
{
    public static bool HasStory(this QuestMasterVO quest) =>
        !string.IsNullOrEmpty(quest.before_story_code) || !string.IsNullOrEmpty(quest.after_story_code);

    /// <summary>A tower that is done tells its story again, if it has one.</summary>
    public static void TellAgain(QuestMasterVO quest)
    {
        if (quest.HasStory())
            AskToReplay(quest);
        else
            ShortMessage.Show("このエリアにはストーリーがありません");
    }

    private static void AskToReplay(QuestMasterVO quest) =>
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

    /// <summary>Whoever asks for something says why, the first time.</summary>
    /// <param name="refused">Runs instead when his story is not to be had.</param>
    public static void TellBeforeDelivery(QuestMasterVO quest, Action told, Action? refused)
    {
        if (string.IsNullOrEmpty(quest.before_story_code) || App.core.playerVO.seen_story_codes.Contains(quest.before_story_code))
            told();
        else
            App.proxy.storyProxy.StoryScenes(
                quest.before_story_code,
                story => StoryManager.Instance.StoryPlay(story, StoryManager.AfterBgmType.SCENE, null, callback: told),
                refused: refused
            );
    }

    /// <summary>Puts the parties together, and on into the story and its battle.</summary>
    /// <param name="onClose">The player has gone back, or can't go.</param>
    public static void OpenParties(QuestMasterVO quest, Action? onClose = null)
    {
        if (App.core.playerVO.ap < quest.required_item_num)
        {
            StaminaShortage.Tell();
            onClose?.Invoke();
            return;
        }
        var parties = Dialogs.New<PartyEditScreen>();
        parties.Initialize(
            quest.code,
            (int)PartyVO.KINDS.MAIN,
            quest.party_count_limit,
            (units, supporters) => Play(quest, units, supporters),
            onCloseCallback: onClose
        );
        parties.Present();
    }

    public static void Play(QuestMasterVO quest, List<int> units, List<int> supporters) =>
        QuestPlayer.Instance.PlayQuest(quest, units, supporters, null, isRetry: false, "", (int)PartyVO.KINDS.MAIN);
}
