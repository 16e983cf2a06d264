using Scenes.Shared.Icon;

namespace Orvane.Battle.UI;

/// <summary>A band tears across the battle: who strikes, and what the skill is called. It goes by itself.</summary>
public sealed class CutIn : Component
{
    /// <param name="fighter">The card with the fighter who strikes.</param>
    /// <param name="element">As <see cref="AttrIcon.ElementOf"/> tells it; blows without one burn.</param>
    /// <param name="skill">What stands on the band.</param>
    public void Strike(Picture fighter, string? element, string skill)
    {
        element ??= "fire";
        _band.Picture = Stage.Assets.Picture("texture2d/cutin/band_" + element);
        foreach (var lines in _lines)
            lines.Picture = Stage.Assets.Picture("texture2d/cutin/lines_" + element);
        _attribute.Picture = Stage.Assets.Picture("icons/attribute-" + element);
        (_fighter.Picture, _fighter.Enabled) = (fighter, true);
        Name(skill);
        Node.Active = true;
    }

    /// <summary>The band goes on without the fighter.</summary>
    public void HideFighter() => _fighter.Enabled = false;

    /// <summary>From its opening until it is gone, also before it was ever shown.</summary>
    public float Seconds
    {
        get
        {
            var band = Get<Animator>()!;
            return band.Clips.Find(clip => clip.Name == band.First)!.Length;
        }
    }

    [Bound]
    private Image _band = null!;

    [Bound]
    private Image[] _lines = null!;

    [Bound]
    private Image _fighter = null!;

    [Bound]
    private Image _attribute = null!;

    [Bound]
    private Label _skill = null!;

    /// <summary>As much as lies between the fighter and the edge of the picture.</summary>
    private const float roomForName = 510;

    private float nameSize;

    private void Name(string skill)
    {
        if (nameSize == 0)
            nameSize = _skill.Size;
        _skill.Text = skill;
        _skill.Size = nameSize;
        _skill.Size *= Math.Min(1, roomForName / _skill.OneLineWidth);
    }

    private void Close() => Node.Active = false;
}
