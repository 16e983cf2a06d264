/*
 * Shows a party leader's passive ability on a plate and destroys its own node when a countdown of
 * 1.6 seconds runs out.
 */
using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>A party's leader announces what he brings to it, before the first blow.</summary>
public sealed class LeaderSkillStarting : Component
{
    public void Initialize(PassiveAbilityMasterVO passive)
    {
        // Level 1 takes the first plate, and a level beyond the last plate takes the last. An
        // empty array makes Clamp throw.
        _plate.Picture = _plates[Math.Clamp(passive.level, 1, _plates.Length) - 1];
        _nameText.Text = passive.name;
        _levelText.Text = $"Lv{passive.level}";
        Stage.Assets.LoadPicture(passive.GetIconPath, icon =>
        {
            // The picture may arrive after the countdown has destroyed the node.
            if (this != null)
                _icon.Picture = icon;
        });
    }

    public static float GetAnimTime() => seconds;

    protected override void OnUpdate()
    {
        left -= Stage.Clock.Step;
        if (left <= 0)
            Node.Destroy();
    }

    [Bound]
    private Image _plate = null!;

    [Bound]
    private Image _icon = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Label _levelText = null!;

    /// <summary>One for each level.</summary>
    [Bound]
    private Picture[] _plates = null!;

    private const float seconds = 1.6f;

    private float left = seconds;
}
