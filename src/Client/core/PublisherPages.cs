using System.Runtime.InteropServices;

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
        get => field ?? ServerConfig.SITE_URL;
        set;
    }

    /// <summary>The contact form with what its people need to know of the player and his machine.</summary>
    /// <param name="isReview">He came from the question for a review.</param>
    public static string ContactAddress(bool isReview = false)
    {
        var player = App.core.playerVO;
        var id = ("user_id", player.IsPersisted ? $"{player.id}" : "");
        var values = new (string Name, string? Value)[]
        {
            ("title_code", TitleCode),
            isReview ? ("category", "1") : id,
            isReview ? id : ("m_user_id", player.vask_id),
            ("user_name", player.name),
            ("os", "Android"),
            ("os_version", RuntimeInformation.OSDescription),
            ("device", RuntimeInformation.OSArchitecture.ToString()),
        };
        return ContactForm + "?" + string.Join('&', values.Select(value => $"{value.Name}={Uri.EscapeDataString(value.Value ?? "")}"));
    }
}
