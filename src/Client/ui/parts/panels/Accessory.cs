using Orvane.Core;

namespace Scenes.Shared;

/// <summary>Something that hangs from an anchor and swings when it is put there. Nothing opens it.</summary>
public sealed class Accessory : Component
{
    public void SetAccessoryImage(Node accessory)
    {
        accessoryGO = accessory.Copy(_accessoryObjectParent);
        speed = strongest * (App.Chance.NextSingle() * 2 - 1);
    }

    public void Dispose()
    {
        _accessoryObjectParent.ClearChildren();
        accessoryGO = null;
    }

    protected override void OnUpdate()
    {
        if (accessoryGO == null || (Math.Abs(speed) < still && Math.Abs(_accessoryObjectParent.Turn) < still))
            return;
        float step = Stage.Clock.Step;
        speed -= (_accessoryObjectParent.Turn * weight + speed * friction) * step;
        _accessoryObjectParent.Turn += speed * step;
    }

    /// <summary>Degrees a second of the hardest push.</summary>
    private const float strongest = 150;
    private const float weight = 40;
    private const float friction = 1.2f;
    private const float still = 0.05f;

    [Bound]
    private Node _accessoryObjectParent = null!;

    private Node? accessoryGO;
    private float speed;
}
