/*
 * Loads an item's picture into its image, whether given a code, a master row or a path; each form
 * leads to the next.
 */
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>The picture of an item.</summary>
public sealed class ItemIconBase : LoadingIcon
{
    public Image itemIconRawImage => _image;

    /// <summary>
    /// The code must be one that ItemMasterDic knows.
    /// </summary>
    public void InitializeBase(string itemCode) => SetItemIcon(MasterVO.Instance.ItemMasterDic[itemCode]);

    public void SetItemIcon(ItemMasterVO itemMasterVO) => SetItemIcon(itemMasterVO.asset_bundle_icon_path);

    public void SetItemIcon(string path) => Load(_image, path);

    [Bound]
    private Image _image = null!;
}
