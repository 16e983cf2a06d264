namespace Orvane.UI;

/// <summary>A row of icons can be drawn sideways from a certain number on. Arrows tell where there are others, and lead there while they are held.</summary>
public sealed class ListArrows : Component
{
    protected override void OnUpdate()
    {
        bool scrolls = _view.Content.ChildCount >= _scrollsFrom;
        _view.Enabled = scrolls;
        float place = scrolls ? _view.NormalizedPosition.X : 0;
        _leftArrow.Node.Active = scrolls && place > nearEnd;
        _rightArrow.Node.Active = scrolls && place < 1 - nearEnd;
        if (_leftArrow.IsHeld)
            _view.Velocity = new(speed, 0);
        else if (_rightArrow.IsHeld)
            _view.Velocity = new(-speed, 0);
    }

    private const float nearEnd = 0.01f;

    /// <summary>Units in a second. The row runs on for half of it after the arrow is let go.</summary>
    private const float speed = 200;

    [Bound]
    private ScrollView _view = null!;

    [Bound]
    private Button _leftArrow = null!,
        _rightArrow = null!;

    [Bound]
    private int _scrollsFrom = 6;
}
