using Orvane.Core;

namespace Orvane.Tools;

/// <summary>The scene of the first download, with nothing to fetch.</summary>
public sealed class AssetBundleDownloadSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        SceneLoader.Instance.Begin("AssetBundleDownload");
    }
}
