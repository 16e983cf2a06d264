using Orvane.VO;

namespace Scenes.Shop;

public sealed class ShopListItemData
{
    public required ShopItemVO shopItemVO;

    /// <summary>What the counter takes; exchanges have prices of their own.</summary>
    public required string currencyCode;

    public required Action onClick;
    public required Action onClickDetailButton;
}
