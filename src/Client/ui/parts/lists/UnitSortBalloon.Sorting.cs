/*
 * Sorts lists of fighters by the key, direction and favourites stored in SortStatus. Both
 * GetSortedList overloads pass their way of reading a fighter to Sort, which orders upwards with
 * InOrder, lets Directed turn the result round if needed and finally moves favourites to the
 * front. GetSortedSelectList has its own key and skips favourites, yet shares the direction.
 * Callers get a new list; theirs keeps its order.
 */
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.Shared;

public partial class UnitSortBalloon
{
    /// <summary>Puts rows into the chosen order.</summary>
    public List<T> GetSortedList<T>(List<T> rows, bool noEquip, bool isSpecialScoreAttack)
        where T : UnitListItemData =>
        Sort(rows, static row => row.unitVO, static row => (row.hp, row.mp), static row => row.isRental, noEquip, isSpecialScoreAttack);

    /// <summary>Puts fighters into the chosen order.</summary>
    public List<UnitVO> GetSortedList(List<UnitVO> units, bool noEquip, bool isSpecialScoreAttack) =>
        Sort(
            units,
            static unit => unit,
            unit => (unit.GetStatusVO(noEquip).hp, unit.GetStatusVO(noEquip).mp),
            static unit => unit is SpScoreAttackUnitVO { IsRental: true },
            noEquip,
            isSpecialScoreAttack
        );

    /// <summary>Fighters whom a ticket offers, in the order chosen for those.</summary>
    public static List<IntegrationUnitListItemData> GetSortedSelectList(List<IntegrationUnitListItemData> rows)
    {
        var type = (TYPE)Order.select_unit_sort_type;
        return Directed(rows.OrderBy(row => ValueOf(row, type)));
    }

    private static List<T> Sort<T>(
        List<T> items,
        Func<T, UnitVO> unitOf,
        Func<T, (int Hp, int Mp)> strengthOf,
        Func<T, bool> isRental,
        bool noEquip,
        bool isSpecialScoreAttack
    )
    {
        var type = (TYPE)Order.unit_sort_type;
        // Lent fighters are taken out and added behind the others, each part turned on its own, so
        // they come last in both directions. Own ones that arrived as 1, 2, 3 and lent ones of
        // power 50 and 80 come downwards as 3, 2, 1, 80, 50.
        bool putsRentalsLast = isSpecialScoreAttack && type == TYPE.ARRIVAL;
        var sorted = Directed(InOrder(putsRentalsLast ? items.Where(item => !isRental(item)) : items));
        if (putsRentalsLast)
            sorted.AddRange(Directed(items.Where(isRental).OrderBy(Power)));
        // False sorts before true, so favourites come first in either direction; OrderBy is stable
        // and keeps the order within both groups. A favourite that is lent also moves ahead here.
        return Order.unit_favorite ? [.. sorted.OrderBy(item => !unitOf(item).favorited)] : sorted;

        int Power(T item) => unitOf(item).GetPower(noEquip);

        // Power settles ties. HP and MP come from strengthOf because a row can carry what is left
        // of them instead of the full value.
        IEnumerable<T> InOrder(IEnumerable<T> chosen) =>
            type switch
            {
                TYPE.POWER => chosen.OrderBy(Power),
                TYPE.NAME => chosen.OrderBy(item => unitOf(item).unitMaster.name_kana, StringComparer.Ordinal).ThenBy(Power),
                TYPE.HP => chosen.OrderBy(item => strengthOf(item).Hp).ThenBy(Power),
                TYPE.MP => chosen.OrderBy(item => strengthOf(item).Mp).ThenBy(Power),
                _ => chosen.OrderBy(item => ValueOf(unitOf(item), type, noEquip)).ThenBy(Power),
            };
    }

    /// <summary>Downwards is the whole order backwards, equal ones included.</summary>
    private static List<T> Directed<T>(IEnumerable<T> ascending)
    {
        var list = ascending.ToList();
        if (!Order.unit_sort_is_ascending)
            list.Reverse();
        return list;
    }

    /// <summary>
    /// Sort handles HP, MP, POWER and NAME before it gets here. A number that is no TYPE gives 0
    /// for all, which leaves power alone to decide.
    /// </summary>
    private static long ValueOf(UnitVO unit, TYPE type, bool noEquip) =>
        type switch
        {
            TYPE.RARITY => unit.unitMaster.rarity,
            TYPE.ARRIVAL => unit.createdAt.Ticks,
            TYPE.LEVEL => unit.job_level,
            TYPE.SKILL => SkillLevel(unit),
            TYPE.FC => unit.specialActiveAbilityMasterVOs is [var special, ..] ? special.level : 0,
            TYPE.COST => unit.cost,
            TYPE.LOVE => unit.grade,
            TYPE.SOUL => unit.enhancement_level,
            TYPE.ATK => unit.GetStatusVO(noEquip).offense,
            TYPE.DEF => unit.GetStatusVO(noEquip).defense,
            TYPE.MIND => unit.GetStatusVO(noEquip).mind,
            TYPE.AGI => unit.GetStatusVO(noEquip).agility,
            TYPE.POISON => unit.GetStatusVO(noEquip).poison_resistance_ratio,
            TYPE.STUN => unit.GetStatusVO(noEquip).stun_resistance_ratio,
            TYPE.SILENCE => unit.GetStatusVO(noEquip).silence_resistance_ratio,
            _ => 0,
        };

    private static int ValueOf(IntegrationUnitListItemData row, TYPE type)
    {
        var master = row._unitMasterVO!;
        // Keys without a case go to MaxStatus by their number; of those in selectTypeLabelDic
        // these are HP to AGI. SKILL needs the player's own copy and is 0 without one.
        return type switch
        {
            TYPE.RARITY => master.rarity,
            TYPE.SKILL => UnitVO.FindByCode(row._itemMasterVO!.kind_code) is { } owned ? SkillLevel(owned) : 0,
            TYPE.COST => UnitVO.CalcCost(master.code, 1),
            _ => MasterVO.Instance.UnitAttributeMasterDic[master.unit_attribute_code].MaxStatus((int)type, master),
        };
    }

    internal static int SkillLevel(UnitVO unit) => unit.settedActiveAbilityVOs is [var first, ..] ? first.master?.level ?? 0 : 0;
}
