using Orvane.Core;
using Orvane.Util;

namespace Orvane.SceneController;

/// <summary>Stands there while the downloaded files are removed, and tells how it went.</summary>
public sealed class NowCacheClearingDialog : DialogBase
{
    /// <param name="beforeCacheClear">Lets go of what comes from the cache.</param>
    /// <param name="onCacheCleared">Runs when the player has confirmed that it is empty.</param>
    public static NowCacheClearingDialog Build(Action? beforeCacheClear, Action? onCacheCleared = null)
    {
        var dialog = Dialogs.New<NowCacheClearingDialog>();
        dialog.beforeCacheClear = beforeCacheClear;
        dialog.onCacheCleared = onCacheCleared;
        // It must be seen before the work holds up the picture.
        dialog._opendAfterAction = () => dialog.Stage.Timers.Delay(secondsToBeSeen, dialog.Clear, realTime: true);
        return dialog;
    }

    public override Action onClickModal => static () => { };

    private const float secondsToBeSeen = 0.25f;

    private Action? beforeCacheClear;
    private Action? onCacheCleared;

    private void Clear()
    {
        beforeCacheClear?.Invoke();
        bool isCleared = ContentFolders.ClearPackages();
        Utils.Log("Cache Cleared!" + isCleared);
        Close();
        // Some of the files had taken the place of the game's own.
        Stage.Assets.LookAgain();
        if (isCleared)
            TitleBackGround.Instance.ClearCache();
        string told = isCleared ? "キャッシュクリアしました。" : "キャッシュクリアできません。\nアプリを再起動して再度お試しください。";
        DialogManager.Open(ConfirmDialog.Build("確認", told, isCleared ? onCacheCleared : null, "決定"));
    }
}
