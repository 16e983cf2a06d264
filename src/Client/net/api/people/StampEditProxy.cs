using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The stamps that the player has at hand, each in its numbered place.</summary>
public sealed class StampEditProxy : BaseProxy
{
    public void GetEditStampList(Action? callback, AppLoader.ErrorCallback? error_callback = null) =>
        loader.GetJSON(
            "/api/chat_stamp_favorites/stamp_edit_list.json",
            callback: reply =>
            {
                App.core.editStampVOList = BuildStampDic(reply);
                callback?.Invoke();
            },
            errorCallback: error_callback
        );

    /// <param name="updateStampList">The places that have changed, with their stamps' names.</param>
    /// <param name="callback">Gets all stamps in the order of their places; null where there is no such stamp any more.</param>
    public void UpdateEditStampList(IEnumerable<KeyValuePair<int, string>> updateStampList, Action<List<StampMasterVO?>>? callback = null)
    {
        var stamps = updateStampList.Select(place => new JObject { ["element"] = place.Key, ["stamp_name"] = place.Value });
        loader.PostJSON(
            "/api/chat_stamp_favorites/update_stamp_edit_list.json",
            new JObject { ["update_stamps"] = new JArray(stamps) },
            reply =>
            {
                App.core.editStampVOList = BuildStampDic(reply);
                callback?.Invoke(BuildStampDataList(reply));
            }
        );
    }

    public Dictionary<int, string> BuildStampDic(JToken json)
    {
        var places = new Dictionary<int, string>();
        foreach (var stamp in json)
            if (Given(stamp["element"]) && Given(stamp["stamp_name"]))
                places[(int)stamp["element"]!] = (string)stamp["stamp_name"]!;
        return places;
    }

    public List<StampMasterVO?> BuildStampDataList(JToken json) =>
        [
            .. json.Where(stamp => Given(stamp["player_id"]) && Given(stamp["element"]))
                .DistinctBy(stamp => (int)stamp["element"]!)
                .OrderBy(stamp => (int)stamp["element"]!)
                .Select(stamp => App.core.stampMasters.GetValueOrDefault((string?)stamp["stamp_name"] ?? "")),
        ];
}
