using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.PvP;

/// <summary>
/// What a duel has brought, side by side. Nothing opens it; players see it on the page of <see cref="PvPResultManager"/>.
/// </summary>
public sealed class GetItemDisplay : Component
{
    public void Initialize(BattleRewardVO reward, bool isWin)
    {
        Node.ClearChildren();
        foreach (var prize in (isWin ? reward.winRewardItemVOs : reward.loseRewardItemVOs) ?? [])
            Dialogs.New<PvPGetItemListItem>(Node).Initialize(prize.item_code, prize.num, isBonus: false);
    }
}

/// <summary>Something that duels have brought. A tap explains it.</summary>
public sealed class PvPGetItemListItem : TableViewCell<PvPGetItemListItemData>
{
    /// <param name="isBonus">Somebody's presence has brought it.</param>
    public void Initialize(string itemCode, int count, bool isBonus)
    {
        _itemIcon.Initialize(itemCode, ItemIconWrapper.BASE_SIZE, count > 1 ? count : 0);
        _itemIcon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(itemCode));
        _bounsFrame.Active = isBonus;
    }

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Node _bounsFrame = null!;
}
