using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Fetches stories. Those that several screens play one after another stand in <c>.Sequences</c>.</summary>
public partial class StoryProxy : BaseProxy
{
    /// <summary>The story that begins the game.</summary>
    public void LoadGameStartStory(Action callback) => loader.GetJSON("/api/stories/game_start_story.json", null, reply =>
        {
            if (reply["story"] is { } story)
                App.core.gameStartStoryVO = BuildStoryVO(story)!;
            callback();
        });

    /// <summary>The stories that explain something new.</summary>
    public void LoadFunctionStories(Action callback) => loader.GetJSON("/api/stories/function_stories.json", null, reply =>
        {
            if (reply["stories"] is { } stories)
                App.core.functionStoryVOs = BuildStoryVOs(stories);
            callback();
        });

    /// <summary>Fetches a story. From then on it counts as seen.</summary>
    /// <param name="refused">Runs instead when there is none to be had and the player has read why.</param>
    public void StoryScenes(
        string code,
        Action<StoryVO> callback,
        AppLoader.MODAL_TYPE modalType = AppLoader.MODAL_TYPE.NORMAL,
        Action? refused = null
    )
    {
        // Keeps the back key off until the story plays.
        SceneLoader.Instance.isLoading = true;
        loader.GetJSON(
            $"/api/stories/{Uri.EscapeDataString(code)}.json",
            null,
            reply =>
            {
                App.core.playerVO.seen_story_codes.Add(code);
                callback(UpdateStoryScenes(Required(reply, "story"), (int)Required(reply, "reward_power")));
            },
            request =>
            {
                SceneLoader.Instance.isLoading = false;
                // Of a broken connection he knows already. What follows waits until he has read why: it may bring a question of its own.
                if (AppLoader.MessageOf(request) is { Length: > 0 } message)
                    AppLoader.Print("確認", message, callback: refused ?? App.GoOnAfterFailure);
                else
                    refused?.Invoke();
            },
            modal: modalType
        );
    }

    /// <summary>For somebody who has no player yet: nothing is marked as seen.</summary>
    public void StoryScenesWithoutLogin(
        string code,
        Action<StoryVO> callback,
        AppLoader.MODAL_TYPE modalType = AppLoader.MODAL_TYPE.NORMAL
    ) =>
        loader.GetJSON(
            "/api/stories/show_story_without_login.json",
            new Param { ["code"] = code },
            reply => callback(UpdateStoryScenes(Required(reply, "story"), 0)),
            modal: modalType
        );

    public void GetStoryCodes(Action<List<string>>? callback) =>
        loader.GetJSON("/api/stories/story_codes.json", null, reply => callback?.Invoke([.. reply.Select(static code => (string)code!)]));

    /// <summary>Makes the story of a reply ready to be played.</summary>
    public StoryVO UpdateStoryScenes(JToken json, int reward_power)
    {
        var story = BuildStoryVO(json) ?? throw new FormatException("The server's reply has no story.");
        story.reward_power = reward_power;
        story.sceneVOs.ForEach(static scene => scene.ConvertBGNameToPoem());
        return story;
    }

    public List<StoryVO> BuildStoryVOs(JToken json) => [.. json.Select(story => BuildStoryVO(story)!)];
}
