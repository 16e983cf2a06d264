/*
 * Moves weapons between fighters by setting UnitId and Position on the weapon, where 0 in both
 * means that nobody carries it. Put handles a single weapon with all checks, and Apply empties a
 * fighter's hands and then calls Put for each entry of his set. Choose fills the open places of
 * several fighters itself, by a search that already asks for what Put would check. A place holds
 * one weapon at most, so whatever sits there is put down or the place is skipped.
 */
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Units;

namespace LocalServer.Weapons;

/// <summary>Gives weapons to fighters.</summary>
public static class Equipping
{
    public static void Put(Call call, Weapon weapon, Unit unit, int position)
    {
        // Both checks come before any change, so a refusal leaves the place as it was.
        if (position < 1 || position > unit.MaxWeaponCount)
            throw new Refusal("この装備枠は、まだ開いていません。");
        if (!Armoury.CanCarry(unit, weapon, call.Masters))
            throw new Refusal("この闘士は、この装備品を装着できません。");
        // Whoever held this place is put down first, or two weapons would share it. If the weapon
        // already lies there, it is cleared and then set again. Coming from another fighter it
        // simply leaves him, as it knows only one carrier.
        foreach (var other in call.Records.Of<Weapon>(call.Player.Id).Where(other => other.UnitId == unit.Id && other.Position == position))
            (other.UnitId, other.Position) = (0, 0);
        (weapon.UnitId, weapon.Position) = (unit.Id, position);
    }

    /// <summary>Equips a fighter with the set that is kept for him, and nothing else.</summary>
    public static void Apply(Call call, Unit unit)
    {
        var weapons = call.Records.Of<Weapon>(call.Player.Id);
        foreach (var weapon in weapons.Where(weapon => weapon.UnitId == unit.Id))
            (weapon.UnitId, weapon.Position) = (0, 0);
        // Entries whose weapon the player no longer has are passed over. A weapon that another
        // fighter carries is taken from him.
        foreach (var preset in unit.WeaponPresets)
            if (weapons.Find(weapon => weapon.Id == preset.WeaponId) is { } weapon)
                Put(call, weapon, unit, preset.Position);
    }

    /// <summary>Equips fighters one after the other, each with what makes him strongest.</summary>
    public static List<object> Choose(Call call)
    {
        var values = call.Values;
        var owned = call.Records.Of<Unit>(call.Player.Id);
        // Lent fighters keep what they have come with.
        var units = values.Numbers("unit_ids").Distinct().Select(id => owned.Find(unit => unit.Id == id)).OfType<Unit>().ToList();
        // Both passes and IsFree look at these same objects, so each choice is visible to the next
        // one at once.
        var weapons = call.Records.Of<Weapon>(call.Player.Id);
        var keeps = values.Flag("keep_equiped");
        // All the named fighters are emptied before anybody is filled, so that the first can get
        // what a later one carried.
        if (!keeps)
            foreach (var weapon in weapons.Where(weapon => units.Exists(unit => unit.Id == weapon.UnitId)))
                (weapon.UnitId, weapon.Position) = (0, 0);
        // Lists only the places filled by this call; those that were kept are not reported.
        var chosen = new List<object>();
        // Everybody's set first: whoever is asked for earlier would take the weapons of those after him.
        if (values.Flag("is_prefer_weapon_preset"))
            foreach (var unit in units)
                Fill(unit, weapon => unit.WeaponPresets.Exists(preset => preset.WeaponId == weapon.Id));
        foreach (var unit in units)
            Fill(unit, static _ => true);
        return chosen;

        void Fill(Unit unit, Func<Weapon, bool> isMeant)
        {
            // Places already taken are skipped, which keeps old equipment when asked to and lets
            // the second pass fill only what the sets left open.
            for (var position = 1; position <= unit.MaxWeaponCount; position++)
            {
                if (weapons.Exists(weapon => weapon.UnitId == unit.Id && weapon.Position == position))
                    continue;
                // True sorts before false, so with the flag set the fighter's own weapons come
                // first whatever their worth. Without it all are equal there and worth alone
                // decides.
                var best = weapons
                    .Where(weapon => isMeant(weapon) && IsFree(weapon) && Armoury.CanCarry(unit, weapon, call.Masters))
                    .OrderByDescending(weapon => values.Flag("recommend_required_weapon") && IsMadeFor(weapon, unit, call.Masters))
                    .ThenByDescending(weapon => Worth(weapon, call.Masters))
                    .FirstOrDefault();
                // The search does not depend on the position, so when nothing fits here, nothing
                // will fit the later places either.
                if (best is null)
                    break;
                (best.UnitId, best.Position) = (unit.Id, position);
                chosen.Add(
                    new
                    {
                        best.Id,
                        best.UnitId,
                        best.Position,
                    }
                );
            }
        }

        // Weapons carried by fighters outside the request are free only if the request allows it.
        // Those of the named fighters never are, so a weapon given out earlier in this call cannot
        // be taken again.
        bool IsFree(Weapon weapon) =>
            weapon.UnitId == 0 || (values.Flag("contain_other_equiped") && !units.Exists(unit => unit.Id == weapon.UnitId));
    }

    private static bool IsMadeFor(Weapon weapon, Unit unit, MasterRows masters) =>
        Armoury.Row(weapon, masters).Text("required_unit_code") == unit.UnitCode;

    /// <summary>What a weapon adds, counted as fighters' power is.</summary>
    private static int Worth(Weapon weapon, MasterRows masters)
    {
        var row = masters.OfLevel(
            "weapon_attribute_masters",
            Armoury.Row(weapon, masters).Text("weapon_attribute_group_code"),
            weapon.Level
        );
        // Whole numbers only, and the defense is cut down by its division: hp 100, mp 10, offense
        // 50, defense 43 and mind 5 give 100 + 40 + 50 + 10 + 15 = 215.
        return row.Number("hp") + 4 * row.Number("mp") + row.Number("offense") + row.Number("defense") / 4 + 3 * row.Number("mind");
    }
}
