using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Fetches stories.</summary>
public partial class StoryProxy : BaseProxy
{
    /// <summary>Fetches a story. From then on it counts as seen.</summary>
    public void StoryScenes(string code, Action<StoryVO> callback, AppLoader.MODAL_TYPE modalType = AppLoader.MODAL_TYPE.NORMAL) =>
        loader.GetJSON(
            $"/api/stories/{code}.json",
            null,
            reply =>
            {
                App.core.playerVO.seen_story_codes.Add(code);
                callback(UpdateStoryScenes(Required(reply, "story"), (int)Required(reply, "reward_power")));
            },
            modal: modalType
        );

    /// <summary>Makes the story of a reply ready to be played.</summary>
    public StoryVO UpdateStoryScenes(JToken json, int reward_power)
    {
        var story = BuildStoryVO(json) ?? throw new FormatException("The server's reply has no story.");
        story.reward_power = reward_power;
        story.sceneVOs.ForEach(static scene => scene.ConvertBGNameToPoem());
        return story;
    }

    /// <summary>Plays the stories before and after a battle that is won already.</summary>
    public void PlayClearedStory(QuestMasterVO? questMaster, TowerStepMasterVO? towerStepMaster) => NotYet.Tell("物語の再生");
}
