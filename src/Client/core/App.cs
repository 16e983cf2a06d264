namespace Orvane.Core;

/// <summary>The one application object of a run: the way to the session state and to the server's clock.</summary>
public partial class App
{
    private static App? _instance;

    private readonly AppCore _core = new();

    public App() => _instance = this;

    /// <summary>False while records are decoded outside a session: hooks then leave the session state alone.</summary>
    public static bool Inisialized => _instance is not null;

    public static AppCore core =>
        _instance?._core ?? throw new InvalidOperationException("There is no session: the application object does not exist yet.");

    public static AppProxy proxy => AppProxy.Instance;

    public static SceneLoader sceneLoader => SceneLoader.Instance;

    /// <summary>Forgets the application object, so that the next test begins without a session.</summary>
    public static void Drop() => _instance = null;
}
