/*
 * Draws one stamp with its picture, amount and check mark, and opens the details when it is
 * tapped. Initialize must come first: it stores the item that the taps open, and the picture it
 * activates later decides which details appear.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Gacha;

/// <summary>One stamp of a card: what it brings, and the stamp itself.</summary>
public sealed class GachaStampCardItem : Component
{
    /// <param name="isReceived">It was earned before.</param>
    /// <param name="isGetEffect">It falls now.</param>
    public void Initialize(string itemCode, int amount, bool isReceived, bool isGetEffect)
    {
        item = MasterVO.Instance.ItemMasterDic[itemCode];
        // An amount of 3 reads "×3"; 0 or less leaves the text empty.
        _numText.Text = amount >= 1 ? $"×{amount}" : "";
        bool isUnit = item.kind == (int)ItemMasterVO.ITEM_KIND.SOUL;
        _unitIconObject.Active = isUnit;
        _itemIconObject.Active = !isUnit;
        if (isUnit)
            _unitIcon.Set(item.kind_code);
        else
            _itemIcon.Initialize(itemCode, _itemIcon.Node.Width, itemNum: 0);
        // A stamp that falls now gets no check mark yet, even if it counts as received. Its effect
        // stays hidden until ShowClearEffect.
        _checkObject.Active = isReceived && !isGetEffect;
        _getEffect.Active = false;
    }

    public void ShowClearEffect() => _getEffect.Active = true;

    public void OnClick()
    {
        if (_unitIconObject.Active)
            OnClickUnit();
        else
            OnClickItem();
    }

    public void OnClickItem() => DialogManager.OpenItemDetailDialog(item.code);

    public void OnClickUnit() => GachaDetails.Open(item);

    [Bound]
    private Label _numText = null!;

    [Bound]
    private Node _itemIconObject = null!,
        _unitIconObject = null!,
        _checkObject = null!,
        _getEffect = null!;

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private SimpleUnitIcon _unitIcon = null!;

    private ItemMasterVO item = null!;
}
