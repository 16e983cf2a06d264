using Orvane.VO;

namespace Scenes.Shared;

/// <summary>A lamp for each player whom a room takes. Nothing opens it; players see the number.</summary>
public sealed class RequirePlayerLamps : Component
{
    public void InstantiatePlayerLamps(MatchingVO matching)
    {
        Node.ClearChildren();
        for (int i = 0; i < Math.Max(fewest, matching.member_count); i++)
            _lamp.Create(Node);
    }

    private const int fewest = 3;

    [Bound]
    private Template _lamp = null!;
}
