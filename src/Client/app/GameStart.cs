using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Core;

/// <summary>Brings the game onto a stage: the objects that outlive all scenes, then the first scene.</summary>
public static class GameStart
{
    /// <summary>Knows nothing but the settings of that folder, as a new process does: whoever has played here before is forgotten.</summary>
    /// <param name="settings">Null keeps them in memory alone.</param>
    public static void BeginAnew(string? settings)
    {
        SettingsStore.Open(settings);
        AppLoader.Dispose();
        ServerConfig.Instance = new ServerConfig();
        ServerConfig.ACCESS_POINT_URL = null;
        MasterAsset.Instance = new MasterAsset();
    }

    /// <summary>Makes a stage that knows the game's content and components.</summary>
    /// <param name="time">Where its clocks come from; the system's time unless a test or a picture wants its own.</param>
    /// <param name="moreContent">Folders with further content.</param>
    public static Stage CreateStage(TimeProvider? time = null, params string[] moreContent)
    {
        FontShelf.Shared.Folder = Path.Combine(ContentFolders.Content, "fonts");
        ComponentTypes.Register(typeof(GameStart).Assembly);
        ComponentTypes.Replace<Button, MyButton>();
        // One source for the stage's time and the server's.
        App.Clock = time ?? TimeProvider.System;
        var stage = new Stage(time, ContentFolders.AssetsAnd(moreContent));
        stage.Layers.Clear();
        foreach (string layer in SortingLayerName.names)
            stage.Layers.Add(layer);
        return stage;
    }

    /// <summary>
    /// Makes the stage with the title on another thread, and a first drawing that wakes up all that drawing needs.
    /// The main thread shows the window's first picture meanwhile.
    /// </summary>
    public static Task<Stage> Prepare() =>
        Task.Run(() =>
        {
            Task.Run(AssetStore.FindFunctions);
            var stage = CreateStage();
            // What the first scene asks for one after the other can be got side by side.
            Task.Run(ComponentTypes.Prepare);
            Task.Run(FontShelf.Shared.Warm);
            Task.Run(stage.Styles.Prepare);
            Begin(stage);
            // The window has its first picture by now: all processors are free to read what the title shows next.
            bool isTitleRead = false;
            stage.Assets.LoadTemplate("templates/title/Opening", _ => isTitleRead = true);
            // The first scene opens the title: until that is there, the window has nothing to show.
            PlayUntil(static () => !SceneLoader.Instance.IsSwitching);
            using var rehearsal = new PictureDisplay(284, 160);
            rehearsal.Show(stage);
            PlayUntil(() => isTitleRead);
            return stage;

            void PlayUntil(Func<bool> isSo)
            {
                for (stage.Frame(); !isSo() && stage.Clock.Real < titlePatience; stage.Frame())
                    Thread.Sleep(1);
            }
        });

    /// <summary>Seconds.</summary>
    private const double titlePatience = 2;

    /// <summary>Puts what outlives all scenes onto the stage, and one scene into it.</summary>
    /// <param name="stage">An empty stage.</param>
    /// <param name="scene">The game's first one, unless a test, a picture or a sample begins elsewhere.</param>
    public static void Begin(Stage stage, string scene = SceneName.Initialize)
    {
        var app = stage.Assets.Template("scenes/App").Create();
        app.Name = "App";
        SceneLoader.Instance.Begin(scene);
    }
}
