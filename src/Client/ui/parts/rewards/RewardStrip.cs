using Orvane.SceneController;

namespace Scenes.Common;

/// <summary>The things of a reward side by side. More than fit can be drawn past, and arrows tell where there are others.</summary>
public sealed class RewardStrip : Component
{
    public void Fill(IEnumerable<(string Item, int Amount)> items)
    {
        _icons.ClearChildren();
        foreach (var (item, amount) in items)
            Dialogs.New<CommonRewardItemIcon>(_icons).SetData(item, amount);
        _scroll.NormalizedPosition = new(0, 1);
        _scroll.Enabled = _icons.ChildCount >= _scrollsFrom;
        ShowArrows();
    }

    protected override void OnUpdate() => ShowArrows();

    private const float nearEnd = 0.01f;

    [Bound]
    private ScrollView _scroll = null!;

    [Bound]
    private Node _icons = null!,
        _leftArrow = null!,
        _rightArrow = null!;

    [Bound]
    private int _scrollsFrom = 5;

    private void ShowArrows()
    {
        float place = _scroll.Enabled ? _scroll.NormalizedPosition.X : 0;
        _leftArrow.Active = _scroll.Enabled && place > nearEnd;
        _rightArrow.Active = _scroll.Enabled && place < 1 - nearEnd;
    }
}
