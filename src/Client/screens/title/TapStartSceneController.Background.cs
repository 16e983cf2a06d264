using Orvane.Core;
using Orvane.Core.AssetBundle;

namespace Orvane.SceneController;

// The rows may give the title another place for a time. It is known from the last login: this run has not asked the server yet.
public sealed partial class TapStartSceneController
{
    /// <summary>The first picture shows the season's place already, where that is at hand.</summary>
    private void ShowSeason()
    {
        string picture = TitleBackGround.Instance.FirstPicture;
        if (Stage.Assets.Has(picture))
            _first.Get<Image>()!.Picture = Stage.Assets.Picture(picture);
    }

    private void LoadTitle()
    {
        if (TitleBackGround.Instance.CurrentTitleBackGround is not { } background)
            return;
        App.serverConfig.assetBundleHost = TitleBackGround.Instance.assetBundleHost;
        swapTitleAssetName = background.bgPath;
        isPlaceComing = true;
        SceneLoader.Instance.LoadAssetBundleAsync<SceneryPlan>(
            swapTitleAssetName,
            place =>
            {
                isPlaceComing = false;
                season = place;
            },
            () => isPlaceComing = false
        );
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

    /// <summary>Seconds for which the opening waits for another place than its own.</summary>
    private const double placePatience = 2;

    private string swapTitleAssetName = "";
    private bool isPlaceComing;
    private SceneryPlan? season;
}
