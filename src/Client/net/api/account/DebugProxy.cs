/*
 * Sends log entries and debug requests through the shared loader, with the session's player id in
 * the posted ones. Callbacks run only from the loader's reply handler, not when the request is
 * sent.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;

namespace Orvane.Proxy;

/// <summary>Reports to the server what went wrong here, and turns switches on a developer's server.</summary>
public sealed class DebugProxy : BaseProxy
{
    /// <summary>
    /// Reads the memory figures at the moment of the call; passing false forces no collection, so
    /// garbage not yet collected may count as used.
    /// </summary>
    public void CreateDebugLog(string message, string sceneName, Action? callback = null) =>
        loader.PostJSON(
            "/api/debug_logs/create_log.json",
            new JObject
            {
                ["player_id"] = App.core.playerVO.id,
                ["message"] = message,
                ["scene_name"] = sceneName,
                ["memory"] = MemoryText(GC.GetTotalMemory(false), GC.GetGCMemoryInfo().TotalAvailableMemoryBytes),
            },
            _ => callback?.Invoke(),
            modal: AppLoader.MODAL_TYPE.NONE
        );

    public void Migrate(Action? callback) =>
        loader.PostJSON(
            "/debug/fields/migrate.json",
            new JObject
            {
                ["player_id"] = App.core.playerVO.id,
                ["field_id"] = StartUp.field_id,
                ["x"] = StartUp.field_x,
                ["y"] = StartUp.field_y,
                ["no_redirect"] = true,
            },
            _ => callback?.Invoke()
        );

    /// <summary>
    /// Hands the reply itself to the callback, where the posting methods drop it.
    /// </summary>
    public void SwitchHomeStatus(Action<JToken>? callback) =>
        loader.GetJSON("/debug/players/switch_home_status", new Param { ["no_redirect"] = "true" }, reply => callback?.Invoke(reply));

    /// <summary>Whole megabytes in use, and how many this machine has.</summary>
    public static string MemoryText(long used, long available) => $"{used / megabyte} / {available / megabyte} MB";

    /// <summary>
    /// Dividing by a long cuts off the fraction: 1,572,864 bytes show as 1 MB.
    /// </summary>
    private const long megabyte = 1024 * 1024;
}
