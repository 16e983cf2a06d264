using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>A chest won in a tower. It opens some time after it was found.</summary>
public class TowerChestVO
{
    public int id;
    public string code;
    public string tower_chest_group_code;
    public string dropped_at;
    public int sealed_seconds;
    public List<TowerChestItemVo> items;

    /// <summary>The items in the order to show them.</summary>
    public List<TowerChestItemVo> sorted_items;

    private DateTime? keptDroppedAt;

    public DateTime droppedAt => keptDroppedAt ??= dropped_at.ToDateTime(DateTime.MinValue);

    /// <summary>How long the chest stays shut; below zero once it can be opened.</summary>
    public TimeSpan sealedTimeSpan => TimeSpan.FromSeconds(sealed_seconds - Math.Floor((App.Now - droppedAt).TotalSeconds));

    public bool CanReceive => sealedTimeSpan <= TimeSpan.Zero;
}
