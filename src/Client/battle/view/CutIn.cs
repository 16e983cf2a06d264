using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>A band tears across the battle: who strikes, and what the skill is called. It goes by itself.</summary>
public sealed class CutIn : Component
{
    /// <param name="fighter">The card with the fighter who strikes.</param>
    /// <param name="attribute">As <see cref="NameOf"/> tells it.</param>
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

    /// <summary>Until it is gone.</summary>
    public float Seconds => Get<Animator>()!.Length;

    /// <summary>An attribute as the pictures have it; blows without an attribute burn.</summary>
    public static string NameOf(int attribute) =>
        (GameInfoVO.ATTR)attribute switch
        {
            GameInfoVO.ATTR.WATER => "water",
            GameInfoVO.ATTR.WIND => "wind",
            GameInfoVO.ATTR.HOLY => "light",
            GameInfoVO.ATTR.CURSE => "dark",
            GameInfoVO.ATTR.HEAVEN => "holy",
            GameInfoVO.ATTR.HELL => "curse",
            _ => "fire",
        };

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
