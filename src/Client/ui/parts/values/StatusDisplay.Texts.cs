using KIND = Orvane.VO.StatusVO.KIND;

namespace Scenes.Shared;

// The texts of the panel. A screen may leave out those of the bonuses.
public partial class StatusDisplay
{
    /// <summary>The usual colour of the numbers.</summary>
    [Bound]
    private Colour _colour = new(1, 244 / 255f, 232 / 255f);

    [Bound(Below = true)]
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

    [Bound(Optional = true, Below = true)]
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

    /// <summary>Both in the order of <see cref="StatusTexts.ShownKinds"/>.</summary>
    private Label?[]? texts,
        bonusTexts;

    private Label? TextOf(KIND kind) =>
        Find(kind, texts ??= [_hp, _mp, _atk, _def, _mind, _speed, _double, _crt, _counter, _poisonRegist, _stoneRegist, _silenceRegist]);

    private Label? BonusTextOf(KIND kind) =>
        Find(
            kind,
            bonusTexts ??= [
                _hpWeapon,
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
                _silenceRegistWeapon,
            ]
        );

    private static Label? Find(KIND kind, Label?[] texts) =>
        Array.IndexOf(StatusTexts.ShownKinds, kind) is >= 0 and var place ? texts[place] : null;
}
