using System.Numerics;
using Orvane.Core;
using Orvane.Core.AssetBundle;

namespace Orvane.SceneController;

/// <summary>A help in pictures, page by page.</summary>
public sealed class TutorialDialog : DialogBase
{
    /// <param name="tutorialPaths">The pictures, in their order.</param>
    /// <param name="isFullPath">They are whole package names; otherwise they lie among the tips.</param>
    public void Initialize(string title, IReadOnlyList<string> tutorialPaths, bool isFullPath)
    {
        _titleText.Text = title;
        foreach (string path in tutorialPaths)
            AddPage(isFullPath ? path : AssetBundlePaths.tips_path + path);
        Show(0);
    }

    /// <summary>Wired to the arrows, with −1 and 1.</summary>
    public void OnClickArrowButton(int step) => Show(current + step);

    private const float turnSeconds = 0.22f;

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private Template _tutorialListItem = null!;

    /// <summary>Holds the pages side by side; a mask shows one of them.</summary>
    [Bound]
    private Node _content = null!;

    [Bound]
    private Node _leftArrow = null!;

    [Bound]
    private Node _rightArrow = null!;

    [Bound]
    private Label _pageText = null!;

    private int current;
    private Tween? turn;

    private float PageWidth => _tutorialListItem.Original.Width;

    private void AddPage(string path)
    {
        var page = _tutorialListItem.Create(_content);
        page.Position = new((_content.ChildCount - 1) * PageWidth, 0);
        var picture = page.Get<Image>()!;
        picture.Node.Opacity = 0;
        SceneLoader.Instance.LoadAssetBundleAsync<Picture>(path, loaded =>
        {
            if (picture == null)
                return;
            picture.Picture = loaded;
            picture.Node.Opacity = 1;
        });
    }

    private void Show(int page)
    {
        int pages = _content.ChildCount;
        current = Math.Clamp(page, 0, Math.Max(0, pages - 1));
        _leftArrow.Active = current > 0;
        _rightArrow.Active = current + 1 < pages;
        _pageText.Text = pages > 1 ? $"{current + 1}/{pages}" : "";
        turn?.Stop();
        turn = Tween.Place(_content, new Vector2(-current * PageWidth, 0), turnSeconds).Ease(Easing.CubicOut).InRealTime().Start();
    }
}
