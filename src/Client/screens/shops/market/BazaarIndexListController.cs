/*
 * Lists the offers of one thing by unit price and marks those at the lowest price, which are the
 * ones a row lets the player buy. Initialize names the thing and draws the list through
 * ReLoadList.
 */
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>All offers of one thing, the cheapest first.</summary>
public sealed class BazaarIndexListController : Component
{
    public Animator animator => _animator;

    public void Initialize(string itemName, List<MarketItemVO> offers, Action<MarketItemVO> onClick)
    {
        _bazaarIndexSortManager.Initialize(false, () => ReLoadList(offers, onClick));
        _itemNameText.Text = itemName;
        ReLoadList(offers, onClick);
    }

    public void ReLoadList(List<MarketItemVO> offers, Action<MarketItemVO> onClick)
    {
        // Sorted into a new list, so the caller's keeps its order. Prices 300, 100, 100 become
        // 100, 100, 300, and both at 100 count as cheapest. Without offers no row is made and
        // ordered[0] is not touched.
        var ordered = offers.OrderBy(static offer => offer.price).ToList();
        _scrollView.Init(
            ordered.ConvertAll(offer => new BazaarIndexListItemData
            {
                marketItem = offer,
                leastPrice = offer.price == ordered[0].price,
                onClick = () => onClick(offer),
            }),
            toTop: true
        );
    }

    [Bound]
    private Animator _animator = null!;

    [Bound]
    private BazaarIndexListScrollView _scrollView = null!;

    [Bound]
    private BazaarIndexSortManager _bazaarIndexSortManager = null!;

    [Bound]
    private Label _itemNameText = null!;
}
