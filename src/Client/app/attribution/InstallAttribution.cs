using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Orvane.Core;

/// <summary>
/// Counts where players come from and how far they get. Without the address of such a service, which is a setting of the build, nothing
/// leaves this machine.
/// </summary>
public static class InstallAttribution
{
    /// <summary>The service that counts; null for none.</summary>
    public static string? Host { get; set; }

    /// <summary>The developer's key at the service.</summary>
    public static string DeveloperKey { get; set; } = "";

    public static string AppId { get; set; } = "";

    /// <summary>Hears of every event, sent or not.</summary>
    public static event Action<string, IReadOnlyDictionary<string, string>>? Happened;

    /// <summary>Tells the service that the game has started, by which it counts new players. No milestone: nobody else hears of it.</summary>
    public static void Start() => Tell("start", new Dictionary<string, string>());

    public static void SetCustomerUserId(string identifier) => customer = identifier;

    public static void SendEvent(string name, IReadOnlyDictionary<string, string> values)
    {
        Happened?.Invoke(name, values);
        Tell(name, values);
    }

    private static string customer = "";

    private static void Tell(string name, IReadOnlyDictionary<string, string> values)
    {
        if (Host is null)
            return;
        var body = new JObject
        {
            ["app_id"] = AppId,
            ["customer_user_id"] = customer,
            ["event"] = name,
            ["values"] = JObject.FromObject(values),
        };
        var headers = new Dictionary<string, string> { ["Content-Type"] = "application/json", ["Authorization"] = DeveloperKey };
        ServerRequest.Start(Host + "/events", headers, System.Text.Encoding.UTF8.GetBytes(body.ToString(Formatting.None)));
    }
}
