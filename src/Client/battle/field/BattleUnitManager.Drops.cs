/*
 * Splits the battle's counted items and its money among the enemies by writing dropItemNum and
 * dropMoneyNum on each, so that the sums stay those of the reward.
 */
using Orvane.Core;
using Orvane.VO;
using static Orvane.VO.ItemMasterVO;

namespace Orvane.Battle.Unit;

// What the battle brought, as the enemies' belongings.
public sealed partial class BattleUnitManager
{
    /// <summary>Spreads items and money evenly over the enemies; the last one has what is left.</summary>
    public void AllocateDropRewardToEnemyUnit()
    {
        var reward = record.battleResultVO.reward;
        var enemies = enemyBattleUnitList;
        int items = reward.battleRewardItemVOs.Where(IsCounted).Sum(static entry => entry.num);
        int money = reward.money;
        if (enemies.Count == 0)
            return;
        (int itemShare, int moneyShare) = (items / enemies.Count, money / enemies.Count);
        // Money of 100 over three enemies gives 33, 33 and 34. An enemy before the last may get
        // one item more by chance, but only while more than a share is left.
        foreach (var enemy in enemies.SkipLast(1))
        {
            enemy.dropItemNum = itemShare + (itemShare < items && App.Chance.NextDouble() > 0.5 ? 1 : 0);
            enemy.dropMoneyNum = moneyShare;
            items -= enemy.dropItemNum;
            money -= moneyShare;
        }
        (enemies[^1].dropItemNum, enemies[^1].dropMoneyNum) = (items, money);
    }

    /// <summary>
    /// Rewards without a row in the item masters do not count.
    /// </summary>
    private static bool IsCounted(BattleRewardItemVO entry) =>
        MasterVO.Instance.ItemMasterDic.TryGetValue(entry.item_code, out var row)
        && (ITEM_KIND)row.kind is ITEM_KIND.LARGE_GOLD_COIN or ITEM_KIND.SMALL_GOLD_COIN or ITEM_KIND.SPEED_TICKET;
}
