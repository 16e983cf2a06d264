using Orvane.Core;
using Orvane.VO;
using Rules.Protocol;

namespace Scenes.Raid;

/// <summary>The numbered places with the stamps that the player has at hand.</summary>
internal static class StampPalette
{
    public const int Places = GameLimits.StampPlaces;

    /// <summary>In the order of their places; null where a place is empty. Until the player has chosen, the first of all.</summary>
    public static List<StampMasterVO?> AtHand()
    {
        var stamps = App.core.stampMasters;
        var chosen = App.core.editStampVOList is { Count: > 0 } own
            ? own.OrderBy(static place => place.Key).Select(place => stamps.GetValueOrDefault(place.Value))
            : stamps.Values.OrderBy(static stamp => stamp.position);
        return [.. chosen.Take(Places)];
    }
}
