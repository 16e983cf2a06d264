using Orvane.Core;
using Orvane.Util;

namespace Orvane.SceneController;

/// <summary>Stands there while the downloaded files are removed, and tells how it went.</summary>
public sealed class NowCacheClearingDialog : DialogBase
{
    /// <summary>Lets go of what comes from the cache.</summary>
    public Action? beforeCacheClear;

    /// <summary>Runs when the player has confirmed that it is empty.</summary>
    public Action? onCacheCleared;

    public override void Open()
    {
        // It must be seen before the work holds up the picture.
        _opendAfterAction = () => Stage.Timers.Delay(secondsToBeSeen, Clear, realTime: true);
        base.Open();
    }

    public override Action onClickModal => static () => { };

    private const float secondsToBeSeen = 0.25f;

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
