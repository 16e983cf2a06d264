/*
 * Shows the connection veil over a room and switches it between its kinds. Show logs the sample
 * player in first, since the later states take their tips from the session and the master rows.
 */
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>The connection veil over a room, in all its kinds.</summary>
public sealed class VeilSample : ISample
{
    public IReadOnlyList<string> States => ["black", "tip", "picture"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        stage.Assets.Template("templates/samples/Room").Create(Loader.mainContentGO);
        Loader.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "black")
            Loader.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL_BLACK);
        else if (state == "tip")
            Loader.httpConnectionModal.Show(App.core.tips.GetTextTips(), showLoadingIcon: true);
        else
            ShowPicture(MasterVO.Instance.tips_masters.Find(tip => tip.HasImage)!);
    }

    private static SceneLoader Loader => SceneLoader.Instance;

    /// <summary>
    /// The veil changes only in the callback, once the picture has loaded. The loaded picture
    /// itself is ignored, as the veil is given the tip.
    /// </summary>
    private static void ShowPicture(TipsMasterVO tip) =>
        Loader.LoadAssetBundleAsync<Picture>(tip.image_path, _ => Loader.httpConnectionModal.Show(tip, showLoadingIcon: true));
}
