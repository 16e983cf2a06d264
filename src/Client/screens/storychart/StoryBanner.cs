using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Home;

/// <summary>Where the player is in the main story. A tap goes on with it, the pager opens the chart of all its chapters.</summary>
public sealed class StoryBanner : EpisodePictures
{
    /// <summary>The shown line of the story has something left to play.</summary>
    public bool HasNext => ChapterMasterVO.GetCurrentChapter(chapterMasterVO.episode, true, "", -1) is not null;

    /// <summary>Shows the chapter of the menu that it belongs to. Without any story there is nothing to show.</summary>
    public void Initialize()
    {
        Node.Active = mainMenu.chapterMasterVO is not null;
        if (mainMenu.chapterMasterVO is { } chapter)
            SetAttributesBy(chapter);
    }

    public void SetAttributesBy(ChapterMasterVO chapter)
    {
        chapterMasterVO = chapter;
        _titleText.Text = chapter.title;
        _numberText.Text = chapter.NumberText;
        _backgroundImage.Picture = PictureOf(chapter) ?? _mainStoryTexture2D;
        bool hasNext = HasNext;
        _toBeContinued.Active = !hasNext;
        _badgeIcon.Set(hasNext, BadgeVO.Kinds.MainQuest, null);
    }

    public void OnClickBanner() => mainMenu.OnClickScenarioButton();

    public void OnClickPager()
    {
        var screen = _chartScreen.Create<StoryChartScreen>();
        screen.Initialize();
        ScreenManager.Open(screen, behindHeader: false, backModal: true);
    }

    [Bound]
    private Label _titleText = null!,
        _numberText = null!;

    [Bound]
    private Image _backgroundImage = null!;

    [Bound]
    private Node _toBeContinued = null!;

    [Bound]
    private BadgeIcon _badgeIcon = null!;

    [Bound]
    private Template _chartScreen = null!;

    private ChapterMasterVO chapterMasterVO = null!;

    private MainMenu mainMenu => Node.GetAbove<MainMenu>()!;
}
