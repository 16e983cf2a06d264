namespace Scenes.Shared;

/// <summary>A row of marks of which one is lit. Nothing opens it.</summary>
public sealed class SelectIcons : Component
{
    public void Initialize()
    {
        foreach (var icon in icons.Values)
        {
            icon.Active = false;
            icon.Destroy();
        }
        icons.Clear();
        currentSelect = none;
    }

    public void AddSelectIcon(int index)
    {
        var icon = _select.Copy(Node);
        icon.Active = true;
        icons.Add(index, icon);
    }

    /// <summary>-1 lights none.</summary>
    public void SetSelect(int index)
    {
        if (index == currentSelect)
            return;
        Light(currentSelect, false);
        Light(index, true);
        currentSelect = index;
    }

    private const int none = -1;

    /// <summary>Hidden; what each copy has below it as "Enable" is its light.</summary>
    [Bound]
    private Node _select = null!;

    private readonly Dictionary<int, Node> icons = [];
    private int currentSelect = none;

    private void Light(int index, bool lit)
    {
        if (icons.TryGetValue(index, out var icon))
            icon.Find("Enable").Show(lit);
    }
}
