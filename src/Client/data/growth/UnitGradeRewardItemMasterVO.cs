/*
 * Ties a grade's reward to its item's row, and tells from the kind of that row whether the reward
 * is a memory illustration.
 */
namespace Orvane.VO;

public class UnitGradeRewardItemMasterVO
{
    public string item_code;
    public int amount;

    private const int memoryIllustration = 140;

    public ItemMasterVO GetItemMaster => MasterVO.Instance.ItemMasterDic[item_code];

    public bool isMemoryIllustration => GetItemMaster.kind == memoryIllustration;

    /// <summary>Two of them stand for the illustration of a burst break.</summary>
    public bool isBBMemoryIllustration => amount > 1 && isMemoryIllustration;

    /// <summary>
    /// Found by the item's kind_code, not its own code; null for an item of another kind or when no
    /// memory has that code.
    /// </summary>
    public MemoryMasterVO? GetMemoryMaster
    {
        get
        {
            var item = GetItemMaster;
            return item.kind == memoryIllustration ? MasterVO.Instance.memory_masters.Find(row => row.code == item.kind_code) : null;
        }
    }
}
