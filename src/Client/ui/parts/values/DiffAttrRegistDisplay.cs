using Orvane.VO;
using KIND = Orvane.VO.StatusVO.ATTR_REGIST_KIND;

namespace Scenes.Shared;

/// <summary>By how much the resistances to attributes change between two records.</summary>
public sealed class DiffAttrRegistDisplay : Component
{
    /// <summary>Writes the badges; the screen shows those that it wants with <see cref="ShowObject"/>.</summary>
    public void SetData(StatusVO oldStatusVO, StatusVO newStatusvO)
    {
        differences.Clear();
        foreach (var kind in Enum.GetValues<KIND>())
        {
            var badge = BadgeOf(kind);
            if (badge == null)
                continue;
            int difference = newStatusvO.GetAttrRegistStatus(kind) - oldStatusVO.GetAttrRegistStatus(kind);
            SetDiffStatusText(badge, difference);
            if (difference != 0)
                differences.Add(kind, difference);
        }
    }

    /// <param name="badge">Where it is to be read.</param>
    /// <param name="attrDiff">In tenths of a percent.</param>
    public static void SetDiffStatusText(DifferenceBadge badge, int attrDiff) =>
        badge.Set(StatusTexts.Amount(attrDiff, isRatio: true), attrDiff < 0 ? "-" : "+", attrDiff >= 0);

    public Label? GetAttrRegistText(KIND statusKind)
    {
        var badge = BadgeOf(statusKind);
        return badge == null ? null : badge.text;
    }

    public void ShowObject(KIND attrRegistKind) => BadgeOf(attrRegistKind).Show(true);

    public void InactiveAllDiffText()
    {
        foreach (var kind in Enum.GetValues<KIND>())
            BadgeOf(kind).Show(false);
    }

    /// <summary>What changed, and by how much.</summary>
    public Dictionary<KIND, int> GetAttrRegistKindToDiffValue() => new(differences);

    private readonly Dictionary<KIND, int> differences = [];

    [Bound(Optional = true)]
    private DifferenceBadge? _physic,
        _fire,
        _water,
        _wind,
        _light,
        _dark,
        _heaven;

    private DifferenceBadge? BadgeOf(KIND kind) =>
        kind switch
        {
            KIND.PHYSICAL => _physic,
            KIND.DARK => _dark,
            KIND.FIRE => _fire,
            KIND.WIND => _wind,
            KIND.WATER => _water,
            KIND.LIGHT => _light,
            KIND.HEAVEN => _heaven,
            _ => null,
        };
}
