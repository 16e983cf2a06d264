/*
 * Holds the labels of the status panel and finds the right one for a kind of status. TextOf gives
 * the label of the value itself, BonusTextOf that of its weapon bonus. Both cover the same twelve
 * kinds, so a new kind needs a field and a case for each.
 */
using KIND = Orvane.VO.StatusVO.KIND;

namespace Scenes.Shared;

// The texts of the panel. A screen may leave out those of the bonuses.
public partial class StatusDisplay
{
    /// <summary>The usual colour of the numbers.</summary>
    [Bound]
    private Colour _colour = new(1, 244 / 255f, 232 / 255f);

    /// <summary>
    /// These twelve are not optional, unlike the bonus labels, so a layout is expected to contain
    /// each of them.
    /// </summary>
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

    /// <summary>
    /// Each name is that of a label above with Weapon added, which keeps the two sets easy to
    /// match.
    /// </summary>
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

    /// <summary>
    /// Null means that the panel has no place for this kind. Names do not always agree: STUN_REGIST
    /// goes to the stone label and AGI to the speed label.
    /// </summary>
    private Label? TextOf(KIND kind) =>
        kind switch
        {
            KIND.HP => _hp,
            KIND.MP => _mp,
            KIND.OFFENCE => _atk,
            KIND.DEFENCE => _def,
            KIND.MIND => _mind,
            KIND.AGI => _speed,
            KIND.DOUBLE_RATIO => _double,
            KIND.CRT => _crt,
            KIND.COUNTER_RATIO => _counter,
            KIND.POISON_REGIST => _poisonRegist,
            KIND.STUN_REGIST => _stoneRegist,
            KIND.SILENCE_RESISTANCE_RATIO => _silenceRegist,
            _ => null,
        };

    /// <summary>
    /// Null has two causes here, a kind that is not listed or a label that this layout leaves out,
    /// so a caller can't tell them apart and has to allow for both.
    /// </summary>
    private Label? BonusTextOf(KIND kind) =>
        kind switch
        {
            KIND.HP => _hpWeapon,
            KIND.MP => _mpWeapon,
            KIND.OFFENCE => _atkWeapon,
            KIND.DEFENCE => _defWeapon,
            KIND.MIND => _mindWeapon,
            KIND.AGI => _speedWeapon,
            KIND.DOUBLE_RATIO => _doubleWeapon,
            KIND.CRT => _crtWeapon,
            KIND.COUNTER_RATIO => _counterWeapon,
            KIND.POISON_REGIST => _poisonRegistWeapon,
            KIND.STUN_REGIST => _stoneRegistWeapon,
            KIND.SILENCE_RESISTANCE_RATIO => _silenceRegistWeapon,
            _ => null,
        };
}
