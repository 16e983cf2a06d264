/*
 * Supplies the sort bar for offers with its labels, its sort keys and the place where the choice
 * is kept. The choice lives in the shared SortStatus and not in this component, so bars with the
 * same isWeapon share it. Weapons and other things have separate entries there, and Initialize
 * settles which pair is used.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>Orders offers.</summary>
public sealed class BazaarIndexSortManager : BazaarSortBar<MarketItemVO>
{
    public enum TYPE
    {
        COUNT = 1,
        SINGLE_PRICE = 2,
        PRICE = 3,
        SELLDATE = 4,
    }

    /// <summary>
    /// In the order of TYPE, which counts from 1: the label at index 1 belongs to SINGLE_PRICE = 2.
    /// A new key needs both, at matching places.
    /// </summary>
    public override IReadOnlyList<string> Labels { get; } = ["個数", "単価", "価格", "出品日時"];

    public override int currentSortType
    {
        get => isWeapon ? Order.bazaar_weapon_index_sort_type : Order.bazaar_index_sort_type;
        set
        {
            if (isWeapon)
                Order.bazaar_weapon_index_sort_type = value;
            else
                Order.bazaar_index_sort_type = value;
        }
    }

    public override bool currentSortIsAscending
    {
        get => isWeapon ? Order.bazaar_weapon_index_sort_is_ascending : Order.bazaar_index_sort_is_ascending;
        set
        {
            if (isWeapon)
                Order.bazaar_weapon_index_sort_is_ascending = value;
            else
                Order.bazaar_index_sort_is_ascending = value;
        }
    }

    public void Initialize(bool isWeapon, Action onChangeSort)
    {
        // Set before the base is initialized, because the sort type and direction are looked up by
        // it.
        this.isWeapon = isWeapon;
        Initialize(onChangeSort);
    }

    /// <summary>
    /// Each key is a long, so dates are compared by their ticks. A number outside TYPE, such as 0,
    /// has no key and gives null.
    /// </summary>
    protected override Func<MarketItemVO, long>? KeyOf(int sortType) =>
        (TYPE)sortType switch
        {
            TYPE.COUNT => static offer => offer.count,
            TYPE.SINGLE_PRICE => static offer => offer.price,
            TYPE.PRICE => static offer => offer.totalPrice,
            TYPE.SELLDATE => static offer => offer.display_at.Ticks,
            _ => null,
        };

    private bool isWeapon;

    private static SortStatus Order => SortStatus.Instance;
}
