/*
 * Adds a time-scaled step to its object's angle each frame, wrapped at 360.
 */
namespace Orvane.UI;

public sealed class RotationObject : Component
{
    protected override void OnUpdate() => Node.Turn = (Node.Turn + _rotationDegreePerSec * Stage.Clock.Step) % 360;

    [Bound]
    private float _rotationDegreePerSec = 90;
}
