/*
 * Opens pages from the menu in two ways: ShowPage closes the menu and hands a titled page to
 * App.OpenBrowser, while the official site and the contact form go to Browser.Open. The form's
 * address is put together in ContactAddress from data of the player and the machine.
 */
using System.Runtime.InteropServices;
using Orvane.Core;
using Orvane.Util;

namespace Orvane.SceneController;

// The pages about the game and its people.
public sealed partial class ShortcutDialog
{
    public void OnClickHelpButton() => ShowPage(App.serverConfig.siteHost + "/help", "ヘルプ");

    public void OnClickLicenseButton() => ShowPage(App.serverConfig.siteHost + "/licenses", "ライセンス");

    public void OnClickTermButton() => ShowPage(App.serverConfig.siteHost + "/terms", "利用規約");

    public void OnClickPrivacyButton() => ShowPage(App.serverConfig.GetPlatformURL("/privacy"), "個人情報保護方針");

    /// <summary>The menu stays open.</summary>
    public void OnClickOfficialSiteButton() => Browser.Open(PublisherPages.OfficialSite);

    public void OnClickContactButton()
    {
        Close();
        string url = ContactAddress();
        Utils.Log("url : " + url);
        Browser.Open(url);
    }

    /// <summary>The contact form with what its people need to know of the player and his machine.</summary>
    public static string ContactAddress()
    {
        var player = App.core.playerVO;
        var values = new (string Name, string Value)[]
        {
            ("title_code", PublisherPages.TitleCode),
            ("user_id", $"{player.id}"),
            ("m_user_id", $"{player.vask_id}"),
            ("user_name", player.name),
            ("os", "Android"),
            ("os_version", RuntimeInformation.OSDescription),
            ("device", RuntimeInformation.OSArchitecture.ToString()),
        };
        // Values are escaped so that a name like A&B arrives as A%26B and does not begin another
        // field. A missing value becomes empty text, since EscapeDataString throws on null. The
        // field names are plain letters and underscores and go in as they are.
        return PublisherPages.ContactForm
            + "?"
            + string.Join('&', values.Select(value => $"{value.Name}={Uri.EscapeDataString(value.Value ?? "")}"));
    }

    private void ShowPage(string url, string title)
    {
        Close();
        App.OpenBrowser(url, title);
    }
}
