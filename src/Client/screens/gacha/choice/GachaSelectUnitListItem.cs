using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Gacha;

/// <summary>Something that the player has picked; a tap lays it back.</summary>
public sealed class GachaSelectUnitListItem : Component
{
    public void Set(ItemMasterVO item, Action<ItemMasterVO> layBack)
    {
        (this.item, this.layBack) = (item, layBack);
        bool isUnit = item.kind == (int)ItemMasterVO.ITEM_KIND.SOUL;
        _unitIcon.Node.Active = isUnit;
        _itemIcon.Node.Active = !isUnit;
        if (isUnit)
        {
            _unitIcon.Set(item.kind_code);
            _unitKindIcon.Set(MasterVO.Instance.UnitMasterDic[item.kind_code].kind);
        }
        else
        {
            _itemIcon.Initialize(item.code, _itemIcon.Node.Width, itemNum: 0);
        }
    }

    public void OnClick() => layBack(item);

    public void OnLongClick() => GachaDetails.Open(item, showsLevel: true);

    [Bound]
    private SimpleUnitIcon _unitIcon = null!;

    [Bound]
    private UnitKindIcon _unitKindIcon = null!;

    [Bound]
    private ItemIcon _itemIcon = null!;

    private ItemMasterVO item = null!;
    private Action<ItemMasterVO> layBack = null!;
}
