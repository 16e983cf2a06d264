using Orvane.VO;

namespace Scenes.Shop;

/// <summary>Something that is dealt in on the market.</summary>
public sealed class BazaarItem
{
    public required ItemMasterVO itemMaster;

    /// <summary>How many of it are on offer.</summary>
    public int exhibitNum;
}
