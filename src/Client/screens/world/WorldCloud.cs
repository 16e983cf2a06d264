namespace Scenes.World;

/// <summary>Clouds lie high above the map: they follow it at a sixth of its way.</summary>
public sealed class WorldCloud : Component
{
    protected override void OnUpdate()
    {
        if (_mapRT.Scale.X > 0)
            Node.Position = _mapRT.Position / (_mapRT.Scale.X * difRate);
    }

    private const float difRate = 6;

    [Bound]
    private Node _mapRT = null!;
}
