using Orvane.Core.AssetBundle;
using Orvane.Util;
using Scenes.Shared;

namespace Orvane.Core;

// The run itself: what each frame brings, and the doors to the server and the scenes.
public sealed partial class App
{
    public const string RANK_UP_SE = "se_system_0603";

    public static AppProxy proxy => AppProxy.Instance;

    public static SceneLoader sceneLoader => SceneLoader.Instance;

    public static AppLoader loader => AppLoader.Instance;

    /// <summary>The realtime client has been created: from then on its messages are delivered each frame.</summary>
    public bool fayeProxyCreated;

    protected override void OnCreated()
    {
        Instance = this;
        // Whatever the run before left behind must not take the back key from this one.
        SetAndroidBackAction(null);
        Stage.BackPressed += ClickAndroidEscapeButton;
    }

    protected override void OnStarted()
    {
        InstallAttribution.Start();
        RateBoxManager.Instance.Initialize();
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
        Utils.Log("App.OnApplicationQuit");
        LocalNotificationManager.Plan();
        AssetBundleManager.ResetAssetBundleLoader();
        proxy.fayeProxy.Dispose();
    }
}
