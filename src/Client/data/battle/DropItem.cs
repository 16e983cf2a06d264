using Rules.Protocol;

namespace Orvane.VO;

public class DropItem
{
    public string item_code;
    public int drop_type;
    public int drop_num;
    public int drop_ratio;

    public ItemMasterVO master => field ??= MasterVO.Instance.ItemMasterDic[item_code];

    /// <summary>The order in lists of what a battle can bring: what only a special fighter or weapon finds comes first.</summary>
    public int SortOrder =>
        (DropType)drop_type switch
        {
            DropType.UNIT_SPECIAL => 0,
            DropType.WEAPON_SPECIAL => 1,
            _ => 2,
        };

    /// <summary>Each item once for each way in which it drops, at its best chance.</summary>
    public static List<DropItem> BestOf(IEnumerable<DropItem> drops)
    {
        var best = new List<DropItem>();
        foreach (var drop in drops)
        {
            var same = best.Find(other => other.item_code == drop.item_code && other.drop_type == drop.drop_type);
            if (same is not null && same.drop_ratio >= drop.drop_ratio)
                continue;
            if (same is not null)
                best.Remove(same);
            best.Add(drop);
        }
        return best;
    }

    public enum DropType
    {
        OWNER = (int)DropKind.Owner,
        MEMBER = (int)DropKind.Guest,
        UNIT_SPECIAL = (int)DropKind.WithFighter,
        WEAPON_SPECIAL = (int)DropKind.WithWeapon,
    }
}
