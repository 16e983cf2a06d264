using Orvane.Core;
using Orvane.VO;

namespace Scenes.Unit;

/// <summary>What several steps of growth take together, money too.</summary>
internal sealed class Needs
{
    public IReadOnlyDictionary<ItemMasterVO, int> Items => items;

    public IEnumerable<KeyValuePair<ItemMasterVO, int>> Materials => items.Where(static need => !IsMoney(need.Key));

    /// <summary>The materials that fit into so many places. Where there are more, those that are missing come first.</summary>
    public List<KeyValuePair<ItemMasterVO, int>> ToShow(int places)
    {
        var materials = Materials.ToList();
        return materials.Count <= places ? materials : [.. materials.OrderBy(static need => need.Key.have_num >= need.Value).Take(places)];
    }

    public int Money => items.FirstOrDefault(static need => IsMoney(need.Key)).Value;

    public bool HasMaterials => Materials.All(static need => need.Key.have_num >= need.Value);

    public bool HasMoney => App.core.playerVO.money >= Money;

    public void Add(string itemCode, int amount)
    {
        if (amount == 0)
            return;
        var item = MasterVO.Instance.ItemMasterDic[itemCode];
        items[item] = items.GetValueOrDefault(item) + amount;
    }

    public void AddMoney(int amount) => Add(ItemMasterVO.MONEY_ITEM_CODE, amount);

    /// <summary>The server has taken them: so does the client.</summary>
    public void Spend()
    {
        foreach (var (item, amount) in items)
            App.proxy.inventoryProxy.ReduceItem(item.code, amount);
    }

    private readonly Dictionary<ItemMasterVO, int> items = [];

    private static bool IsMoney(ItemMasterVO item) => item.code == ItemMasterVO.MONEY_ITEM_CODE;
}
