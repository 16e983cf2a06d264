using Orvane.VO;
using Scenes.Home;

namespace Scenes.World;

/// <summary>The mark on a button of the map. It knows nothing of cards, contests and exchanges. Nothing opens it; players see <see cref="Badge"/>.</summary>
public sealed class WorldBadge : Badge
{
    protected override bool Follows(BadgeVO.Kinds kind) => kind < BadgeVO.Kinds.MemorialAchivement;
}

/// <summary>What it looks like.</summary>
public sealed class WorldBadgeIcon : BadgeIcon;
