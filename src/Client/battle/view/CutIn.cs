namespace Orvane.Battle.UI;

/// <summary>A band tears across the battle: who strikes, and what the skill is called. It goes by itself.</summary>
public sealed class CutIn : Component
{
    /// <param name="fighter">The card with the fighter who strikes.</param>
    /// <param name="attribute">The name of the attribute, as its pictures have it.</param>
    /// <param name="skill">What stands on the band.</param>
    public void Strike(Picture fighter, string attribute, string skill)
    {
        _band.Picture = Stage.Assets.Picture("texture2d/cutin/band_" + attribute);
        foreach (var lines in _lines)
            lines.Picture = Stage.Assets.Picture("texture2d/cutin/lines_" + attribute);
        _attribute.Picture = Stage.Assets.Picture("icons/attribute-" + attribute);
        _fighter.Picture = fighter;
        _skill.Text = skill;
        Node.Active = true;
    }

    [Bound(Below = true)]
    private Image _band = null!;

    [Bound(Below = true)]
    private Image[] _lines = null!;

    [Bound(Below = true)]
    private Image _fighter = null!;

    [Bound(Below = true)]
    private Image _attribute = null!;

    [Bound(Below = true)]
    private Label _skill = null!;

    private void Close() => Node.Active = false;
}
