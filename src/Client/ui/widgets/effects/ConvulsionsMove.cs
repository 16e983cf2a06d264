using System.Numerics;

namespace Orvane.UI;

/// <summary>Twitches once a second.</summary>
public sealed class ConvulsionsMove : Component
{
    public void Initialize(Vector2 baseScale) => _baseScale = baseScale;

    protected override void OnUpdate()
    {
        if (_baseScale == Vector2.Zero)
            return;
        if (_sec < 0.1f)
            Squeeze(_sec * 0.5f);
        else if (_sec < 0.2f)
            Squeeze(0.05f - _sec * 0.25f);
        _sec += Stage.Clock.Step;
        if (_sec > 1)
            _sec = 0;
    }

    private Vector2 _baseScale;
    private float _sec;

    private void Squeeze(float by) => Node.Scale = _baseScale + new Vector2(-by, by);
}
