using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shop;

/// <summary>What an item is, and how many the player has.</summary>
public sealed class ItemDetailDialog : DialogBase
{
    public void Initialize(string itemCode)
    {
        var item = MasterVO.Instance.ItemMasterDic[itemCode];
        // Experience is not kept: it has been turned into ranks.
        _ownedRow.Active =
            (ItemMasterVO.ITEM_KIND)item.kind is not (ItemMasterVO.ITEM_KIND.BATTLE_PASS_EXP or ItemMasterVO.ITEM_KIND.PLAYER_EXP);
        _itemName.Text = item.name;
        _owned.Text = item.have_num.NumberWithDelimiter();
        _itemIcon.Initialize(itemCode, ItemIconWrapper.BASE_SIZE, itemNum: 0);
        _description.Text = item.description.Replace(' ', noBreakSpace);
    }

    public void OnClickConfirmButton() => Close();

    /// <summary>Keeps words together.</summary>
    private const char noBreakSpace = '\u00A0';

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _itemName = null!,
        _owned = null!,
        _description = null!;

    [Bound]
    private Node _ownedRow = null!;
}
