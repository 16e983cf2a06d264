using System.Globalization;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The areas of the world map.</summary>
public sealed class AreaProxy : BaseProxy
{
    /// <summary>Takes the reward for the quests that the player has cleared in an area of his.</summary>
    public void RewardReceive(string areaCode, Action<ItemVO> callback) =>
        loader.PostJSON($"/api/areas/{areaCode}/receive_reward.json", callback: _ =>
        {
            var area = App.core.playerVO.areas.Find(area => area.area_code == areaCode)!;
            area.reward_received_count++;
            var reward = new ItemVO(area.master.reward_code, area.master.reward_amount);
            App.proxy.inventoryProxy.AddItemVO(reward.item_code, reward.num);
            callback(reward);
        });

    /// <summary>
    /// Asks for the areas again, since those of an event may have opened. On the way to the next scene the answer leaves the veil alone; when it comes later
    /// than the scene, it lifts it.
    /// </summary>
    public void OpenEventArea(Action? callback) => loader.PostJSON("/api/areas/open_event_area.json", callback: reply =>
        {
            App.core.playerVO.areas = BuidAreaVOs(reply);
            callback?.Invoke();
        });

    public List<AreaVO> BuidAreaVOs(JToken json) =>
        [.. json.Select(BuildAreaVO).Where(static area => MasterVO.Instance.AreaMasterDic.Knows(area.area_code))];

    public AreaVO BuildAreaVO(JToken json) =>
        new()
        {
            area_code = Required(json, "area_code").ToString(),
            reward_received_count = int.Parse(Required(json, "reward_received_count").ToString(), CultureInfo.InvariantCulture),
        };
}
