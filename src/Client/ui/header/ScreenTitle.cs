using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>While its screen is shown, the header bears the screen's title; then the scene's own again.</summary>
public sealed class ScreenTitle : Component
{
    protected override void OnEnabled()
    {
        shown = this;
        loader = SceneLoader.Instance;
        loader.globalMenu.SetTitleText(title, note);
    }

    protected override void OnDisabled()
    {
        // The next screen is there before this one goes.
        if (!ReferenceEquals(shown, this))
            return;
        shown = null;
        // When the game ends, the header may have gone first.
        if (loader == null || loader.globalMenu == null)
            return;
        var scene = loader.GetCurrentController();
        if (scene != null)
            loader.globalMenu.SetTitleText(scene.headerTitle, scene.headerSubTitle);
    }

    private static ScreenTitle? shown;
    private SceneLoader? loader;

    [Bound]
    private string title = "";

    [Bound]
    private string note = "";
}
