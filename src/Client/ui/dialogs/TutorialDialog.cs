using Orvane.Core;
using Orvane.Core.AssetBundle;
using Scenes.Shared;

namespace Orvane.SceneController;

/// <summary>A help in pictures, page by page.</summary>
public class TutorialDialog : DialogBase
{
    /// <param name="tutorialPaths">The pictures, in their order.</param>
    /// <param name="isFullPath">They are whole package names; otherwise they lie among the tips.</param>
    public void Initialize(string title, IReadOnlyList<string> tutorialPaths, bool isFullPath)
    {
        _titleText.Text = title;
        List<TutorialListItem> pages = [];
        foreach (string path in tutorialPaths)
            pages.Add(AddPage(pages.Count, isFullPath ? path : AssetBundlePaths.tips_path + path));
        _tutorialScrollRect.cellWidth = _tutorialListItem.Original.Width;
        _tutorialScrollRect.Initialize(pages);
    }

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private Template _tutorialListItem = null!;

    [Bound]
    private TutorialScrollRect _tutorialScrollRect = null!;

    /// <summary>Adds a page, whose place is there at once: a picture that comes late, or never, holds up no other.</summary>
    private TutorialListItem AddPage(int number, string path)
    {
        var page = _tutorialListItem.Create<TutorialListItem>(_tutorialScrollRect.Content);
        page.Setting(number, null);
        page.WhenLoaded<Picture>(path, picture => page.Setting(number, picture));
        return page;
    }
}
