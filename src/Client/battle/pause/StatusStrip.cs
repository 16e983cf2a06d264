using Orvane.Battle;
using Orvane.Battle.UI;

namespace Orvane.SceneController;

/// <summary>All statuses of somebody side by side. What has no room is pulled into view.</summary>
public sealed class StatusStrip : Component
{
    public void Show(IEnumerable<StatusSign> signs)
    {
        _icons.ClearChildren();
        foreach (var sign in signs)
            _icon.Create<BattleBuffIcon>(_icons).Initialize(sign);
    }

    [Bound]
    private Node _icons = null!;

    [Bound]
    private Template _icon = null!;
}
