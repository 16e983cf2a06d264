using Orvane.Core;

namespace Scenes.Home;

/// <summary>Clears home of all that lies over it, so that the room and who waits there can be looked at alone.</summary>
public sealed class HideUIButton : Component
{
    public void OnClickHideUIButton() => Switch(visible: false);

    public void Show() => Switch(visible: true);

    public void Switch(bool visible)
    {
        _menu.Active = visible;
        SceneLoader.Instance.globalMenu.headerGO.Active = visible;
        Node.Active = visible;
        _group.SetSuppressMessage(!visible);
        SceneLoader.Instance.globalMenu._chatWindow.SetSuppressChatBaloon(!visible);
        if (visible)
            App.DropAndroidBackAction(Show);
        else
            App.SetAndroidBackAction(Show);
    }

    /// <summary>The balloon is kept away for this scene only.</summary>
    protected override void OnDestroyed()
    {
        var loader = SceneLoader.Instance;
        if (loader != null && loader.globalMenu != null)
            loader.globalMenu._chatWindow.SetSuppressChatBaloon(false);
    }

    /// <summary>The ways out with the banners.</summary>
    [Bound]
    private Node _menu = null!;

    [Bound]
    private HomeFaceSceneGroup _group = null!;
}
