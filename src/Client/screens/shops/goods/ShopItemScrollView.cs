using Orvane.UI;

namespace Scenes.Shop;

/// <summary>Goods that cost one thing.</summary>
public sealed class ShopItemScrollView : TableViewController<ShopListItemData>;

/// <summary>Goods that cost several things at once.</summary>
public sealed class ShopExchangeScrollView : TableViewController<ShopListItemData>;
