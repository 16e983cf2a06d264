using Orvane.Core;
using Orvane.TapStart;
using Scenes.Shared;
using Vantor.Games.Client.Sdk.Wrapper;

namespace Orvane.SceneController;

// What the title's small buttons and its menu do.
public sealed partial class TapStartSceneController
{
    public void OnClickMenuButton()
    {
        var menu = titleMenuWindow = Dialogs.New<TitleMenuDialog>();
        menu.Notices.Click.Add(OnClickInformation);
        menu.Contact.Click.Add(OnClickContactButton);
        menu.Recover.Click.Add(OnClickAccountRecoverButton);
        menu.CacheClear.Click.Add(OnClickCacheClearButton);
        menu.DeleteAccount.Click.Add(OnClickAccountDeletButton);
        if (VantorSdkWrapper.IsStoreEdition)
            menu.LeaveOutAccounts();
        DialogManager.Open(menu);
    }

    public void OnClickInformation() =>
        App.serverConfig.WhenServerIsUp(static () => App.OpenBrowser(App.serverConfig.GetPlatformURL(ServerConfig.Notices), "お知らせ"));

    /// <summary>What players on devices that are not 64-bit should know.</summary>
    public void OnClickAndroid32bitInfo() =>
        App.serverConfig.WhenServerIsUp(static () => App.OpenBrowser(ServerConfig.SITE_URL + ServerConfig.Notices + "/454", "お知らせ"));

    public void OnClickContactButton() =>
        App.serverConfig.WhenServerIsUp(static () => PublisherPages.OpenContactForm(PublisherPages.ContactFrom.Title));

    /// <summary>An account from another device takes the place of the one that is played here.</summary>
    public void OnClickAccountRecoverButton()
    {
        if (LoginID.Instance.uuid.Length == 0 || LoginID.Instance.CanLoginPortal())
            OpenRecovery();
        else
            Ask(
                "別のアカウントに切り替えます。\n事前にアカウント連携を行なっていない場合、\n今のアカウントには戻れません。\nよろしいですか？",
                OpenRecovery,
                null,
                "はい",
                "いいえ",
                "アカウント復旧"
            );
    }

    private void OpenRecovery()
    {
        if (titleMenuWindow != null)
            titleMenuWindow.Close();
        var dialog = Dialogs.New<AccountRecoverDialog>();
        dialog.Initialize(SelectRecoverToken, isTitle: true, null);
        // The menu's backdrop is still on its way out.
        DialogManager.Open(dialog, createFirstModal: true);
    }

    public void SelectRecoverToken(string name)
    {
        if (name == "Portal")
            OnClickPortalLogin();
        else if (name == "FaceBook")
            OnClickFacebookLogin();
    }

    // Nobody logs in through the other networks, nor as somebody else, from here: what is wired to these does nothing.

    public void OnClickFacebookLogin() { }

    public void FacebookLoginCallback() { }

    public void InitializeFacebookLoginButton() { }

    public void OnClickTwitterLogin() { }

    public void InitializeTwitterLoginButton() { }

    public void OnClickDebugLogin() { }

    /// <summary>Whoever has linked his player to the portal gets him back with his e-mail address.</summary>
    public void OnClickPortalLogin() =>
        GetAccessPoint(_ =>
        {
            var login = Dialogs.New<PlayfoldDialog>();
            login.Initialize(setToken: false, () =>
            {
                login.Close();
                LoginAsRecovered();
            });
            DialogManager.Open(login);
        });

    /// <summary>The account has been linked anew: this device forgets whom it knew, and logs in as him.</summary>
    public void CooperationLoginComplete()
    {
        LoginID.Instance.Reset();
        LoginAsRecovered();
    }

    private void LoginAsRecovered()
    {
        LoginID.Instance.isAccountRecover = LoginID.Instance.isReCooperation = true;
        PlayerCreateOrLogin(playSound: true);
    }

    public void OnClickCacheClearButton() =>
        AskToClearCache(
            "追加ダウンロードしたキャッシュデータを削除します。\nよろしいですか？\n※キャッシュクリア中は操作不能になります。",
            "キャッシュクリア"
        );

    public void OnClickAccountDeletButton() =>
        Ask(
            "現在のアカウントを削除します。\n本当によろしいですか？\n\n事前にアカウント連携を行なっていない場合\nアカウントが引き継げず、\n"
                + "これまでのプレイデータが全て消去され\n復旧できなくなりますので、ご注意ください。\n"
                + $"<size={FONT_SIZE}>(消去された場合、有償龍玉の未使用残高も消滅し、払戻しができなくなります)</size>",
            AccountDelete,
            null,
            "はい",
            "いいえ",
            "アカウント簡易削除"
        );

    /// <summary>This device forgets the account. Whoever has linked it elsewhere can find it again.</summary>
    public void AccountDelete()
    {
        LoginID.Instance.ChangeTo("");
        LoginID.Instance.hasLeft = true;
        LoginID.Instance.Save();
        DialogManager.Open(ConfirmDialog.Build("確認", "アカウントを削除しました。", null, "決定"));
    }

    /// <summary>The small print, a little below the size of the text around it.</summary>
    public const int FONT_SIZE = 12;

    private static readonly string[] oldCatalogues = ["catalog_100.json", "catalog_101.json"];

    /// <summary>Where early versions kept what belonged to their events. Today's packages lie beside it.</summary>
    private const string oldPackages = "shared";

    private static readonly string[] oldPackageKinds =
    [
        "event",
        "raid_group_button",
        "tips",
        "memorialstory",
        "memorialstory_thumbnail",
        "memorialstory_bg",
        "story_bg",
    ];

    private TitleMenuDialog? titleMenuWindow;

    /// <summary>Early versions of the game have left lists of packages that are gone.</summary>
    private static bool HasOldCache =>
        ContentFolders.Packages is { } cache && Array.Exists(oldCatalogues, name => File.Exists(Path.Combine(cache, name)));

    /// <summary>Once on each device.</summary>
    private static void RemoveOldPackages()
    {
        if (ContentFolders.Packages is null || AssetbundleFlags.Instance.isDeleteOldEventAsset)
            return;
        AssetbundleFlags.Instance.isDeleteOldEventAsset = true;
        AssetbundleFlags.Instance.Save();
        foreach (string kind in oldPackageKinds)
            ContentFolders.ClearPackages(Path.Combine(oldPackages, kind));
    }

    private void AskToClearCache(string question, string title = "確認") => Ask(question, ClearCache, null, "決定", "戻る", title);

    private void ClearCache()
    {
        var clearing = Dialogs.New<NowCacheClearingDialog>();
        clearing.beforeCacheClear = ReleaseSwappedBackground;
        DialogManager.Open(clearing);
    }
}
