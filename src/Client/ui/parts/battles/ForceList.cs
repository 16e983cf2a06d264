using Orvane.SceneController;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>The forces that may go. When all may, a sign of its own tells so, or else the list is not there.</summary>
public sealed class ForceList : Component
{
    public void Show(List<int>? groups)
    {
        bool mayAllGo = groups is not { Count: > 0 };
        if (_all == null)
            Node.Active = !mayAllGo;
        else
            _all.Active = mayAllGo;
        _forces.ClearChildren();
        foreach (int group in groups ?? [])
            Dialogs.New<ForceIcon>(_forces).SetIcon(group);
    }

    [Bound]
    private Node _forces = null!;

    [Bound(Optional = true)]
    private Node? _all;
}
