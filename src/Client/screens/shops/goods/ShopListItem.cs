/*
 * Fills a row that has a single price and answers taps on it. updateVO works out why the goods
 * would be useless and keeps that reason, which sets the stamp and the fading. OnClick reads the
 * kept reason instead of asking again, and passes the tap on only when no check objects.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Shop;

/// <summary>Something that costs one thing. What would be of no use to the player is faded, and says why.</summary>
public sealed class ShopListItem : ShopListRow
{
    public override void updateVO(ShopItemVO goods)
    {
        // Has to come first: it sets Goods, which the reason, the stamp and IsPurchased all read.
        base.updateVO(goods);
        _price.Initialize(data.currencyCode, goods.price);
        disabledMessage = WhyUseless();
        Stamp(lacksOwner: disabledMessage == lackingOwner);
        _price.Node.Active = !_purchasedMark.Active;
        _body.Opacity = IsPurchased || disabledMessage is not null ? faded : 1;
    }

    public void OnClick()
    {
        if (IsPurchased)
            ShortMessage.Show("購入済みです");
        else if (disabledMessage is not null)
            ShortMessage.Show(disabledMessage);
        else if (IsWeapon && App.core.playerVO.weapons.Count >= App.core.playerVO.max_weapon_count)
            ShortMessage.Show("装備品の所持数が上限に達しているため、購入できません。");
        else
            data.onClick();
    }

    /// <summary>Two stand side by side: a long name is cut.</summary>
    protected override string ShownName =>
        Goods.goodsName.Length > longestName ? Goods.goodsName[..shownOfLongName] + ".." : Goods.goodsName;

    /// <summary>
    /// A name of 13 characters stays whole; one of 14 becomes its first 11 and two dots, 13 again.
    /// </summary>
    private const int longestName = 13;
    private const int shownOfLongName = 11;

    [Bound]
    private PriceTag _price = null!;

    private string? disabledMessage;

    private bool IsWeapon => Goods.itemMaster?.kind == (int)ItemMasterVO.ITEM_KIND.WEAPON;

    private string? WhyUseless()
    {
        var item = Goods.itemMaster;
        string? fighter =
            Goods.isUnit ? Goods.unit_code
            : item is { kind: (int)ItemMasterVO.ITEM_KIND.SOUL } ? item.kind_code
            : null;
        // Units and souls are settled here, whatever the answer; only other goods reach the weapon
        // check.
        if (fighter is not null)
            return UnitVO.FindByCode(fighter) is { isLimitGrade: true } ? "対象の闘士の親愛Lvがすでに最大のため購入できません" : null;
        return IsWeapon && item!.weaponMaster is { } weapon && IsForSomebodyElse(weapon) ? lackingOwner : null;
    }

    /// <summary>
    /// A weapon that names no required unit, or is flagged isOnlyProduceItem, is never held back.
    /// </summary>
    private static bool IsForSomebodyElse(WeaponMasterVO weapon) =>
        !string.IsNullOrEmpty(weapon.required_unit_code)
        && !weapon.isOnlyProduceItem
        && UnitVO.FindByCode(weapon.required_unit_code) is null;
}
