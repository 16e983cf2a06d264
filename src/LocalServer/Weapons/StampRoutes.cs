/*
 * Lets the player spend wax to change a weapon's passive abilities, and lock the ones he wants to
 * keep. Draw and Choose both go through SlotOf, which checks weapon and slot, and then Spend,
 * which checks the wax and takes it. Choose replaces the stamp at once, whereas Draw on a filled
 * slot only notes the result beside the old stamp, and Decide later settles which of the two
 * remains. Stamps are known by a number made of the weapon's id and the position, which Spend and
 * Lock rely on.
 */
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;

namespace LocalServer.Weapons;

/// <summary>Stamps weapons with wax: plain wax draws, the special one lets the player choose.</summary>
public sealed class StampRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Post("passive_weapons/pick", Draw);
        routes.Post("passive_weapons/select_update", Choose);
        routes.Post("passive_weapons", Decide);
        routes.Post("passive_weapons/change_lock", Lock);
    }

    private static object Draw(Call call)
    {
        var (weapon, position, slot) = SlotOf(call);
        // Comes after SlotOf, so a slot that cannot be changed costs no wax.
        var wax = Spend(call, slot, ItemKind.PassiveSeal);
        var drawn = Stamps.Draw([.. Stamps.Possible(slot, call.Masters)], [.. wax.Numbers("rarity_ratios")], call.World.Chance);
        var stamp = weapon.WeaponPassiveAbilities.Find(stamp => stamp.Position == position);
        // An empty slot has nothing to compare with, so the drawn ability takes effect without a
        // decision.
        if (stamp is null)
            stamp = Stamps.Put(weapon, position, slot, drawn);
        else
            // The old one stays until the player has decided.
            (stamp.SelectedPassiveCode, stamp.SelectedRarity, stamp.UsedItemCode) = (
                drawn.Text("passive_ability_code"),
                drawn.Number("rarity"),
                wax.Text("code")
            );
        return new { WeaponPassiveAbility = stamp };
    }

    private static object Choose(Call call)
    {
        var (weapon, position, slot) = SlotOf(call);
        var code = call.Values.Text("passive_ability_code");
        var wax = Spend(call, slot, ItemKind.PremiumSeal);
        var chances = wax.Numbers("rarity_ratios").ToList();
        // Rarities count from 1 and chances from 0: rarity 2 reads chances[1]. Here a chance only
        // says whether this wax can stamp the rarity at all; one that is zero or missing from the
        // list rules it out.
        var chosen = Stamps
            .Possible(slot, call.Masters)
            .FirstOrDefault(row => row.Text("passive_ability_code") == code && chances.ElementAtOrDefault(row.Number("rarity") - 1) > 0);
        // Put removes the slot's old stamp together with any draw that was still waiting on it.
        return new { Stamps.Put(weapon, position, slot, chosen ?? throw new Refusal("この特殊効果は、選べません。")).Id };
    }

    private static object? Decide(Call call)
    {
        var (weapon, position, _) = SlotOf(call);
        var code = call.Values.Text("ability_code");
        var stamp = weapon.WeaponPassiveAbilities.Find(stamp => stamp.Position == position);
        // Only the ability in force or the waiting one can be named.
        if (stamp is null || (code != stamp.PassiveAbilityCode && code != stamp.SelectedPassiveCode))
            throw new Refusal("この特殊効果は、選べません。");
        // The rarity has to move along with the code. Naming the old ability skips this step, and
        // the line after it then discards the draw in both cases.
        if (code == stamp.SelectedPassiveCode)
            (stamp.PassiveAbilityCode, stamp.Rarity) = (code, stamp.SelectedRarity);
        (stamp.SelectedPassiveCode, stamp.SelectedRarity, stamp.UsedItemCode) = (null, 0, null);
        return null;
    }

    private static object? Lock(Call call)
    {
        var id = call.Values.Number("weapon_passive_id");
        // Whole division gives the weapon back from the stamp's number: 572 / 10 is weapon 57,
        // whose slot 2 it is. This holds only while positions stay below MostOnWeapon. Own then
        // makes sure that the weapon is the player's.
        var stamp = WeaponRoutes.Own(call, id / Stamp.MostOnWeapon).WeaponPassiveAbilities.Find(stamp => stamp.Id == id);
        if (stamp is null)
            throw new Refusal("この特殊効果は、ありません。");
        stamp.IsLock = !stamp.IsLock;
        return null;
    }

    /// <summary>
    /// Finds the weapon, position and slot that the request names, and refuses slots that the
    /// weapon's level has not opened or that may not be changed.
    /// </summary>
    private static (Weapon Weapon, int Position, Row Slot) SlotOf(Call call)
    {
        var weapon = WeaponRoutes.Own(call, call.Values.Number("weapon_id"));
        var position = call.Values.Number("position");
        var codes = Armoury.Row(weapon, call.Masters).Texts("weapon_passive_slot_codes").ToList();
        // Positions count from 0 here, unlike the places of weapons on a fighter.
        if (position < 0 || position >= codes.Count)
            throw Refusal.Unreadable("position");
        var slot = call.Masters.Get("weapon_passive_slot_masters", codes[position]);
        if (weapon.Level < slot.Number("require_level"))
            throw new Refusal("装備品のレベルが足りません。");
        return slot.Flag("change_flg") ? (weapon, position, slot) : throw new Refusal("この特殊効果は変更できません");
    }

    private static Row Spend(Call call, Row slot, ItemKind kind)
    {
        var code = call.Values.Text("item_code");
        var wax = Inventory.Row(call.Masters, code);
        // Must be built as Stamps.Put builds a stamp's Id, or the lock below would go unnoticed:
        // weapon 57 and position 2 give 572.
        var stamp = call.Values.Number("weapon_id") * Stamp.MostOnWeapon + call.Values.Number("position");
        // The slot must accept this very item, and the item must be of the caller's kind, so that
        // drawing wax cannot be used to choose.
        if (!slot.Texts("require_item_codes").Contains(code) || (ItemKind)wax.Number("kind") != kind)
            throw new Refusal("このアイテムは、ここには使えません。");
        if (
            WeaponRoutes
                .Own(call, call.Values.Number("weapon_id"))
                .WeaponPassiveAbilities.Exists(known => known.Id == stamp && known.IsLock)
        )
            throw new Refusal("この特殊効果は、ロックされています。");
        // Taken last, after every check in this method, so that a refusal here costs nothing.
        Inventory.Take(call, code, 1);
        return wax;
    }
}
