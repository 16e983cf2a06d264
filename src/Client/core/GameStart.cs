namespace Orvane.Core;

/// <summary>Brings the game onto a stage: the objects that outlive all scenes, then the first scene.</summary>
public static class GameStart
{
    /// <summary>Makes a stage that knows the game's content and components.</summary>
    public static Stage CreateStage(TimeProvider? time = null)
    {
        FontShelf.Shared.Folder = Path.Combine(ContentFolders.Content, "fonts");
        ComponentTypes.Register(typeof(GameStart).Assembly);
        // One source for the stage's time and the server's.
        App.Clock = time ?? TimeProvider.System;
        var stage = new Stage(time, ContentFolders.Assets);
        stage.Layers.Clear();
        foreach (string layer in layers)
            stage.Layers.Add(layer);
        return stage;
    }

    /// <summary>From back to front.</summary>
    private static readonly string[] layers =
    [
        "BehindBattleUnit",
        "GardenFloor",
        "GardenObject",
        "Default",
        "GlobalMenu",
        "StorySceneCanvas",
        "TutorialSceneCanvas",
        "Overlay",
    ];

    /// <summary>
    /// Makes the stage with its first scene on another thread, down to a first drawing that wakes up all that drawing needs.
    /// The main thread opens the window meanwhile, which takes as long.
    /// </summary>
    public static Task<Stage> Prepare() =>
        Task.Run(() =>
        {
            var stage = CreateStage();
            // What the first scene asks for one after the other can be got side by side.
            Task.Run(ComponentTypes.Prepare);
            Task.Run(FontShelf.Shared.Warm);
            Task.Run(stage.Styles.Prepare);
            Begin(stage);
            using var rehearsal = new PictureDisplay(284, 160);
            rehearsal.Show(stage);
            return stage;
        });

    public static void Begin(Stage stage, string scene = "TapStart")
    {
        var app = stage.Assets.Template("scenes/App").Create();
        app.Name = "App";
        stage.BackPressed += new App().ClickAndroidEscapeButton;
        ShowScene(stage, scene);
    }

    /// <summary>The name of the scene that is shown.</summary>
    public static string CurrentScene { get; private set; } = "";

    /// <summary>Puts a scene into the main canvas.</summary>
    public static Node ShowScene(Stage stage, string scene)
    {
        var content = stage.Root.Find("MainContent");
        if (content == null)
            throw new ContentException("scenes/App.txt has no object 'MainContent' to hold the scenes.");
        content.ClearChildren();
        var shown = stage.Assets.Template("scenes/" + scene).Create(content);
        shown.Name = scene;
        CurrentScene = scene;
        return shown;
    }
}
