namespace Orvane.Battle.UI;

/// <summary>A skill as a coin: its brass rim fills clockwise while the skill recovers.</summary>
public sealed class SkillCoin : Component
{
    public Picture? Icon
    {
        set => _icon.Picture = value;
    }

    /// <summary>Whether the fighter could use it at all: enough points, not silenced.</summary>
    public bool IsUsable
    {
        get => isUsable;
        set
        {
            isUsable = value;
            Show();
        }
    }

    public bool IsSilenced
    {
        set => _stitches.Node.Active = value;
    }

    public bool IsStunned
    {
        set => _stun.Active = value;
    }

    /// <summary>Seconds until the skill can be used again, of how many.</summary>
    public void Recover(float left, float whole)
    {
        _rim.Fill = whole <= 0 ? 1 : 1 - left / whole;
        _seconds.Value = Math.Ceiling(left);
        if (isRecovering == left > 0)
            return;
        isRecovering = left > 0;
        Show();
    }

    protected override void OnCreated() => Show();

    [Bound]
    private Image _icon = null!;

    [Bound]
    private Image _rim = null!;

    [Bound]
    private NumberLabel _seconds = null!;

    [Bound]
    private Image _stitches = null!;

    [Bound]
    private Node _stun = null!;

    [Bound]
    private Picture _bright = null!;

    [Bound]
    private Picture _dull = null!;

    private const float dullIcon = 0.4f;

    private bool isUsable = true;
    private bool isRecovering;

    private void Show()
    {
        bool isBright = isUsable && !isRecovering;
        Get<Image>()!.Picture = isBright ? _bright : _dull;
        _icon.Node.Opacity = isBright ? 1 : dullIcon;
        _rim.Enabled = isRecovering;
        _seconds.Enabled = isRecovering;
    }
}
