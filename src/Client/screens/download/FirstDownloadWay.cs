/*
 * Runs the first download, then App.EnterWhereLeft, at once if nothing is missing.
 */
using Orvane.Core;

namespace Orvane.SceneController;

public sealed class FirstDownloadWay() : Way(Place.FirstDownload)
{
    public override void Enter(string code) => AssetBundleDownloadSceneController.Load(App.EnterWhereLeft);
}
