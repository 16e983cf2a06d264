/*
 * Shows one required item with the needed and the held number, and remembers whether the stock
 * suffices, which FCLevelUpDialog asks of each row to enable its decide button.
 */
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.SceneController;

/// <summary>An item that the next level takes.</summary>
public sealed class FcLevelUpItem : Component
{
    public void Initialize(UnitSpecialLevelItemMasterVO needed)
    {
        int held = needed.ItemMasterVO.have_num;
        // Holding exactly the needed number is enough: 5 held for 5 needed passes.
        isSufficient = held >= needed.quantity;
        _itemImage.Initialize(needed.item_code, iconSize, itemNum: 0);
        _itemNameText.Text = needed.ItemMasterVO.name;
        _requiredNumText.Text = needed.quantity.NumberWithDelimiter();
        _haveNumText.Text = held.NumberWithDelimiter();
        _haveNumText.Colour = isSufficient ? _enough : _short;
    }

    /// <summary>
    /// Meaningful only after Initialize; until then it is false. It doesn't follow later changes of
    /// the stock.
    /// </summary>
    public bool IsSufficient() => isSufficient;

    private const float iconSize = 60;

    [Bound]
    private ItemIcon _itemImage = null!;

    [Bound]
    private Label _itemNameText = null!,
        _requiredNumText = null!,
        _haveNumText = null!;

    [Bound]
    private Colour _enough;

    [Bound]
    private Colour _short;

    private bool isSufficient;
}
