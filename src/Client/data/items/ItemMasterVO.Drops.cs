/*
 * Scans the quest masters for those available now that drop this item, and keeps one dictionary of
 * ratios and one of numbers; each is filled on its own first read and not refreshed afterwards.
 */
using Orvane.Core;

namespace Orvane.VO;

public partial class ItemMasterVO
{
    /// <summary>The quests that drop the item, as of the first time that somebody asked.</summary>
    public Dictionary<string, int> quest_code_to_drop_ratio => field ??= ByQuest(drop => drop.drop_ratio);

    public Dictionary<string, int> quest_code_to_drop_num => field ??= ByQuest(drop => drop.drop_num);

    private Dictionary<string, int> ByQuest(Func<DropItem, int> value)
    {
        var now = App.Now;
        var quests = new Dictionary<string, int>();
        // Only a quest's first matching drop counts, and TryAdd keeps the earlier entry if a quest
        // code comes twice.
        foreach (var quest in MasterVO.Instance.quest_masters)
            if (quest.IsAvailable(now) && quest.currentDropItemMasters.Find(drop => drop.item_code == code) is { } drop)
                quests.TryAdd(quest.code, value(drop));
        return quests;
    }
}
