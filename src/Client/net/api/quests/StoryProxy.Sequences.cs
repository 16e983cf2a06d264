using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

public partial class StoryProxy
{
    /// <summary>Plays the stories before and after a battle that is won already.</summary>
    public void PlayClearedStory(QuestMasterVO? questMaster, TowerStepMasterVO? towerStepMaster)
    {
        string? before = questMaster is not null ? questMaster.before_story_code : towerStepMaster?.before_story_code;
        string? after = questMaster is not null ? questMaster.after_story_code : towerStepMaster?.after_story_code;
        if (string.IsNullOrEmpty(before) || string.IsNullOrEmpty(after))
        {
            string? only = string.IsNullOrEmpty(before) ? after : before;
            if (!string.IsNullOrEmpty(only))
                StoryScenes(only, PlayLast);
            return;
        }
        StoryScenes(before, first => StoryScenes(after, last => PlayBoth(first, last)));
    }

    /// <summary>Plays those that greet the player and that he has not seen, one after another.</summary>
    /// <param name="loginStoryMasters">Empty when it has ended.</param>
    public void PlayLoginStory(List<LoginStoryMasterVO> loginStoryMasters, Action? callBack)
    {
        loginStoryMasters.RemoveAll(static story => ShownData.Instance.login_story_codes.Contains(story.code));
        if (loginStoryMasters.Count == 0)
        {
            callBack?.Invoke();
            return;
        }
        var next = loginStoryMasters[0];
        loginStoryMasters.RemoveAt(0);
        StoryScenes(
            next.story_code,
            story => StoryManager.Instance.StoryPlay(story, StoryManager.AfterBgmType.NONE, Remember, isDispButtonGroup: false),
            refused: () => PlayLoginStory(loginStoryMasters, callBack)
        );

        void Remember()
        {
            ShownData.Instance.login_story_codes.Add(next.code);
            ShownData.Instance.Save();
            PlayLoginStory(loginStoryMasters, callBack);
        }
    }

    /// <summary>Plays an event's opening. What follows comes in any case: a story that is refused has its turn another time.</summary>
    /// <param name="stopHomeVoice">Runs when there is a story: whoever speaks at home falls silent.</param>
    /// <param name="isHomeStart">Home keeps what it has loaded.</param>
    public void PlayEventStartStory(string? storyCode, Action? callBack, Action? stopHomeVoice = null, bool isHomeStart = false)
    {
        if (string.IsNullOrEmpty(storyCode))
        {
            callBack?.Invoke();
            return;
        }
        StoryScenes(
            storyCode,
            story =>
            {
                SceneLoader.Instance.HideHTTPConnectionModal();
                stopHomeVoice?.Invoke();
                StoryManager.Instance.StoryPlay(
                    story,
                    StoryManager.AfterBgmType.NONE,
                    null,
                    isDispButtonGroup: false,
                    isNotClearSceneAssets: isHomeStart,
                    callback: callBack
                );
            },
            refused: callBack
        );
    }

    private static void PlayLast(StoryVO story) => StoryManager.Instance.StoryPlay(story, StoryManager.AfterBgmType.SCENE, null);

    private static void PlayBoth(StoryVO first, StoryVO last) =>
        StoryManager.Instance.StoryPlay(first, StoryManager.AfterBgmType.NONE, () => PlayLast(last), isGoBattle: true);
}
