/*
 * Holds the panel's labels and finds them by kind. A kind's position in StatusTexts.ShownKinds
 * picks a pair of value and bonus label from a table, which TextsOf builds on first use and keeps;
 * TextOf and BonusTextOf each take one half of the pair.
 */
using KIND = Orvane.VO.StatusVO.KIND;

namespace Scenes.Shared;

// The texts of the panel. A screen may leave out those of the bonuses.
public partial class StatusDisplay
{
    /// <summary>The usual colour of the numbers.</summary>
    [Bound]
    private Colour _colour = new(1, 244 / 255f, 232 / 255f);

    [Bound]
    private Label _hp = null!,
        _mp = null!,
        _atk = null!,
        _def = null!,
        _mind = null!,
        _speed = null!,
        _double = null!,
        _crt = null!,
        _counter = null!,
        _poisonRegist = null!,
        _stoneRegist = null!,
        _silenceRegist = null!;

    [Bound(Optional = true)]
    private Label? _hpWeapon,
        _mpWeapon,
        _atkWeapon,
        _defWeapon,
        _mindWeapon,
        _speedWeapon,
        _doubleWeapon,
        _crtWeapon,
        _counterWeapon,
        _poisonRegistWeapon,
        _stoneRegistWeapon,
        _silenceRegistWeapon;

    /// <summary>In the order of <see cref="StatusTexts.ShownKinds"/>.</summary>
    private (Label Value, Label? Bonus)[]? texts;

    private Label? TextOf(KIND kind) => TextsOf(kind).Value;

    private Label? BonusTextOf(KIND kind) => TextsOf(kind).Bonus;

    private (Label? Value, Label? Bonus) TextsOf(KIND kind)
    {
        // The table copies the label references once, so the first call has to come after the
        // bound fields are filled; an earlier one would keep nulls.
        texts ??=
        [
            (_hp, _hpWeapon),
            (_mp, _mpWeapon),
            (_atk, _atkWeapon),
            (_def, _defWeapon),
            (_mind, _mindWeapon),
            (_speed, _speedWeapon),
            (_double, _doubleWeapon),
            (_crt, _crtWeapon),
            (_counter, _counterWeapon),
            (_poisonRegist, _poisonRegistWeapon),
            (_stoneRegist, _stoneRegistWeapon),
            (_silenceRegist, _silenceRegistWeapon),
        ];
        // CRT stands at place 7 and gets _crt with _crtWeapon; a kind outside ShownKinds gives -1
        // and so a pair of nulls.
        return Array.IndexOf(StatusTexts.ShownKinds, kind) is >= 0 and var place ? texts[place] : default;
    }
}
