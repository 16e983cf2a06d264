using Orvane.SceneController;
using Scenes.Shared.Icon;

namespace Scenes.World;

/// <summary>The forces that may go; a sign of its own when all may.</summary>
public sealed class ForceList : Component
{
    public void Show(List<int>? groups)
    {
        _forces.ClearChildren();
        _all.Active = groups is not { Count: > 0 };
        foreach (int group in groups ?? [])
            Dialogs.New<ForceIcon>(_forces).SetIcon(group);
    }

    [Bound]
    private Node _forces = null!,
        _all = null!;
}
