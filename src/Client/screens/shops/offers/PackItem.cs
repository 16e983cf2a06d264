/*
 * Shows one part of a pack: its number, name and picture.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.VO;

namespace Scenes.PaymentShop;

/// <summary>One thing in a pack.</summary>
public sealed class PackItem : Component
{
    public void SetData(PaymentShopItemVO packItem)
    {
        _numText.Text = packItem.num.ToString(CultureInfo.InvariantCulture);
        // Without a master record only the number is written, and name and picture stay as they
        // were.
        if (packItem.itemMaster is not { } item)
            return;
        _nameText.Text = item.name;
        // For a key ring, kind_code must be a whole number that is a key of keyRingMasterDic,
        // otherwise the lookup throws.
        _icon.ShowWhenLoaded(PictureOf(item));
    }

    /// <summary>Key rings have pictures of their own.</summary>
    private static string PictureOf(ItemMasterVO item) =>
        item.kind == (int)ItemMasterVO.ITEM_KIND.KEYRING
            ? App.core.keyRingMasterDic[int.Parse(item.kind_code, CultureInfo.InvariantCulture)].asset_bundle_keyring_path
            : item.asset_bundle_icon_path;

    [Bound]
    private Image _icon = null!;

    [Bound]
    private Label _nameText = null!,
        _numText = null!;
}
