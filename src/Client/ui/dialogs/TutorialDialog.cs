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
        foreach (string path in tutorialPaths)
            AddPage(isFullPath ? path : AssetBundlePaths.tips_path + path);
        _tutorialScrollRect.cellWidth = _tutorialListItem.Original.Width;
        _tutorialScrollRect.Initialize();
    }

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private Template _tutorialListItem = null!;

    [Bound]
    private TutorialScrollRect _tutorialScrollRect = null!;

    /// <summary>Adds a page, whose place is there at once: a picture that comes late, or never, holds up no other.</summary>
    private void AddPage(string path)
    {
        var picture = _tutorialListItem.Create(_tutorialScrollRect.Content).Get<Image>()!;
        picture.Node.Opacity = 0;
        picture.WhenLoaded<Picture>(path, loaded =>
        {
            picture.Picture = loaded;
            picture.Node.Opacity = 1;
        });
    }
}
