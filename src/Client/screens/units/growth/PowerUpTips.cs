namespace Scenes.Unit;

/// <summary>Beside the power-up menus: a word on the page that is open.</summary>
public sealed class PowerUpTips : Component
{
    /// <param name="menu">The page's number. One without a word of its own leaves the panel empty.</param>
    public void SetTips(int menu)
    {
        Show(menu);
        Node.Active = true;
    }

    public void Clear()
    {
        Show(none);
        Node.Active = false;
    }

    private const int none = -1;

    [Bound]
    private Node _lvup = null!,
        _soul = null!,
        _love = null!;

    private void Show(int menu)
    {
        Node[] tips = [_lvup, _soul, _love];
        for (int i = 0; i < tips.Length; i++)
            tips[i].Active = i == menu;
    }
}
