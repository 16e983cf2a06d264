using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.WorldStory;

namespace Orvane.SceneController;

/// <summary>The map of a story's chapters.</summary>
public sealed class WorldStorySceneController : SceneControllerBase
{
    public enum RELOAD_OPTION
    {
        NONE = 0,

        /// <summary>A delivery that is the next quest opens at once.</summary>
        OPEN_DELIVERY_INFO = 1,

        /// <summary>After a victory: the fighter walks on to the next quest.</summary>
        DEFEAT_ANDMOVE = 2,
    }

    /// <summary>Leads there from anywhere, also from another story.</summary>
    /// <param name="episodeKind">Whose story: one of <see cref="ChapterMasterVO.EPISODE_KIND"/>.</param>
    /// <param name="option">One of <see cref="RELOAD_OPTION"/>.</param>
    /// <param name="part">Below 1 for the one that the player has reached.</param>
    public static void Load(int episodeKind, Action? callback, int option, int part)
    {
        App.core.preEpisodeKind = episodeKind;
        DummySceneController.OpenAnew(SceneName.WorldStory, () => SceneLoader.Instance.LoadSceneAsync(
                SceneName.WorldStory,
                _ => SceneLoader.Instance.loadAssetBundleNameList.AddRange(PicturesOfChapters(CurrentChapter())),
                controller =>
                {
                    callback?.Invoke();
                    if (CurrentChapter() is { } chapter)
                        ((WorldStorySceneController)controller)._worldStoryManager.Initialize(chapter, (RELOAD_OPTION)option);
                    else
                        Log.Error($"Episode {episodeKind} has no chapter.");
                }
            ));

        ChapterMasterVO? CurrentChapter() => ChapterMasterVO.GetCurrentChapter(episodeKind, false, "", part);
    }

    /// <summary>Goes on with a line of the main story; the menus offer it from then on.</summary>
    /// <param name="part">Below 1 for the one that the player has reached.</param>
    public static void Enter(int episodeKind, int part = -1)
    {
        StoryBannerStatus.Instance.currentBanner = episodeKind;
        StoryBannerStatus.Instance.Save();
        Load(episodeKind, null, (int)RELOAD_OPTION.NONE, part);
    }

    /// <summary>The line of the story that was open last.</summary>
    public static void ReLoad(Action? callback, int option) => Load(App.core.preEpisodeKind, callback, option, -1);

    public override bool ableToReturnButton => true;

    public override string sceneName => SceneName.WorldStory;

    public override string bgmName => BgmMasterVO.PickBgmName("bgm_world", storyMusic, 0, "", "", "");

    public override string headerTitle => "ストーリー";

    public override string headerSubTitle => "Story";

    private const int storyMusic = 800;

    [Bound]
    private WorldStoryManager _worldStoryManager = null!;

    /// <summary>Of all chapters that the arrows can lead to.</summary>
    private static IEnumerable<string> PicturesOfChapters(ChapterMasterVO? current) =>
        MasterVO
            .Instance.chapter_masters.Where(chapter => chapter == current || chapter.IsClear)
            .SelectMany(static chapter => new[] { chapter.bg_main_image_path, WorldStoryManager.LandOf(chapter) })
            .Where(static path => path.Length > 0);
}
