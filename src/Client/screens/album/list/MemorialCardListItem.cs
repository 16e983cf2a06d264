using Orvane.Core;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <param name="memorialCardVO">The player's; none when he does not have it.</param>
/// <param name="Select">Shows it in full.</param>
/// <param name="IsSelected">Whether it is shown so now.</param>
public sealed record MemorialCardListItemData(
    MemorialCardVO? memorialCardVO,
    MemoryMasterVO memoryMasterVO,
    Action<MemorialCardListItemData> Select,
    Func<MemorialCardListItemData, bool> IsSelected
)
{
    public int GetSortOrder => memoryMasterVO.sort_order;

    public int GetRarity { get; } = (int)Enum.Parse<MemoryMasterVO.RARITY>(memoryMasterVO.rarity);

    public int GetHaveNum => memorialCardVO?.count ?? 0;
}

public sealed class MemorialCardScrollView : TableViewController<MemorialCardListItemData>;

/// <summary>A photograph in the album. One that is missing is dark and shows its number.</summary>
public sealed class MemorialCardListItem : TableViewCell<MemorialCardListItemData>
{
    public override void UpdateContent(MemorialCardListItemData itemData)
    {
        var (card, owned) = (itemData.memoryMasterVO, itemData.memorialCardVO);
        // No photograph but its own.
        if (data?.memoryMasterVO != card)
            (_cardImage.Picture, _cardImage.KeepShape) = (_baseTexture, true);
        data = itemData;
        _chosen.Active = itemData.IsSelected(itemData);
        _cardImage.WhenLoaded<Picture>(card.thumbnail_image_path, picture => (_cardImage.Picture, _cardImage.KeepShape) = (picture, false));
        _corners.Picture = itemData.GetRarity == (int)MemoryMasterVO.RARITY.SSR ? _richCorners : _plainCorners;
        _rarity.Picture = _diamonds[itemData.GetRarity];
        _missing.Active = owned is null;
        _numberText.Text = card.display_id ?? "";
        _favourite.Active = owned is { favorited: true };
        _lamps.Active = owned is not null;
        for (int lamp = 0; lamp < _lamps.ChildCount; lamp++)
            _lamps[lamp].Opacity = lamp < itemData.GetHaveNum ? 1 : unlit;
    }

    public void OnClick() => data!.Select(data);

    private const float unlit = 0.25f;

    [Bound]
    private Image _cardImage = null!,
        _corners = null!,
        _rarity = null!;

    /// <summary>Until the photograph is there.</summary>
    [Bound]
    private Picture _baseTexture = null!;

    [Bound]
    private Picture _plainCorners = null!,
        _richCorners = null!;

    /// <summary>One for each rarity.</summary>
    [Bound]
    private List<Picture> _diamonds = [];

    [Bound]
    private Node _chosen = null!,
        _missing = null!,
        _favourite = null!,
        _lamps = null!;

    [Bound]
    private Label _numberText = null!;

    private MemorialCardListItemData? data;
}
