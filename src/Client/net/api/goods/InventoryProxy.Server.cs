using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

// What the server knows of the player's things, and what lies in his boxes.
public sealed partial class InventoryProxy
{
    public static int GetItemTotalNum(string code) => App.core.items.Find(stack => stack.item_code == code)?.num ?? 0;

    public void LoadInventory(Action callback) => loader.GetJSON("/api/inventories.json", callback: reply =>
        {
            UpdateItemVOs(reply);
            callback();
        });

    /// <param name="callback">Gets what was in it.</param>
    public void OpenBox(string itemCode, Action<List<RewardItemVO>> callback) =>
        loader.PostJSON("/api/items/use.json", new JObject { ["item_code"] = itemCode, ["item_num"] = 1 }, reply =>
        {
            ReduceItem(itemCode, 1);
            var rows = MasterVO.Instance;
            if (rows.BoxMasterDic[rows.ItemMasterDic[itemCode].kind_code].key_code is { Length: > 0 } key)
                ReduceItem(key, 1);
            var rewards = DecodeAll<RewardItemVO>(reply);
            rewards.ForEach(static reward => reward.AddToPlayer());
            callback(rewards);
        });

    /// <summary>Takes over all stacks. Those that are known already keep their places.</summary>
    public void UpdateItemVOs(JToken json)
    {
        var items = App.core.items;
        var received = BuildItemVOs(json);
        foreach (var item in received)
        {
            int place = items.FindIndex(stack => stack.item_code == item.item_code);
            if (place < 0)
                items.Add(item);
            else
                items[place] = item;
        }
        items.RemoveAll(stack => !received.Exists(item => item.item_code == stack.item_code));
    }
}
