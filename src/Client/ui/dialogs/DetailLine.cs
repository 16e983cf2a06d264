namespace Orvane.SceneController;

/// <summary>A status, a skill or an effect with its explanation. A long one makes it higher.</summary>
public class DetailLine : Component
{
    /// <param name="level">How far or how often; may be empty.</param>
    /// <param name="cost">What a skill costs and brings; may be empty.</param>
    protected void Show(Picture? icon, string name, string description, string level = "", string cost = "")
    {
        _icon.Picture = icon;
        _name.Text = name;
        _description.Text = description;
        _level.Text = level;
        _cost.Text = cost;
        Node.Height = Math.Max(Node.Height, _description.PreferredSize.Y + aroundDescription);
    }

    private const float aroundDescription = 36;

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

public sealed class BattlePauseBuffInfo : DetailLine
{
    /// <param name="isStack">Whether it counts how often it is there.</param>
    public void Initialize(Picture? icon, string name, string description, int stack, bool isStack) =>
        Show(icon, name, description, isStack ? "×" + stack : "");
}

public sealed class BattlePauseSkillInfo : DetailLine
{
    /// <param name="level">0 where it is not to be told.</param>
    /// <param name="recast">Seconds.</param>
    /// <param name="cost">Special skills are paid from the gauge: they tell neither this nor a gain.</param>
    public void Initialize(Picture icon, string name, int level, string description, bool isSpecial, int recast, int cost, int gain) =>
        Show(icon, name, description, level > 0 ? $"Lv {level}" : "", isSpecial ? $"CT {recast}" : $"SP {cost}　EP+ {gain}　CT {recast}");

    /// <summary>Something that works all the time.</summary>
    public void InitializePassive(Picture? icon, string name, string description) => Show(icon, name, description);
}
