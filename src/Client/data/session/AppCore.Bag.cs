/*
 * Keeps the client's own count of items in step when some are gained or spent. AddItems sorts each
 * gain by the kind in its master row: copies in the album, a number on playerVO, or a stack in
 * items. AddToCounter decides between the last two by its return value. TakeItem lowers the
 * player's number and the stack, whichever the item has. The static helpers reach the player and
 * the stacks through App.core, so they need the session to exist.
 */
using System.Globalization;
using Orvane.VO;
using Rules.Formulas;

namespace Orvane.Core;

// What the player holds, as far as the client counts it itself. The server has the last word.
public partial class AppCore
{
    /// <summary>Money, stamina and points go to the player, the rest to his stacks.</summary>
    public void AddItem(string itemCode, int num) =>
        AddItems([new ItemVO(itemCode, num) { id = items.Count == 0 ? 0 : items.Max(stack => stack.id) + 1, created_at = NowText }]);

    public void AddItems(List<ItemVO> added)
    {
        foreach (var itemVO in added)
        {
            // A code that the item table does not know is passed over without an error, and the
            // rest of the list is still added.
            if (!MasterVO.Instance.ItemMasterDic.Knows(itemVO.item_code))
                continue;
            var row = itemVO.master;
            // The album goes by the card's kind_code, not by the item's own code.
            if (row.kind == (int)ItemMasterVO.ITEM_KIND.MEMORY_ILLUSTRATION)
                AddToAlbum(row.kind_code, itemVO.num);
            else if (!AddToCounter((ItemMasterVO.ITEM_KIND)row.kind, itemVO.num))
                AddToStack(itemVO);
        }
    }

    /// <summary>The souls of fighters who can't grow any fonder.</summary>
    public List<ItemVO> SpareSouls =>
        [
            .. items.Where(item =>
                item.num > 0
                && item.master is { kind: (int)ItemMasterVO.ITEM_KIND.SOUL } soul
                && unitVOs.Exists(unit => unit.isLimitGrade && unit.unit_code == soul.kind_code)
            ),
        ];

    /// <summary>Those that the player can wear now. Some are taken back, and their stack is empty then.</summary>
    public IEnumerable<TitleMasterVO> Titles =>
        items
            .Where(static item => item is { num: > 0, master.kind: (int)ItemMasterVO.ITEM_KIND.PLAYER_TITLE })
            .Select(static item => MasterVO.Instance.TitleMasterDic[item.master.kind_code])
            .Where(static title => title.IsAvailable());

    /// <summary>
    /// Both steps are tried: a kind without a case in TakeFromCounter changes nothing there, and an
    /// item without a stack skips the second step. A stack of 3 that gives 3 stays in items with
    /// num 0, so readers such as SpareSouls and Titles have to ask for a num above 0.
    /// </summary>
    public void TakeItem(string itemCode, int num)
    {
        TakeFromCounter((ItemMasterVO.ITEM_KIND)MasterVO.Instance.ItemMasterDic[itemCode].kind, num);
        if (items.Find(stack => stack.item_code == itemCode) is { } stack)
            stack.num -= num;
    }

    private static void AddToAlbum(string cardCode, int copies)
    {
        var card = MemorialCardVO.OfPlayer(cardCode);
        for (int copy = 0; copy < copies; copy++)
            card.AddCopy();
    }

    /// <summary>As the server writes it.</summary>
    public static string NowText => App.Now.ToString(RelativeTime.Format, CultureInfo.InvariantCulture);

    /// <returns>False when things of this kind lie in stacks.</returns>
    private static bool AddToCounter(ItemMasterVO.ITEM_KIND kind, int num)
    {
        var player = App.core.playerVO;
        // A case that returns leaves the player without Normalize; one that breaks goes on to it.
        // Both report true, so the item is not put on a stack as well.
        switch (kind)
        {
            case ItemMasterVO.ITEM_KIND.POWER:
                if (player.power + num < App.core.gameInfoVO.limit_power)
                    player.power += num;
                return true;
            case ItemMasterVO.ITEM_KIND.PAID_POWER:
                player.paid_power += num;
                return true;
            case ItemMasterVO.ITEM_KIND.PLAYER_EXP:
                player.rank_exp += num;
                return true;
            case ItemMasterVO.ITEM_KIND.CLAN_REWARD_POINT:
                player.clan_point += num;
                return true;
            case ItemMasterVO.ITEM_KIND.CLAN_POINT:
                player.clan_contribution_point += num;
                return true;
            case ItemMasterVO.ITEM_KIND.WORLD_BOSS_REWARD_POINT:
                player.world_boss_reward_point += num;
                return true;
            case ItemMasterVO.ITEM_KIND.BATTLE_PASS_EXP:
                player.FillBattlePasses(num);
                return true;
            case ItemMasterVO.ITEM_KIND.AP:
                player.ap += num;
                break;
            case ItemMasterVO.ITEM_KIND.MONEY:
                player.money += num;
                break;
            case ItemMasterVO.ITEM_KIND.BP:
                player.bp += num;
                player.bpr.Value = player.bp;
                break;
            case ItemMasterVO.ITEM_KIND.EBP:
                player.ebp += num;
                player.ebpr.Value = player.ebp;
                break;
            default:
                return false;
        }
        player.Normalize();
        return true;
    }

    private static void TakeFromCounter(ItemMasterVO.ITEM_KIND kind, int num)
    {
        var player = App.core.playerVO;
        switch (kind)
        {
            case ItemMasterVO.ITEM_KIND.POWER:
                player.power -= num;
                break;
            case ItemMasterVO.ITEM_KIND.PAID_POWER:
                player.paid_power -= num;
                break;
            case ItemMasterVO.ITEM_KIND.CLAN_REWARD_POINT:
                player.clan_point -= num;
                break;
            case ItemMasterVO.ITEM_KIND.CLAN_POINT:
                player.clan_contribution_point -= num;
                break;
            case ItemMasterVO.ITEM_KIND.AP:
                // Comes before the subtraction, so it still sees the ap from before the spending.
                player.UpdateNextApRecovery();
                player.ap -= num;
                player.Normalize();
                break;
            case ItemMasterVO.ITEM_KIND.MONEY:
                player.money -= num;
                player.Normalize();
                break;
            case ItemMasterVO.ITEM_KIND.BP:
                // The subtraction runs first and its result goes to both: from 5, taking 2 leaves
                // bp and bpr at 3 before Normalize runs.
                player.bpr.Value = player.bp -= num;
                player.Normalize();
                break;
            case ItemMasterVO.ITEM_KIND.EBP:
                player.ebpr.Value = player.ebp -= num;
                player.Normalize();
                break;
        }
    }

    /// <summary>
    /// Only the first stack with the code grows, and it keeps its id and created_at; the id that
    /// came with the gain counts only for a new stack.
    /// </summary>
    private static void AddToStack(ItemVO itemVO)
    {
        var items = App.core.items;
        if (items.Find(stack => stack.item_code == itemVO.item_code) is { } owned)
        {
            owned.num += itemVO.num;
            owned.updated_at = NowText;
            return;
        }
        // A new ItemVO is stored rather than the one passed in, so later changes to the stack's
        // num do not reach the caller's object.
        items.Add(new ItemVO(itemVO.item_code, itemVO.num) { id = itemVO.id, created_at = itemVO.created_at });
    }
}
