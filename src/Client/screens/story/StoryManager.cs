using Orvane.VO;

namespace Orvane.Core;

/// <summary>The one entry for stories, over all scenes. No story is played yet: it ends as if it had been skipped.</summary>
public sealed class StoryManager : Component
{
    /// <summary>The music when the story has ended.</summary>
    public enum AfterBgmType
    {
        NONE = 0,

        /// <summary>The scene's own again.</summary>
        SCENE = 1,
    }

    public static StoryManager Instance => Stage.Only(ref _instance);

    public bool IsStoryPlaying => false;

    /// <param name="onSkipButtonClickAction">Runs once when the story has ended or was skipped.</param>
    /// <param name="isGoBattle">It leads into a battle.</param>
    /// <param name="isSummon">It belongs to a gacha.</param>
    /// <param name="isDispButtonGroup">Show its buttons.</param>
    /// <param name="isNotClearSceneAssets">Keep what the scene has loaded.</param>
    /// <param name="callback">Runs when the story has been taken down.</param>
    public void StoryPlay(
        StoryVO storyVO,
        AfterBgmType afterBgmType,
        Action? onSkipButtonClickAction,
        bool isGoBattle = false,
        bool isSummon = false,
        bool isDispButtonGroup = true,
        bool isNotClearSceneAssets = false,
        Action? callback = null
    )
    {
        NotYet.Tell("物語");
        onSkipButtonClickAction?.Invoke();
        callback?.Invoke();
    }

    /// <summary>What the story's scenes need.</summary>
    public static List<string> GetStoryAssetBundleList(StoryVO storyVO) => [];

    public void ForceStopStory() { }

    public void HideBlackPanel() { }

    private static StoryManager? _instance;
}
