namespace Scenes.Shared.UnitList;

/// <summary>One condition of a filter: its sign, its name where it stands alone, and how many values it has.</summary>
public sealed class FilterSign : Component
{
    public void Set(Picture? sign, string name, int count)
    {
        _sign.Show(sign is not null);
        if (sign is not null)
            _sign.Draw(sign);
        Name.Show(name.Length > 0);
        Name.Write(name);
        _badge.Active = count > 1;
        _count.Write(count);
    }

    [Bound]
    public Label Name { get; private set; } = null!;

    [Bound]
    private Image _sign = null!;

    [Bound]
    private Label _count = null!;

    [Bound]
    private Node _badge = null!;
}
