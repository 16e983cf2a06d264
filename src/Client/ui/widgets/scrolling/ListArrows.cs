using System.Numerics;

namespace Orvane.UI;

/// <summary>A row of icons that has not enough room can be drawn sideways. Arrows tell where there are others, and lead there with a tap or while they are held.</summary>
public sealed class ListArrows : Component
{
    protected override void OnCreated()
    {
        // A tap can be over before the next update.
        _leftArrow.Click.Add(() => Lead(speed));
        _rightArrow.Click.Add(() => Lead(-speed));
    }

    protected override void OnUpdate()
    {
        bool scrolls = _view.Follows(Vector2.UnitX);
        // What was drawn aside and has grown shorter since would stay out of view.
        if (!scrolls && _view.Enabled)
            _view.NormalizedPosition = _view.NormalizedPosition with { X = 0 };
        _view.Enabled = scrolls;
        float place = _view.NormalizedPosition.X;
        _leftArrow.Node.Active = scrolls && (_showsBoth || place > _nearStart);
        _rightArrow.Node.Active = scrolls && (_showsBoth || place < 1 - _nearEnd);
        if (_leftArrow.IsHeld)
            Lead(speed);
        else if (_rightArrow.IsHeld)
            Lead(-speed);
    }

    /// <summary>Units in a second. The row runs on for half of it after the arrow is let go.</summary>
    private const float speed = 200;

    [Bound]
    private ScrollView _view = null!;

    [Bound]
    private Button _leftArrow = null!,
        _rightArrow = null!;

    /// <summary>What part of the hidden length may be left at an end when the arrow that leads there goes.</summary>
    [Bound]
    private float _nearStart = 0.01f,
        _nearEnd = 0.01f;

    /// <summary>Neither arrow goes while the row scrolls, also at its ends.</summary>
    [Bound]
    private bool _showsBoth;

    private void Lead(float velocity) => _view.Velocity = new(velocity, 0);
}
