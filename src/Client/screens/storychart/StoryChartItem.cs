using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Scenes.Home;

/// <summary>A chapter in the story's chart: a tap goes there, or tells what has to be won first.</summary>
public sealed class StoryChartItem : Component
{
    /// <param name="background">None when nothing is told here yet.</param>
    public void Initialize(ChapterMasterVO? chapter, Picture? background)
    {
        onClick = null;
        _nonePageGO.Active = chapter is null || background is null;
        if (chapter is null || background is null)
            return;
        _backgroundImage.Picture = background;
        _numberText.Text = chapter.NumberText;
        _titleText.Text = chapter.title;
        var required = chapter.questMasters.FirstOrDefault()?.requiredQuestMasters ?? [];
        bool isLocked = required.Exists(static quest => !quest.isCleared);
        _lockItemGO.Active = _blackGO.Active = isLocked;
        _completeGO.Active = chapter.IsClear;
        _titleText.Node.Active = !chapter.IsClear;
        onClick = isLocked
            ? () => LockedQuests.Tell(required, "以下のクエストをクリア後に解放されます")
            : () => WorldStorySceneController.Enter(chapter.episode, chapter.part);
    }

    public void OnClick() => onClick?.Invoke();

    [Bound]
    private Label _numberText = null!,
        _titleText = null!;

    [Bound]
    private Image _backgroundImage = null!;

    /// <summary>All of the chapter is told: it stands in the title's place.</summary>
    [Bound]
    private Node _completeGO = null!;

    [Bound]
    private Node _nonePageGO = null!;

    [Bound]
    private Node _lockItemGO = null!,
        _blackGO = null!;

    private Action? onClick;
}
