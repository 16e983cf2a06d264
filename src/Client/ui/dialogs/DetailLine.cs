namespace Orvane.SceneController;

/// <summary>A status, a skill or an effect with its explanation.</summary>
public sealed class DetailLine : Component
{
    /// <param name="level">How far or how often; may be empty.</param>
    /// <param name="cost">What a skill costs and brings; may be empty.</param>
    public void Initialize(Picture? icon, string name, string description, string level, string cost)
    {
        _icon.Picture = icon;
        _name.Text = name;
        _description.Text = description;
        _level.Text = level;
        _cost.Text = cost;
    }

    [Bound]
    private Image _icon = null!;

    [Bound]
    private Label _name = null!;

    [Bound]
    private Label _description = null!;

    [Bound]
    private Label _level = null!;

    [Bound]
    private Label _cost = null!;
}
