namespace Orvane.Core;

/// <summary>Pages of the publisher that open in the player's own browser: settings of the build.</summary>
public static class PublisherPages
{
    public static string ContactForm { get; set; } = ServerConfig.Instance.siteHost + "/contact";

    /// <summary>The game's code in the contact form.</summary>
    public static string TitleCode { get; set; } = "luminart";

    public static string OfficialSite { get; set; } = ServerConfig.Instance.siteHost;
}
