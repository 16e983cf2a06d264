/*
 * Lists the player's own offers in the order of the sort bar and hands a tapped one to the caller.
 * Initialize fixes a first order that later sortings start from; ReLoadList sorts and draws.
 */
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>What the player offers himself.</summary>
public sealed class BazaarMyListController : Component
{
    public Animator animator => _animator;

    public void Initialize(List<MarketItemVO> offers, Action<MarketItemVO> onClick)
    {
        // Equals stay in the order in which they are shown first, however often they are ordered anew.
        List<MarketItemVO> first = [];
        // The callback sees the variable and not its present value, so after the next line a
        // change of order redraws the sorted offers and not this empty list.
        _bazaarIndexSortManager.Initialize(false, () => ReLoadList(first, onClick));
        first = _bazaarIndexSortManager.GetSortedList(offers);
        ReLoadList(first, onClick);
        _noOffers.Active = offers.Count == 0;
    }

    public void ReLoadList(List<MarketItemVO> offers, Action<MarketItemVO> onClick) =>
        _scrollView.Init(
            _bazaarIndexSortManager
                .GetSortedList(offers)
                .ConvertAll(offer => new BazaarIndexListItemData { marketItem = offer, onClick = () => onClick(offer) }),
            toTop: true
        );

    [Bound]
    private Animator _animator = null!;

    [Bound]
    private BazaarIndexListScrollView _scrollView = null!;

    [Bound]
    private Node _noOffers = null!;

    [Bound]
    private BazaarIndexSortManager _bazaarIndexSortManager = null!;
}
