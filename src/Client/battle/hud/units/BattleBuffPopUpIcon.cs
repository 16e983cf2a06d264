using Orvane.Battle.BattleInfo;

namespace Orvane.Battle;

/// <summary>The name of a new status; it rises for a moment and hides itself, ready to be used again.</summary>
public sealed class BattleBuffPopUpIcon : Component
{
    public void Initialize(Picture? icon, Buff buff, float height)
    {
        _buffIcon.Picture = icon;
        _buffName.Text = buff.buffMaster?.name ?? "";
        _stackNumText.Node.Active = buff.buffMaster is { IsStack: true };
        _stackNumText.Value = buff.stack;
        Node.Position = new(0, height);
        timer = 0;
    }

    /// <summary>Whether nothing new would be read if that status rose too.</summary>
    public bool Tells(Buff buff, Picture? icon) =>
        _buffName.Text == buff.buffMaster?.name
        && _buffIcon.Picture == icon
        && (!_stackNumText.Node.Active || _stackNumText.Value == buff.stack);

    protected override void OnUpdate()
    {
        timer += Stage.Clock.Step;
        Node.Position += new System.Numerics.Vector2(0, speed * Stage.Clock.Step);
        if (timer >= displayTime)
            Node.Active = false;
    }

    [Bound]
    private Image _buffIcon = null!;

    [Bound]
    private Label _buffName = null!;

    [Bound]
    private NumberLabel _stackNumText = null!;

    private const float speed = 50;
    private const float displayTime = 1;

    private float timer;
}
