/*
 * Sorts weapons by the shared sort settings. GetSortedList has Sort order them by the chosen type
 * and direction, then moves favourites to the front if that filter is on. ShownValue supplies both
 * the sort key and the number that WeaponListItem displays, so the order of the rows agrees with
 * what they show.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.WeaponList;

public partial class WeaponSortBalloon
{
    /// <summary>
    /// The numbers matter: the chosen one is kept in the sort settings, and number minus 1 is the
    /// index of its switch. Range checks also rely on the order: status values run from HP to
    /// SILENCE_REGIST, and those from DOUBLE_RATIO on are shown as tenths. 0 is no type.
    /// </summary>
    public enum TYPE
    {
        ID = 1,
        RARITY = 2,
        LEVEL = 3,
        HP = 4,
        MP = 5,
        ATK = 6,
        DEF = 7,
        MIND = 8,
        AGI = 9,
        DOUBLE_RATIO = 10,
        CRT_RATIO = 11,
        COUNTER_RATIO = 12,
        FIRE_REGIST = 13,
        WATER_REGIST = 14,
        WIND_REGIST = 15,
        HOLY_REGIST = 16,
        DARK_REGIST = 17,
        POISON_REGIST = 18,
        STUN_REGIST = 19,
        SILENCE_REGIST = 20,
    }

    /// <summary>Puts weapons into the chosen order. Equal ones keep theirs.</summary>
    public List<WeaponVO> GetSortedList(List<WeaponVO> weaponVOs)
    {
        IEnumerable<WeaponVO> sorted = Sort(weaponVOs, (TYPE)Order.weapon_sort_type, Order.weapon_sort_is_ascending);
        // False sorts before true, so favourites lead. The sort is stable, which keeps the chosen
        // order within both groups.
        if (FilterStatus.Instance.weapon_favorite)
            sorted = sorted.OrderBy(static weapon => !weapon.favorited);
        // Copies into a new list, so the caller's list keeps its order even when Sort hands it
        // straight back.
        return [.. sorted];
    }

    /// <summary>
    /// What a weapon gives, as its row shows it: resistances to attributes count what is taken of a hit, and stand with the opposite sign.
    /// </summary>
    public static int ShownValue(StatusVO status, TYPE type) =>
        type switch
        {
            TYPE.HP => status.hp,
            TYPE.MP => status.mp,
            TYPE.ATK => status.offense,
            TYPE.DEF => status.defense,
            TYPE.MIND => status.mind,
            TYPE.AGI => status.agility,
            TYPE.DOUBLE_RATIO => status.double_ratio,
            TYPE.CRT_RATIO => status.critical_ratio,
            TYPE.COUNTER_RATIO => status.counter_ratio,
            TYPE.FIRE_REGIST => -status.resistance_attr10,
            TYPE.WATER_REGIST => -status.resistance_attr11,
            TYPE.WIND_REGIST => -status.resistance_attr12,
            TYPE.HOLY_REGIST => -status.resistance_attr20,
            TYPE.DARK_REGIST => -status.resistance_attr21,
            TYPE.POISON_REGIST => status.poison_resistance_ratio,
            TYPE.STUN_REGIST => status.stun_resistance_ratio,
            TYPE.SILENCE_REGIST => status.silence_resistance_ratio,
            _ => 0,
        };

    private static IEnumerable<WeaponVO> Sort(List<WeaponVO> weapons, TYPE type, bool ascending)
    {
        switch (type)
        {
            case TYPE.ID:
                return By(weapons, static weapon => weapon.id, ascending);
            case TYPE.RARITY:
                // Only the rarity follows the direction; weapons of equal rarity run by ascending
                // code either way.
                return By(weapons, static weapon => weapon.master!.rarity, ascending).ThenBy(Code, StringComparer.Ordinal);
            case TYPE.LEVEL:
                return By(weapons, static weapon => weapon.level, ascending).ThenBy(Code, StringComparer.Ordinal);
            // Equal values run by descending code in both directions: with the same HP, code "b"
            // comes before "a". Resistances to attributes sort by the negated number, so -30
            // counts as 30.
            case > TYPE.LEVEL and <= TYPE.SILENCE_REGIST:
                return By(weapons, weapon => ShownValue(weapon.PassiveStatusVO(null), type), ascending)
                    .ThenByDescending(Code, StringComparer.Ordinal);
            // An undefined type leaves the order as it came.
            default:
                return weapons;
        }
    }

    private static IOrderedEnumerable<WeaponVO> By(List<WeaponVO> weapons, Func<WeaponVO, int> key, bool ascending) =>
        ascending ? weapons.OrderBy(key) : weapons.OrderByDescending(key);

    private static string Code(WeaponVO weapon) => weapon.weapon_code;
}
