/*
 * Replaces the icons in a scrolling row with one for each pair of item and amount.
 */
using Orvane.SceneController;

namespace Scenes.Common;

/// <summary>The things of a reward side by side.</summary>
public sealed class RewardStrip : Component
{
    public void Fill(IEnumerable<(string Item, int Amount)> items)
    {
        _icons.ClearChildren();
        foreach (var (item, amount) in items)
            Dialogs.New<CommonRewardItemIcon>(_icons).SetData(item, amount);
        // A strip that is filled again would otherwise keep its old offset.
        _scroll.NormalizedPosition = new(0, 1);
    }

    [Bound]
    private ScrollView _scroll = null!;

    [Bound]
    private Node _icons = null!;
}
