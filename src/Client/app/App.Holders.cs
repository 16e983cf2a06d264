using Orvane.SceneController;
using Scenes.Shared;

namespace Orvane.Core;

// What icons and screens everywhere take from the application object. Each is made when it is first asked for.
public partial class App
{
    public static UITextureAssets uiAssets => field == null ? field = Hold<UITextureAssets>() : field;

    public static TutorialTextureAssets tutorialAssets => field == null ? field = Hold<TutorialTextureAssets>() : field;

    public static Materials materials { get; } = new();

    public static Prefabs prefabs { get; } = new();

    /// <summary>Decodes the shared pictures on other threads while nobody needs them yet: they take longer than a frame.</summary>
    public static void PrepareAssets() => Stage.Current.Assets.PrepareTemplate(Dialogs.TemplateOf<UITextureAssets>().Name);

    /// <summary>Makes a component on what outlives all scenes.</summary>
    private static T Hold<T>()
        where T : Component
    {
        var app = Stage.Current.Root.Find("App");
        return app == null ? Dialogs.New<T>() : Dialogs.New<T>(app);
    }
}
