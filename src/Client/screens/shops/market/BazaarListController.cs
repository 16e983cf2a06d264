/*
 * Shows the things of one market tab, for buying or for selling, in the order of its sort bar.
 * Initialize sets the bar up first, because ReLoadList takes the sorted list from it, and then
 * adapts the buttons to the side and the tab. The bar's callback keeps the same items and
 * handlers, so a new order redraws without asking for data again.
 */
namespace Scenes.Shop;

/// <summary>The things that can be bought or sold.</summary>
public sealed class BazaarListController : Component
{
    public Animator animator => _animator;

    /// <param name="isWeapon">0 for things, 1 for weapons that anybody can carry, 2 for those that belong to somebody.</param>
    public void Initialize(
        List<BazaarItem> items,
        Func<BazaarItem, bool> isActive,
        Action<string> onClick,
        Action<string> onClickDetail,
        bool isBuy,
        int isWeapon
    )
    {
        _bazaarSortManager.Initialize(isWeapon, () => ReLoadList(items, isActive, onClick, onClickDetail));
        ReLoadList(items, isActive, onClick, onClickDetail);
        _descriptionGO.Active = !isBuy;
        _reLoadButton.Active = isBuy;
        _filterButton.Active = isWeapon == BazaarSortManager.WeaponsOfSomebody;
    }

    public void ReLoadList(List<BazaarItem> items, Func<BazaarItem, bool> isActive, Action<string> onClick, Action<string> onClickDetail)
    {
        var shown = _bazaarSortManager.GetSortedList(items);
        // Rows get isActive as a question and not as an answer. That is why UpdateCells can
        // brighten or darken them after a purchase or sale without building the list anew.
        _scrollView.Init(
            shown.ConvertAll(item => new BazaarListItemData
            {
                item = item,
                isActive = () => isActive(item),
                onClick = () => onClick(item.itemMaster.code),
                onClickDetailButton = () => onClickDetail(item.itemMaster.code),
            }),
            toTop: true
        );
        // Goes by what GetSortedList gives back, not by the items handed in.
        _emptyText.Active = shown.Count == 0;
    }

    /// <summary>The player has more or fewer of the things.</summary>
    public void UpdateCells() => _scrollView.UpdateCells();

    [Bound]
    private Animator _animator = null!;

    [Bound]
    private BazaarListScrollView _scrollView = null!;

    [Bound]
    private BazaarSortManager _bazaarSortManager = null!;

    [Bound]
    private Node _descriptionGO = null!,
        _reLoadButton = null!,
        _emptyText = null!,
        _filterButton = null!;
}
