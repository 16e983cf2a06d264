using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>While its screen is shown, the header bears the screen's title; then that of the screen below, or the scene's own again.</summary>
public sealed class ScreenTitle : Component
{
    protected override void OnEnabled()
    {
        menu = SceneLoader.Instance.globalMenu;
        menu.Titles.Add(this);
        Show();
    }

    protected override void OnDisabled()
    {
        // When the game ends, the header may have gone first.
        if (menu == null)
            return;
        // The next screen is there before this one goes.
        bool isNewest = ReferenceEquals(menu.Titles[^1], this);
        menu.Titles.RemoveAll(title => ReferenceEquals(title, this));
        if (!isNewest)
            return;
        if (menu.Titles is [.., var below])
            below.Show();
        else if (SceneLoader.Instance.GetCurrentController() is var scene && scene != null)
            menu.SetTitleText(scene.headerTitle, scene.headerSubTitle);
    }

    private GlobalMenu? menu;

    [Bound]
    private string _title = "";

    [Bound]
    private string _note = "";

    private void Show() => menu!.SetTitleText(_title, _note);
}
