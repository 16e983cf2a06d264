using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.World;

namespace Scenes.WorldStory;

/// <summary>One chapter of the story: what it is about, its quests in a line, and the ways to the chapters beside it.</summary>
public sealed partial class WorldStoryManager : Component
{
    /// <summary>Whose story the map shows. Its first chapter decides.</summary>
    public int episode { get; private set; } = -1;

    public void Initialize(ChapterMasterVO chapter, WorldStorySceneController.RELOAD_OPTION option)
    {
        ShowChapter(chapter, option == WorldStorySceneController.RELOAD_OPTION.DEFEAT_ANDMOVE);
        if (option == WorldStorySceneController.RELOAD_OPTION.OPEN_DELIVERY_INFO && _worldStoryLineManager.currentQuestCode is { } code)
            if (QuestOf(code).target_kind == (int)QuestMasterVO.TARGET_KIND.DELIVERY)
                OpenQuestInfo(code);
    }

    [Bound]
    private QuestInfoScreenContainer _questInfoScreenContainer = null!;

    [Bound]
    private WorldStoryLineManager _worldStoryLineManager = null!;

    [Bound]
    private Node _chapterInfoParentGO = null!;

    [Bound]
    private Label _chapterTitleText = null!;

    [Bound]
    private Label _chapterInfoText = null!;

    /// <summary>The land on which the quests stand; later parts lead to another one.</summary>
    [Bound]
    private Image _mapImage = null!;

    /// <summary>Where the chapter takes place.</summary>
    [Bound]
    private Image _backImage = null!;

    [Bound]
    private StoryPageAchievementItem _storyPageAchievementItem = null!;

    /// <summary>The picture of the land on which a chapter's quests stand.</summary>
    public static string LandOf(ChapterMasterVO chapter) => AssetBundlePaths.UI_bg_path + (chapter.part == 1 ? "world_map1" : "world_map2");

    private static QuestMasterVO QuestOf(string code) => MasterVO.Instance.QuestMasterDic[code];

    private void ShowChapter(ChapterMasterVO chapter, bool isDefeatAndMove)
    {
        if (episode == -1)
            episode = chapter.episode;
        _chapterInfoParentGO.Active = true;
        _chapterTitleText.Text = $"第{chapter.part}部  {chapter.chapter}章  {chapter.title}";
        _chapterInfoText.Text = chapter.summary;
        Draw(_mapImage, LandOf(chapter));
        Draw(_backImage, chapter.bg_main_image_path);
        var previous = Beside(chapter, -1);
        var next = chapter.IsClear ? Beside(chapter, 1) : null;
        _worldStoryLineManager.Initialize(
            chapter.code,
            OnClickQuestInfoButton,
            OnClickTower,
            previous is null ? null : () => ShowChapter(previous, false),
            next is null ? null : () => ShowChapter(next, false),
            isDefeatAndMove
        );
        _storyPageAchievementItem.Initialize(chapter.questMasters);
        StartRoutine(CheckTutorial());
    }

    private ChapterMasterVO? Beside(ChapterMasterVO chapter, int step) =>
        ChapterMasterVO.GetChapter(chapter.part, chapter.chapter + step, episode, "");

    /// <summary>A chapter without a picture keeps the one before.</summary>
    private static void Draw(Image place, string path) => place.WhenLoaded<Picture>(path, picture =>
        {
            place.Picture = picture;
            place.Node.Active = true;
        });
}
