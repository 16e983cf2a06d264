using Orvane.VO;
using KIND = Orvane.VO.StatusVO.KIND;

namespace Scenes.Shared;

/// <summary>By how much each value changes between two records: badges for the place beside the values.</summary>
public sealed class DiffStatusDisplay : Component
{
    /// <summary>What changed, by how much, in the order of the panel.</summary>
    public Dictionary<KIND, int> statusKindToDiffValue { get; } = [];

    /// <summary>Writes the badges; the screen shows those that it wants with <see cref="ShowObject"/>.</summary>
    public void SetData(StatusVO oldStatusVO, StatusVO newStatusvO)
    {
        statusKindToDiffValue.Clear();
        foreach (var kind in StatusTexts.ShownKinds)
        {
            int difference = newStatusvO.GetStatus(kind) - oldStatusVO.GetStatus(kind);
            var badge = BadgeOf(kind);
            if (badge != null)
                badge.Set(StatusTexts.Amount(difference, StatusTexts.IsRatio(kind)), difference < 0 ? "-" : "+", difference >= 0);
            if (difference != 0)
                statusKindToDiffValue.Add(kind, difference);
        }
    }

    public Label? GetStatusText(KIND statusKind)
    {
        var badge = BadgeOf(statusKind);
        return badge == null ? null : badge.text;
    }

    public void ShowObject(KIND statusKind) => BadgeOf(statusKind).Show(true);

    public void InactiveAllDiffText()
    {
        foreach (var kind in Enum.GetValues<KIND>())
            BadgeOf(kind).Show(false);
    }

    [Bound(Optional = true)]
    private DifferenceBadge? _hp,
        _mp,
        _atk,
        _def,
        _mag,
        _mag_def,
        _mind,
        _speed,
        _double,
        _crt,
        _counter,
        _poisonRegist,
        _stoneRegist,
        _silenceRegist;

    private DifferenceBadge?[]? badges;

    private DifferenceBadge? BadgeOf(KIND kind) =>
        kind switch
        {
            KIND.MAGICAL_OFFENCE => _mag,
            KIND.MAGICAL_DEFENCE => _mag_def,
            _ => Array.IndexOf(StatusTexts.ShownKinds, kind) is >= 0 and var place ? Badges[place] : null,
        };

    /// <summary>In the order of <see cref="StatusTexts.ShownKinds"/>.</summary>
    private DifferenceBadge?[] Badges =>
        badges ??= [_hp, _mp, _atk, _def, _mind, _speed, _double, _crt, _counter, _poisonRegist, _stoneRegist, _silenceRegist];
}
