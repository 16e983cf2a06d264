using Orvane.Core;
using Orvane.Core.AssetBundle;

namespace Orvane.SceneController;

// The rows may give the title another place for a time. It is known from the last login: this run has not asked the server yet.
public sealed partial class TapStartSceneController
{
    private void LoadTitle()
    {
        if (TitleBackGround.Instance.CurrentTitleBackGround is not { } background)
            return;
        App.serverConfig.assetBundleHost = TitleBackGround.Instance.assetBundleHost;
        swapTitleAssetName = background.bgPath;
        SceneLoader.Instance.LoadAssetBundleAsync<SceneryPlan>(swapTitleAssetName, place =>
        {
            // Once the town is awake it is too late to change it.
            if (opening != null && !opening.IsAwake)
                opening.SwapPlace(place);
        });
    }

    /// <summary>The cache is about to be cleared: what came from it goes first.</summary>
    private void ReleaseSwappedBackground()
    {
        if (swapTitleAssetName.Length == 0)
            return;
        opening!.SwapPlace(null);
        AssetBundleManager.UnloadAddressablesAsset(swapTitleAssetName);
        swapTitleAssetName = "";
    }

    private string swapTitleAssetName = "";
}
