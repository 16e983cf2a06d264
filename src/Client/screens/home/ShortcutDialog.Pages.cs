/*
 * Opens the help, licence, terms and privacy pages through ShowPage, which closes the menu before
 * the browser opens. The contact form closes it first too.
 */
using Orvane.Core;

namespace Orvane.SceneController;

// The pages about the game and its people.
public sealed partial class ShortcutDialog
{
    public void OnClickHelpButton() => ShowPage(App.serverConfig.siteHost + "/help", "ヘルプ");

    public void OnClickLicenseButton() => ShowPage(App.serverConfig.siteHost + "/licenses", "ライセンス");

    public void OnClickTermButton() => ShowPage(App.serverConfig.siteHost + "/terms", "利用規約");

    /// <summary>
    /// This address comes from GetPlatformURL, while the other three ShowPage addresses are built
    /// on siteHost.
    /// </summary>
    public void OnClickPrivacyButton() => ShowPage(App.serverConfig.GetPlatformURL("/privacy"), "個人情報保護方針");

    /// <summary>The menu stays open.</summary>
    public void OnClickOfficialSiteButton() => Browser.Open(PublisherPages.OfficialSite);

    public void OnClickContactButton()
    {
        Close();
        PublisherPages.OpenContactForm();
    }

    private void ShowPage(string url, string title)
    {
        Close();
        App.OpenBrowser(url, title);
    }
}
