using Orvane.Core;

namespace Scenes.Shared;

/// <summary>A lock that is gone once its place is open to the player.</summary>
public sealed class PlaceLock : Component
{
    protected override void OnStarted() => Node.Active = !Ways.IsUnlocked(_place);

    [Bound]
    private Place _place;
}
