using System.Diagnostics.CodeAnalysis;
using Orvane.Extensions;
using Orvane.Util;

namespace Orvane.Core;

/// <summary>Where the client talks to, and the values of the current login.</summary>
public sealed partial class ServerConfig
{
    public static ServerConfig Instance { get; set; } = new();

    /// <summary>The domain of the game's web site: a setting of the build. Developers see the site that belongs to their server.</summary>
    public static string Domain
    {
        get => App.IsDevelopmentBuild ? DevelopersDomain ?? field : field;
        set;
    } = "localhost";

    /// <summary>For developers who have not reached a server yet: another setting.</summary>
    public static string? StagingDomain { get; set; }

    /// <summary>The game's site. A server whose address the program was started with has its pages too.</summary>
    public static string SITE_URL => ACCESS_POINT_URL;

    /// <summary>
    /// Where the client asks for its servers: at the address that the program was started with, the server beside the game, or the game's domain.
    /// </summary>
    [AllowNull]
    public static string ACCESS_POINT_URL
    {
        get => OwnServer ?? "https://" + Domain;
        set => ownAddress = value;
    }

    public string? apiHost { get; private set; }

    public string assetBundleHost { get; set; } = "empty";

    /// <summary>The publisher's account service.</summary>
    public string? vaskHost { get; private set; }

    public string? fayeHost { get; private set; }

    /// <summary>Encrypted replies are read with it.</summary>
    public string? assetsVersion { get; private set; }

    /// <summary>Goes out with every POST.</summary>
    public string? authenticityToken { get; private set; }

    public string? time;
    public float realtimeSinceStartup;

    /// <summary><see cref="time"/>, parsed when it was told; null before the first answer.</summary>
    public DateTime? ServerTime { get; private set; }

    public string siteHost => SITE_URL;

    /// <summary>Where the pictures of news lie; a server whose address the program was started with has them itself.</summary>
    public string cdnS3Host => OwnServer ?? "https://s3." + Domain.Replace("api.", "");

    public string IMAGE_URL => cdnS3Host + "/images";

    public string GACHA_IMAGE_URL => IMAGE_URL + "/gacha";

    public string ASSET_BUNDLE
    {
        get
        {
            Utils.Log("ASSET_BUNDLE is asked for");
            Utils.Log("assetBundleHost: " + assetBundleHost);
            return assetBundleHost;
        }
    }

    /// <summary>A server that has everything in one place; null on the game's own domain.</summary>
    private static string? OwnServer => ServerProcess.Current?.Address ?? ownAddress;

    private static string? ownAddress;

    private const string apiPrefix = "https://api.";

    private static string? DevelopersDomain =>
        Instance.apiHost is { } host && host.StartsWith(apiPrefix, StringComparison.Ordinal) ? host[apiPrefix.Length..] : StagingDomain;

    public void SetFayeHost(string? host) => fayeHost = host;

    public void SetApiHost(string? host) => apiHost = host;

    /// <summary>Takes the time that the server wrote into its answer. One that can't be read leaves the clock as it was.</summary>
    public void SetServerTime(string text)
    {
        var told = text.ToDateTimeOr(default, unreadable: default);
        if (told == default)
            return;
        ServerTime = told;
        time = text;
        realtimeSinceStartup = App.realtimeSinceStartup;
    }
}
