using Scenes.BrimwellConnect;
using Vantor.Games.Client.Sdk.Wrapper;

namespace Orvane.Core;

/// <summary>
/// Addresses and keys of services outside the game. They stand in one small file, <c>content/services.txt</c>: whoever releases the game writes
/// them there and changes no code.
/// </summary>
public static class OutsideServices
{
    /// <summary>Takes over what the file says. A line without a value leaves things as they are without that service.</summary>
    /// <exception cref="ContentException">A line names no setting.</exception>
    public static void Read(string file)
    {
        foreach (string line in File.ReadLines(file))
        {
            if (line.Length == 0 || line[0] == '#')
                continue;
            var (name, value) = line.Split('=', 2, StringSplitOptions.TrimEntries) is [var left, var right] ? (left, right) : (line, "");
            if (!settings.TryGetValue(name, out var take))
                throw new ContentException($"{file}: '{line}' is no setting. There are: {string.Join(", ", settings.Keys)}");
            if (value.Length > 0)
                take(value);
        }
    }

    private static readonly Dictionary<string, Action<string>> settings = new()
    {
        ["site"] = static domain => ServerConfig.Domain = domain,
        ["staging site"] = static domain => ServerConfig.StagingDomain = domain,
        ["contact form"] = static address => PublisherPages.ContactForm = address,
        ["contact title code"] = static code => PublisherPages.TitleCode = code,
        ["official site"] = static address => PublisherPages.OfficialSite = address,
        ["portal"] = static address => PublisherPages.Portal = address,
        ["staging portal"] = static address => PublisherPages.StagingPortal = address,
        ["store page"] = static address => PublisherPages.StorePage = address,
        ["account service client id"] = static id => InheritingPlayerData.ClientId = id,
        ["pc store"] = static address => VantorSdk.Host = address,
        ["attribution"] = static address => InstallAttribution.Host = address,
        ["attribution developer key"] = static key => InstallAttribution.DeveloperKey = key,
        ["attribution app id"] = static id => InstallAttribution.AppId = id,
    };
}
