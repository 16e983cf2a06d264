/*
 * Turns five flat pairs of code and amount into a list of DropItem, which dropItems builds anew
 * each time it is read.
 */
namespace Orvane.VO;

/// <summary>A fixed reward of up to five items.</summary>
public class RewardMasterVO
{
    public int id;
    public string code;
    public string item1_code;
    public int item1_amount;
    public string item2_code;
    public int item2_amount;
    public string item3_code;
    public int item3_amount;
    public string item4_code;
    public int item4_amount;
    public string item5_code;
    public int item5_amount;

    /// <summary>
    /// A slot counts only if its code is neither null nor empty; its amount is not checked. With
    /// the codes A, empty and C in the first three slots and no others, the list has two entries, A
    /// before C.
    /// </summary>
    public List<DropItem> dropItems =>
        [
            .. new[]
            {
                (item1_code, item1_amount),
                (item2_code, item2_amount),
                (item3_code, item3_amount),
                (item4_code, item4_amount),
                (item5_code, item5_amount),
            }
                .Where(slot => !string.IsNullOrEmpty(slot.Item1))
                .Select(slot => new DropItem { item_code = slot.Item1, drop_num = slot.Item2 }),
        ];
}
