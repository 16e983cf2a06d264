using LocalServer.Masters;

namespace LocalServer.Weapons;

/// <summary>The passive abilities that are stamped onto weapons.</summary>
public static class Stamps
{
    /// <summary>What a slot can bear.</summary>
    public static IEnumerable<Row> Possible(Row slot, MasterRows masters) =>
        masters.All("weapon_passive_gacha_masters").Where(row => row.Text("group_code") == slot.Text("weapon_passive_gacha_group_code"));

    public static Stamp Put(Weapon weapon, int position, Row slot, Row drawn)
    {
        weapon.WeaponPassiveAbilities.RemoveAll(stamp => stamp.Position == position);
        var stamp = new Stamp
        {
            // Requests name a stamp by this number alone.
            Id = weapon.Id * Stamp.MostOnWeapon + position,
            Position = position,
            PassiveAbilityCode = drawn.Text("passive_ability_code"),
            Rarity = drawn.Number("rarity"),
            RequireLevel = slot.Number("require_level"),
        };
        weapon.WeaponPassiveAbilities.Add(stamp);
        return stamp;
    }

    /// <summary>Draws one: first how rare, by the chances of the wax, then which.</summary>
    /// <param name="chances">For each rarity from 1 on, in tenths of a percent.</param>
    public static Row Draw(List<Row> possible, List<int> chances, Random chance)
    {
        var open = possible.GroupBy(row => row.Number("rarity")).Where(group => ChanceOf(group.Key) > 0).ToList();
        var draw = chance.Next(open.Sum(group => ChanceOf(group.Key)));
        foreach (var group in open)
        {
            draw -= ChanceOf(group.Key);
            if (draw < 0)
                return group.ElementAt(chance.Next(group.Count()));
        }
        throw new InvalidOperationException("The slot has nothing that this wax can stamp");

        int ChanceOf(int rarity) => chances.ElementAtOrDefault(rarity - 1);
    }
}
