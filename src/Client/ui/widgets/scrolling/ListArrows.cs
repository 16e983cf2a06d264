namespace Orvane.UI;

/// <summary>A row of icons can be drawn sideways from a certain number on; arrows tell where there are others.</summary>
public sealed class ListArrows : Component
{
    protected override void OnUpdate()
    {
        bool scrolls = _view.Content.ChildCount >= _scrollsFrom;
        _view.Enabled = scrolls;
        float place = scrolls ? _view.NormalizedPosition.X : 0;
        _leftArrow.Active = scrolls && place > nearEnd;
        _rightArrow.Active = scrolls && place < 1 - nearEnd;
    }

    private const float nearEnd = 0.01f;

    [Bound]
    private ScrollView _view = null!;

    [Bound]
    private Node _leftArrow = null!,
        _rightArrow = null!;

    [Bound]
    private int _scrollsFrom = 6;
}
