using Orvane.Core;

namespace Orvane.Tools;

/// <summary>The scene of the first download, with nothing to fetch.</summary>
public sealed class DownloadSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        SceneLoader.Instance.Begin("AssetBundleDownload");
    }
}
