/*
 * Applies the master rows to weapons: creating them, judging who may carry them or what may be
 * melted, and making them grow. The Add that takes a count cuts it to the free room and calls the
 * single Add for each weapon; Arm calls the single Add directly, so room plays no part there.
 * Equipping asks CanCarry before it hands a weapon over, and composing asks IsMaterial for the
 * materials before it calls Grow. Level and Exp must agree: creation derives Exp from Level,
 * growth derives Level from Exp, and both read the same Steps list.
 */
using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Storage;
using LocalServer.Units;
using Rules.Formulas;

namespace LocalServer.Weapons;

/// <summary>What a weapon is: who can carry it, how it grows, what is stamped on it.</summary>
public static class Armoury
{
    /// <summary>The owner of weapons that nobody carries: they are material.</summary>
    private const string MaterialOnly = "999";

    /// <summary>How many more weapons the player can keep.</summary>
    public static int Room(Call call) => Math.Max(0, call.Player.MaxWeaponCount - call.Records.Of<Weapon>(call.Player.Id).Count);

    /// <summary>Adds as many as there is room for.</summary>
    public static List<Weapon> Add(Call call, string weaponCode, int count) =>
        [
            .. Enumerable
                .Range(0, Math.Clamp(count, 0, Room(call)))
                .Select(_ => Add(call.Records, call.Masters, call.Player.Id, weaponCode, call.World.Chance)),
        ];

    /// <summary>
    /// Creates one weapon without looking at the player's room, starting with exactly the
    /// experience that its level needs. Slots marked for it get a stamp at once; the others stay
    /// without one until wax is used.
    /// </summary>
    public static Weapon Add(Records records, MasterRows masters, int playerId, string weaponCode, Random chance, int level = 1)
    {
        var row = masters.Get("weapon_masters", weaponCode);
        var weapon = records.Add(
            new Weapon
            {
                PlayerId = playerId,
                WeaponCode = weaponCode,
                Level = level,
                Exp = ExperienceOf(level, row, masters),
            }
        );
        // The order of the codes matters: a slot's index here is the position that its stamp keeps
        // and that requests later name.
        var slots = row.Texts("weapon_passive_slot_codes").Select(code => masters.Get("weapon_passive_slot_masters", code)).ToList();
        for (var position = 0; position < slots.Count; position++)
            if (slots[position].Flag("pre_assignment"))
            {
                // Every possible row has the same chance here, whatever its rarity, unlike a draw
                // with wax. The slot's group needs at least one row, since indexing an empty list
                // throws.
                var possible = Stamps.Possible(slots[position], masters).ToList();
                Stamps.Put(weapon, position, slots[position], possible[chance.Next(possible.Count)]);
            }
        return weapon;
    }

    /// <summary>Puts another weapon of his own into a fighter's hands: everybody has one, which bears his number.</summary>
    /// <param name="position">Counted from 1.</param>
    public static void Arm(Unit unit, int position, int level, Records records, MasterRows masters, Random chance)
    {
        // The weapon's code comes from the fighter's by swapping the word, so "unit_x" gets
        // "weapon_x", and a master row with that code must exist. Neither CanCarry nor the
        // position's present holder is checked, so the caller has to pass a place that is free.
        var weapon = Add(records, masters, unit.PlayerId, unit.UnitCode.Replace("unit", "weapon"), chance, level);
        (weapon.UnitId, weapon.Position) = (unit.Id, position);
    }

    public static Row Row(Weapon weapon, MasterRows masters) => masters.Get("weapon_masters", weapon.WeaponCode);

    /// <summary>
    /// Takes the stamps in force only: a drawn ability that still waits for the player's decision
    /// is left out, and so are empty codes.
    /// </summary>
    public static CarriedWeapon ForBattle(Weapon weapon) =>
        new(
            weapon.WeaponCode,
            weapon.Level,
            [.. weapon.WeaponPassiveAbilities.Select(stamp => stamp.PassiveAbilityCode).Where(code => code.Length > 0)]
        );

    /// <summary>Nobody carries a weapon that is made for others, or for a skill that he has not learned.</summary>
    public static bool CanCarry(Unit unit, Weapon weapon, MasterRows masters)
    {
        // The conditions below must hold together, and one that the weapon's row leaves empty or
        // zero demands nothing. A fighter needs just one of the listed additional roles, not all
        // of them.
        var fighter = masters.Get("unit_masters", unit.UnitCode);
        var row = Row(weapon, masters);
        var owner = row.Text("required_unit_code");
        if (
            !Allows(row.Numbers("required_unit_attribute_kinds"), fighter.Number("attribute_kind"))
            || !Allows(row.Texts("required_unit_kinds"), fighter.Text("kind"))
            || !Allows(row.Texts("required_name_group"), fighter.Text("name_group"))
            || (
                row.Numbers("required_unit_additional_roles").ToList() is { Count: > 0 } roles
                && !roles.Intersect(fighter.Numbers("additional_roles")).Any()
            )
            || (row.Number("required_group") is > 0 and var force && force != fighter.Number("group"))
            || owner == MaterialOnly
            || (owner.Length > 0 && owner != unit.UnitCode)
        )
            return false;
        // The skills demanded are read for the weapon's present level, so the answer for the same
        // pair can change once the weapon has grown.
        var skills = masters
            .OfLevel("weapon_attribute_masters", row.Text("weapon_attribute_group_code"), weapon.Level)
            .Texts("required_active_ability_codes");
        return Allows(skills, [.. unit.ActiveAbilities.Select(skill => Skills.Row(skill, masters).Text("group_code"))]);

        // An empty list lets everybody pass; otherwise one common entry is enough. With [A, B]
        // allowed, a fighter who has B and C passes, and one who has only C does not.
        static bool Allows<T>(IEnumerable<T> allowed, params T[] own) =>
            allowed.ToList() is not { Count: > 0 } list || list.Intersect(own).Any();
    }

    /// <summary>Whether a weapon can be melted into another.</summary>
    public static bool IsMaterial(Weapon material, Weapon weapon, MasterRows masters)
    {
        var (own, other) = (Row(material, masters), Row(weapon, masters));
        var same = material.WeaponCode == weapon.WeaponCode;
        // Ids are compared so that a weapon is never melted into itself, while a second copy of it
        // may be. Carried weapons are refused, and a different weapon has to be one that nobody
        // can carry.
        if (material.Id == weapon.Id || material.UnitId > 0 || (!same && own.Text("required_unit_code") != MaterialOnly))
            return false;
        var madeFor = own.Texts("composable_weapon_codes").ToList();
        // Searches all weapon rows for material made for this very weapon, since that decides
        // which of the two rules below applies.
        var hasOwnMaterial = masters
            .All("weapon_masters")
            .Any(row => row.Text("required_unit_code") == MaterialOnly && row.Texts("composable_weapon_codes").Contains(weapon.WeaponCode));
        // Where special material exists, only that or another copy will do. Otherwise general
        // material of the same rarity serves, but none that is reserved for other weapons.
        return hasOwnMaterial
            ? same || madeFor.Contains(weapon.WeaponCode)
            : own.Number("rarity") == other.Number("rarity") && madeFor.Count == 0;
    }

    /// <summary>Adds experience; more than the highest level takes is refused.</summary>
    public static void Grow(Weapon weapon, int experience, MasterRows masters)
    {
        var row = Row(weapon, masters);
        var steps = Steps(row, masters);
        // The last step is left out because nothing follows the highest level. With steps 10, 20
        // and 30 the limit is 30 in all: a weapon at 25 can take 5 more, and 6 are refused before
        // anything has changed.
        if (weapon.Exp + experience > steps.Take(steps.Count - 1).Sum())
            throw new Refusal("Lv上限のためこれ以上強化することはできません");
        weapon.Exp += experience;
        // Levels count from 1 and the list from 0, so level 3 reads steps[2]; past the end the
        // walk gets null instead of an exception.
        weapon.Level = LevelWalk.OfWeapon(weapon.Exp, level => level <= steps.Count ? steps[level - 1] : null).Level;
    }

    /// <summary>
    /// Sums the steps below the level: with steps 10, 20 and 30, level 1 needs 0 and level 3 needs
    /// 30.
    /// </summary>
    private static int ExperienceOf(int level, Row row, MasterRows masters) => Steps(row, masters).Take(level - 1).Sum();

    /// <summary>
    /// Sorted by level because callers treat the index as level minus 1; a missing level in the
    /// rows would shift all later ones.
    /// </summary>
    private static List<int> Steps(Row row, MasterRows masters) =>
        [
            .. masters
                .All("weapon_level_masters")
                .Where(level => level.Number("rarity") == row.Number("rarity"))
                .OrderBy(level => level.Number("level"))
                .Select(level => level.Number("required_quantity")),
        ];
}
