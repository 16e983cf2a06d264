namespace Engine;

/// <summary>Toggles of which one is on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Whether the one that is on can be switched off, so that none is.</summary>
    [Bound]
    public bool AllowsNone { get; set; }

    /// <summary>The one that is on; null when none is.</summary>
    public Toggle? Chosen => members.Find(static toggle => toggle != null && toggle.IsOn);

    private readonly List<Toggle> members = [];

    internal void Join(Toggle toggle)
    {
        members.RemoveAll(member => member == null || !ReferenceEquals(member.Group, this));
        if (!members.Contains(toggle))
            members.Add(toggle);
    }

    /// <summary>Takes in a toggle that begins; false when it is on and another one already is.</summary>
    internal bool Admit(Toggle toggle)
    {
        Join(toggle);
        return !toggle.IsOn || ReferenceEquals(Chosen, toggle);
    }

    /// <summary>Whether the group would be left without one if this were switched off.</summary>
    internal bool Needs(Toggle toggle) => !AllowsNone && ReferenceEquals(Chosen, toggle);

    internal void Choose(Toggle toggle)
    {
        Join(toggle);
        foreach (var other in members.ToArray())
            if (!ReferenceEquals(other, toggle) && other.IsOn)
                other.Switch(false);
    }
}
