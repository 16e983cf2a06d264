using Orvane.UI;
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>The things that are dealt in.</summary>
public sealed class BazaarListScrollView : TableViewController<BazaarListItemData>
{
    public void Init(List<BazaarListItemData> rows, bool toTop) => Initialize(rows, toTop);
}

/// <summary>Offers, of one thing or all of the player's own.</summary>
public sealed class BazaarIndexListScrollView : TableViewController<BazaarIndexListItemData>
{
    public void Init(List<BazaarIndexListItemData> rows, bool toTop) => Initialize(rows, toTop);
}

/// <summary>What was sold, to whom and for how much.</summary>
public sealed class BazaarLogScrollView : TableViewController<MarketLogVO>
{
    public void Init(List<MarketLogVO> rows, bool toTop) => Initialize(rows, toTop);
}
