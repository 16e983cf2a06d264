using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The guild's hunt.</summary>
public sealed class HuntingProxy : BaseProxy
{
    /// <param name="callback">Gets the hunt and the phase that comes next.</param>
    /// <param name="errorCallback">The player may have no alliance any more.</param>
    public void Load(Action<HuntingVO, int> callback, AppLoader.ErrorCallback? errorCallback = null) =>
        loader.GetJSON(
            "/api/huntings.json",
            callback: reply =>
            {
                var hunt = BuildHuntingVO(Required(reply, "hunting"));
                hunt.next_huntable_at = TimeOf(reply, "next_huntable_at");
                callback(hunt, (int?)reply["next_status"] ?? 0);
            },
            errorCallback: errorCallback
        );

    /// <summary>Brings supplies. All of them are needed, unless the server says that others have brought some meanwhile.</summary>
    public void Supply(int amount, Action<HuntingVO> callback) =>
        loader.PostJSON("/api/huntings/supply.json", new JObject { ["amount"] = amount }, reply =>
        {
            var hunt = BuildHuntingVO(reply);
            hunt.taken_num = (int?)reply["taken_num"] ?? amount;
            callback(hunt);
        });

    public HuntingVO BuildHuntingVO(JToken json)
    {
        var hunt = BuildVO<HuntingVO>(json);
        if (Given(json["messages"]))
            hunt.messages = BuildHuntingMessageVOs(json["messages"]!);
        if (Given(json["units"]))
            hunt.units = BuildHuntingUnitVOs(json["units"]!);
        return hunt;
    }

    public HuntingMessageVO BuildHuntingMessageVO(JToken json) =>
        new() { content = (string?)json["content"] ?? "", published_at = TimeOf(json, "published_at") };

    public List<HuntingMessageVO> BuildHuntingMessageVOs(JToken json) => [.. json.Select(BuildHuntingMessageVO)];

    public List<HuntingUnitVO> BuildHuntingUnitVOs(JToken json) => BuildVOs<HuntingUnitVO>(json);

    private static DateTime TimeOf(JToken json, string key) => ((string?)json[key] ?? "").ToDateTime(DateTime.MinValue);
}
