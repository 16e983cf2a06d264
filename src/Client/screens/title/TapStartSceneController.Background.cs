using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Util;

namespace Orvane.SceneController;

// The rows may give the title another place for a time. It is known from the last login: this run has not asked the server yet.
public sealed partial class TapStartSceneController
{
    /// <summary>The title's place is there, or nobody waits for it any more.</summary>
    public bool IsTitleBGLoaded { get; private set; } = true;

    public void SetTitleBGLoaded(bool isLoaded) => IsTitleBGLoaded = isLoaded;

    /// <summary>The opening has come to its end, or was skipped.</summary>
    public bool IsLogoAnimatorEnd => opening != null && opening.IsAwake;

    /// <summary>Buttons can be pressed: all that the opening has waited for is there.</summary>
    public bool CanEndLogo => IsTitleBGLoaded && IsLogoAnimatorEnd;

    public void LogoSkip()
    {
        if (opening != null && IsTitleBGLoaded)
            opening.LogoSkip();
    }

    /// <summary>The first picture shows the season's place already, where that is at hand.</summary>
    private void ShowSeason()
    {
        string picture = TitleBackGround.Instance.FirstPicture;
        if (Stage.Assets.Has(picture))
            _first.Get<Image>()!.Picture = Stage.Assets.Picture(picture);
    }

    public void LoadTitle()
    {
        if (TitleBackGround.Instance.CurrentTitleBackGround is not { } background)
            return;
        App.serverConfig.assetBundleHost = TitleBackGround.Instance.assetBundleHost;
        Utils.Log("タイトル画像のアセットのためのアクセス先 : " + App.serverConfig.assetBundleHost);
        swapTitleAssetName = background.bgPath;
        SetTitleBGLoaded(false);
        SceneLoader.Instance.LoadAssetBundleAsync<SceneryPlan>(
            swapTitleAssetName,
            place =>
            {
                season = place;
                SetTitleBGLoaded(true);
            },
            () => SetTitleBGLoaded(true)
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
    private SceneryPlan? season;
}
