using Orvane.VO;
using Scenes.Shared.Icon;
using ITEM_KIND = Orvane.VO.ItemMasterVO.ITEM_KIND;

namespace Scenes.Gacha;

/// <summary>What a draw can bring or has brought, in a line of a list: picture, name and rarity, and of a fighter who he is.</summary>
public sealed class GachaPrize : Component
{
    /// <param name="asThing">A fighter's soul is shown as the thing that it is, not as the fighter.</param>
    public void Show(ItemMasterVO item, bool tellsRarity = true, bool asThing = false)
    {
        var unit = item.kind == (int)ITEM_KIND.SOUL && !asThing ? MasterVO.Instance.UnitMasterDic[item.kind_code] : null;
        _unitIcon.Node.Active = _signs.Active = unit is not null;
        _itemIcon.Node.Active = unit is null;
        _nameText.Text = unit?.name ?? item.weaponMaster?.name ?? item.name;
        _rarityText.Text = tellsRarity ? GachaItemMasterVO.GetRarityLabel(item.kind, RarityOf(item)) : "";
        if (unit is null)
        {
            _itemIcon.Initialize(item.code, _itemIcon.Node.Width, itemNum: 0);
            return;
        }
        _unitIcon.Set(unit.code);
        _attrIcon.Set(unit.attribute_kind);
        _unitKindIcon.Set(unit.kind);
        _unitPositionIcon.Set(unit);
        _unitGroupIcon.Set(unit.forceGroup);
    }

    /// <summary>Of the fighter, of the weapon, or of what a book teaches.</summary>
    public static int RarityOf(ItemMasterVO item) =>
        (ITEM_KIND)item.kind switch
        {
            ITEM_KIND.SOUL => MasterVO.Instance.UnitMasterDic[item.kind_code].rarity,
            ITEM_KIND.WEAPON => item.weaponMaster?.rarity ?? 0,
            ITEM_KIND.SKILL_BOOK => item.activeAbilityMaster?.rarity ?? 0,
            _ => 0,
        };

    [Bound]
    private SimpleUnitIcon _unitIcon = null!;

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _nameText = null!,
        _rarityText = null!;

    [Bound]
    private Node _signs = null!;

    [Bound]
    private AttrIcon _attrIcon = null!;

    [Bound]
    private UnitKindIcon _unitKindIcon = null!;

    [Bound]
    private UnitPositionIcon _unitPositionIcon = null!;

    [Bound]
    private UnitGroupIcon _unitGroupIcon = null!;
}
