using Orvane.Core.AssetBundle;
using Orvane.Util;

namespace Orvane.Core;

/// <summary>
/// The one application object of a run. It outlives every scene and leads to all that the screens share: the session state, the server, the clock.
/// </summary>
public sealed partial class App : Component
{
    public const string RANK_UP_SE = "se_system_0603";

    /// <summary>The application object; null while records are read outside a session.</summary>
    public static App? Instance { get; set; }

    public static bool Inisialized => Instance != null;

    public static AppCore core =>
        Instance != null
            ? Instance._core
            : throw new InvalidOperationException("There is no session: the application object does not exist yet.");

    public static AppProxy proxy => AppProxy.Instance;

    public static SceneLoader sceneLoader => SceneLoader.Instance;

    public static AppLoader loader => AppLoader.Instance;

    public static ServerConfig serverConfig => ServerConfig.Instance;

    /// <summary>Shows what only developers may see.</summary>
    public static bool IsDevelopmentBuild { get; set; }

    /// <summary>The realtime client has been created: from then on its messages are delivered each frame.</summary>
    public bool fayeProxyCreated;

    protected override void OnCreated()
    {
        Instance = this;
        // Whatever the run before left behind must not take the back key from this one.
        SetPossibleAndroidBackAction(true);
        SetAndroidBackAction(null);
        Stage.BackPressed += ClickAndroidEscapeButton;
    }

    protected override void OnStarted()
    {
        if (IsDevelopmentBuild)
            ShowDeveloperTools();
    }

    protected override void OnUpdate()
    {
        if (fayeProxyCreated)
            proxy.fayeProxy.HandleMessage();
    }

    protected override void OnQuit()
    {
        LocalNotificationManager.Plan();
        AssetBundleManager.ResetAssetBundleLoader();
        proxy.fayeProxy.Dispose();
    }

    private readonly AppCore _core = new();
}
