/*
 * Adds up what raising a unit costs, compares the sum with what the player has, and takes it from
 * him. OfRanks and OfGrades fill one dictionary in which money is an entry like any other item;
 * Materials and Money separate the two again. The sum stays as it was made, while the player's
 * stock is read at each check. Spend checks nothing itself, so HasMaterials and HasMoney have to
 * be asked before it.
 */
using Orvane.Core;

namespace Orvane.VO;

/// <summary>What several steps of growth take together, money too.</summary>
public sealed class Needs
{
    /// <summary>What the fighter's soul takes up to that rank.</summary>
    public static Needs OfRanks(UnitVO unit, int level)
    {
        var sum = new Needs();
        // The present rank is left out and the target included: from rank 3 to 5 the rows 4 and 5
        // count. A target at or below the present rank gives an empty sum.
        var rows = MasterVO.Instance.enhancement_masters.Where(row =>
            row.unit_code == unit.unit_code && row.level > unit.enhancement_level && row.level <= level
        );
        foreach (var row in rows)
        {
            foreach (var material in row.required_item_masters)
                sum.Add(material.item_code, material.quantity);
            // Entered as an item, so that Spend takes the money in the same loop as the materials.
            sum.Add(ItemMasterVO.MONEY_ITEM_CODE, row.required_money);
        }
        return sum;
    }

    /// <summary>What he is given until he is that fond of the player.</summary>
    public static Needs OfGrades(UnitVO unit, int grade)
    {
        var sum = new Needs();
        var rows = MasterVO.Instance.unit_grade_present_masters.Where(row =>
            row.unit_code == unit.unit_code && row.level > unit.grade && row.level <= grade
        );
        // A row may have no list of presents; it then adds nothing.
        foreach (var present in rows.SelectMany(static row => row.required_item_masters ?? []))
            sum.Add(present.item_code, present.quantity);
        return sum;
    }

    public IReadOnlyDictionary<ItemMasterVO, int> Items => items;

    public IEnumerable<KeyValuePair<ItemMasterVO, int>> Materials => items.Where(static need => !IsMoney(need.Key));

    /// <summary>The materials that fit into so many places. Where there are more, those that are missing come first.</summary>
    public List<KeyValuePair<ItemMasterVO, int>> ToShow(int places)
    {
        var materials = Materials.ToList();
        // False sorts before true, so missing materials lead, and the stable sort keeps the order
        // otherwise. Of five materials with only the fourth missing, three places show the fourth,
        // first and second.
        return materials.Count <= places ? materials : [.. materials.OrderBy(static need => need.Key.have_num >= need.Value).Take(places)];
    }

    /// <summary>
    /// When no money is needed there is no entry, and the default pair's Value gives 0.
    /// </summary>
    public int Money => items.FirstOrDefault(static need => IsMoney(need.Key)).Value;

    /// <summary>
    /// Also true when no materials are needed; money is left to HasMoney.
    /// </summary>
    public bool HasMaterials => Materials.All(static need => need.Key.have_num >= need.Value);

    public bool HasMoney => App.core.playerVO.money >= Money;

    public void Spend()
    {
        foreach (var (item, amount) in items)
            App.core.TakeItem(item.code, amount);
    }

    private readonly Dictionary<ItemMasterVO, int> items = [];

    private void Add(string itemCode, int amount)
    {
        // A zero amount makes no entry, so a step that costs no money or material does not show up
        // among the needs.
        if (amount == 0)
            return;
        var item = MasterVO.Instance.ItemMasterDic[itemCode];
        // Steps that need the same item add to one entry: 3 and then 5 give 8.
        items[item] = items.GetValueOrDefault(item) + amount;
    }

    private static bool IsMoney(ItemMasterVO item) => item.code == ItemMasterVO.MONEY_ITEM_CODE;
}
