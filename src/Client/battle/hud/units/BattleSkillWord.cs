namespace Orvane.Battle.UI;

/// <summary>A slip over a unit with the name of the skill that it uses, or of the stance that it has taken.</summary>
public sealed class BattleSkillWord : Component
{
    /// <summary>The effect names a stance, which lasts until it is taken away.</summary>
    public bool IsStance => Node.Active && pendingHide is null;

    /// <param name="attributes">None for a stance.</param>
    /// <param name="isStance">Stays until it is taken away; other names go by themselves.</param>
    public void Show(string text, IReadOnlyList<int>? attributes, bool isStance, bool isEcho)
    {
        pendingHide?.Dispose();
        pendingHide = null;
        _skillNameText.Text = text;
        _echoIcon.Active = isEcho;
        _skillAttr.Show(attributes ?? []);
        float usual = usualWidth - step * Math.Max(0, shortest - text.Length);
        Node.Extent = Node.Extent with { X = Math.Max(usual, _skillNameText.OneLineWidth + margins) };
        // Shown again, so that it opens again.
        Node.Active = false;
        Node.Active = true;
        if (!isStance)
            pendingHide = Stage.Timers.Delay(staySeconds, Hide);
    }

    public void Hide() => Node.Active = false;

    /// <summary>The skill is done: its name leaves the field to those who act now. A stance goes on, and so does its name.</summary>
    public void Fade()
    {
        if (!Node.Active || IsStance)
            return;
        Node.Get<Animator>()!.Play("fade");
        pendingHide!.Dispose();
        pendingHide = Stage.Timers.Delay(fadeSeconds, Hide);
    }

    protected override void OnDestroyed() => pendingHide?.Dispose();

    [Bound]
    private Label _skillNameText = null!;

    [Bound]
    private Node _echoIcon = null!;

    [Bound]
    private BattleSkillAttr _skillAttr = null!;

    private const float usualWidth = 130;
    private const float margins = 24;
    private const float step = 20;
    private const int shortest = 4;
    private const double staySeconds = 2;
    private const double fadeSeconds = 0.25;

    private IDisposable? pendingHide;
}
