using Rules.Formulas;

namespace Orvane.VO;

public partial class BoxMasterVO
{
    private ItemMasterVO? x_keyItemMaster;
    private List<BoxPackItemMasterVO>? x_boxPackItemMaster;
    private string x_probability = "";

    /// <summary>The key that opens the box; none for a box that stands open.</summary>
    public ItemMasterVO? keyItemMaster => x_keyItemMaster ??= MasterVO.Instance.ItemMasterDic.Find(key_code);

    public List<BoxPackItemMasterVO> boxPackItemMaster =>
        x_boxPackItemMaster ??= MasterVO.Instance.box_pack_item_masters.FindAll(row => row.box_code == code);

    /// <summary>What the box can hold, a line for each item and number, with a word for how likely it is.</summary>
    public string getProbability => x_probability.Length > 0 ? x_probability : x_probability = DescribeContents();

    public static string CreateLabel(string itemCode, int num, int rate)
    {
        var name = MasterVO.Instance.ItemMasterDic[itemCode].name;
        return $"  ・{name}{(num >= 2 ? $"x{num}" : "")}  … {BoxChance.Word(rate)}\n";
    }

    private string DescribeContents()
    {
        var total = boxPackItemMaster.Sum(pack => pack.weight);
        return string.Concat(
            boxPackItemMaster
                .SelectMany(pack => pack.boxItemMasterList, (pack, item) => (item.item_code, item.num, pack.weight))
                .GroupBy(entry => entry.item_code)
                .SelectMany(item => item.GroupBy(entry => entry.num))
                .Select(same => CreateLabel(same.First().item_code, same.Key, BoxChance.Of(same.Sum(entry => entry.weight), total)))
        );
    }
}
