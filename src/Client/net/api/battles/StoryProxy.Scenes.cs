using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

public partial class StoryProxy
{
    /// <summary>Fetches a story; from now on the player has seen it.</summary>
    public void StoryScenes(string code, Action<StoryVO> callback, AppLoader.MODAL_TYPE modalType = AppLoader.MODAL_TYPE.NORMAL)
    {
        SceneLoader.Instance.isLoading = true;
        loader.GetJSON(
            $"/api/stories/{Uri.EscapeDataString(code)}.json",
            callback: reply =>
            {
                App.core.playerVO.seen_story_codes.Add(code);
                callback(UpdateStoryScenes(reply["story"]!, (int?)reply["reward_power"] ?? 0));
            },
            modal: modalType
        );
    }

    /// <summary>Makes a story that can be played out of what the server tells of it.</summary>
    public StoryVO UpdateStoryScenes(JToken json, int reward_power)
    {
        var story = BuildStoryVO(json)!;
        story.reward_power = reward_power;
        if (json["scenes"] is not JArray scenes)
            return story;
        story.sceneVOs = [.. scenes.Select(BuildScene)];
        return story;
    }

    private static SceneVO BuildScene(JToken json)
    {
        var scene = BuildVO<SceneVO>(json);
        scene.ReplacePlayerName();
        scene.ExtractCommand();
        scene.ConvertBGNameToPoem();
        return scene;
    }
}
