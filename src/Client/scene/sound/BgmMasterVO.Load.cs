using Orvane.Core;

namespace Orvane.VO;

public partial class BgmMasterVO
{
    /// <summary>
    /// Gets the music of a place ready, as <see cref="PickBgm"/> chooses it. Nothing opens it; scenes ask for theirs by its name when they begin.
    /// </summary>
    /// <param name="onLoadCallBack">Gets the rule; null when the place has none.</param>
    /// <param name="showModal">The player waits for it under the veil.</param>
    public static void LoadBgm(
        int location,
        int kind,
        string param1,
        string param2,
        string param3,
        Action<BgmMasterVO?> onLoadCallBack,
        bool showModal
    )
    {
        var loader = SceneLoader.Instance;
        if (showModal)
            loader.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        var rule = PickBgm(location, kind, param1, param2, param3);
        loader.LoadAssetBundlesAsync(rule is null ? [] : [rule.bgm_path], _ =>
        {
            onLoadCallBack(rule);
            if (showModal)
                loader.HideHTTPConnectionModal();
        });
    }
}
