using System.Runtime.InteropServices;
using Orvane.Util;

namespace Orvane.Core;

/// <summary>Pages of the publisher that open in the player's own browser: settings of the build.</summary>
public static class PublisherPages
{
    public static string ContactForm
    {
        get => field ?? ServerConfig.SITE_URL + "/contact";
        set;
    }

    /// <summary>The game's code in the contact form.</summary>
    public static string TitleCode { get; set; } = "luminart";

    public static string OfficialSite
    {
        get => field ?? ServerConfig.SITE_URL;
        set;
    }

    /// <summary>The players' portal, where an account has an e-mail address and a password.</summary>
    public static string Portal
    {
        get => (App.IsDevelopmentBuild ? StagingPortal : null) ?? field ?? ServerConfig.SITE_URL;
        set;
    }

    /// <summary>The portal on which developers try things out.</summary>
    public static string? StagingPortal { get; set; }

    /// <summary>Where the game is to be had in its present version, and where players say what they think of it.</summary>
    public static string StorePage
    {
        get => field ?? ServerConfig.SITE_URL + "/store";
        set;
    }

    public enum ContactFrom
    {
        Menu,

        /// <summary>Nobody has logged in yet: no account is known.</summary>
        Title,

        /// <summary>The question for a review.</summary>
        Review,
    }

    public static void OpenContactForm(ContactFrom from = ContactFrom.Menu)
    {
        string address = ContactAddress(from);
        Utils.Log("user_name : " + Uri.EscapeDataString(App.core.playerVO.name ?? ""));
        Utils.Log("url : " + address);
        Browser.Open(address);
    }

    /// <summary>The contact form with what its people need to know of the player and his machine.</summary>
    public static string ContactAddress(ContactFrom from = ContactFrom.Menu)
    {
        var player = App.core.playerVO;
        var id = ("user_id", player.IsPersisted ? $"{player.id}" : "");
        (string Name, string? Value)[] who = from switch
        {
            ContactFrom.Review => [("category", "1"), id],
            ContactFrom.Title => [id],
            _ => [id, ("m_user_id", player.vask_id)],
        };
        (string Name, string? Value)[] values =
        [
            ("title_code", TitleCode),
            .. who,
            ("user_name", player.name),
            ("os", "Android"),
            ("os_version", RuntimeInformation.OSDescription),
            ("device", RuntimeInformation.OSArchitecture.ToString()),
        ];
        return ContactForm + "?" + string.Join('&', values.Select(value => $"{value.Name}={Uri.EscapeDataString(value.Value ?? "")}"));
    }
}
