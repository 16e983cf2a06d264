namespace Orvane.SceneController;

/// <summary>A skill of a fighter in the pause screen.</summary>
public sealed class BattlePauseSkillIcon : Component
{
    /// <param name="level">0 where it is not to be told.</param>
    public void Initialize(string name, Picture icon, int level)
    {
        _name.Text = name;
        _icon.Picture = icon;
        _level.Text = level > 0 ? $"Lv{level}" : "";
    }

    [Bound]
    private Image _icon = null!;

    [Bound]
    private Label _name = null!,
        _level = null!;
}
