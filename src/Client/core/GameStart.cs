namespace Orvane.Core;

/// <summary>Brings the game onto a stage: the objects that outlive all scenes, then the first scene.</summary>
public static class GameStart
{
    /// <summary>Makes a stage that knows the game's content and components.</summary>
    public static Stage CreateStage(TimeProvider? time = null)
    {
        FontShelf.Shared.Folder = Path.Combine(ContentFolders.Content, "fonts");
        ComponentTypes.Register(typeof(GameStart).Assembly);
        return new Stage(time, ContentFolders.Assets);
    }

    public static void Begin(Stage stage, string scene = "TapStart")
    {
        var app = stage.Assets.Template("scenes/App").Create();
        app.Name = "App";
        ShowScene(stage, scene);
    }

    /// <summary>Puts a scene into the main canvas.</summary>
    public static Node ShowScene(Stage stage, string scene)
    {
        var content = stage.Root.Find("MainContent")!;
        content.ClearChildren();
        var shown = stage.Assets.Template("scenes/" + scene).Create(content);
        shown.Name = scene;
        return shown;
    }
}
