/*
 * Answers the player's orders about his weapons: carrying, melting, selling, marking, making room
 * and keeping sets. Own turns an id into a weapon of this player, and nearly every order starts
 * with it. Compose and Sell share a path: Distinct checks the named weapons, then the gain is
 * booked, then Drop clears them from all sets and removes them. Who carries a weapon is stored on
 * the weapon, but a set is stored on the fighter; IsSetPresets on the weapon only mirrors the sets
 * and has to be brought up to date whenever they change.
 */
using LocalServer.Items;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Units;
using Rules.Protocol;

namespace LocalServer.Weapons;

/// <summary>Who carries what, and what becomes of the rest.</summary>
public sealed class WeaponRoutes : Subject
{
    /// <summary>The coin in which the smith pays.</summary>
    private const string BazaarCoin = "code_item_0010_0004";

    public override void Add(Routes routes)
    {
        routes.Post("weapons/{}/equip", Equip);
        routes.Post("weapons/{}/unequip", PutDown);
        routes.Post("weapons/{}/compose", Compose);
        routes.Post("weapons/{}/favorite", call => Mark(call, true));
        routes.Post("weapons/{}/unfavorite", call => Mark(call, false));
        routes.Post("weapons/expand", Expand);
        routes.Post("weapons/sell", Sell);
        routes.Post("weapons/recommend", call => new { EquippedWeapons = Equipping.Choose(call) });
        routes.Post("weapons/setting_presets", call => KeepSet(call, apply: false));
        routes.Post("weapons/update_and_reflect_presets", call => KeepSet(call, apply: true));
        routes.Post("weapons/reflect_presets", ApplySet);
    }

    public override object OfPlayer(Call call) => new { Weapons = call.Records.Of<Weapon>(call.Player.Id) };

    public override void Add(Holdings holdings) => holdings.Add(ItemKind.Weapon, new Shelf());

    /// <summary>
    /// A weapon of somebody else gets the same answer as one that does not exist.
    /// </summary>
    public static Weapon Own(Call call, int id) =>
        call.Records.Find<Weapon>(id) is { } weapon && weapon.PlayerId == call.Player.Id
            ? weapon
            : throw new Refusal("この装備品は、ありません。");

    /// <summary>No fighter keeps them in his set any more.</summary>
    public static void Forget(Call call, List<Weapon> weapons)
    {
        // All the player's fighters are searched, because several sets can name the same weapon.
        foreach (var unit in call.Records.Of<Unit>(call.Player.Id))
            unit.WeaponPresets.RemoveAll(preset => weapons.Exists(weapon => weapon.Id == preset.WeaponId));
        // They may come back from the market, and are in nobody's set then.
        weapons.ForEach(static weapon => weapon.IsSetPresets = false);
    }

    private static object? Equip(Call call)
    {
        Equipping.Put(call, Own(call, call.Id), UnitRoutes.Own(call, call.Values.Number("unit_id")), call.Values.Number("position"));
        return null;
    }

    private static object? PutDown(Call call)
    {
        var weapon = Own(call, call.Id);
        (weapon.UnitId, weapon.Position) = (0, 0);
        return null;
    }

    private static object Compose(Call call)
    {
        var weapon = Own(call, call.Id);
        var materials = Distinct(call, "weapon_ids");
        // One unfit weapon refuses the whole order, before anything is melted.
        if (materials.Exists(material => !Armoury.IsMaterial(material, weapon, call.Masters)))
            throw new Refusal("素材にできない装備品があります。");
        // Each material gives its own experience and 1 more, so even a fresh one counts: materials
        // with 0, 0 and 40 give 43. Grow comes before Drop because it refuses what exceeds the
        // highest level, and the materials must still be there then.
        Armoury.Grow(weapon, materials.Sum(material => material.Exp + 1), call.Masters);
        Drop(call, materials);
        return new { weapon };
    }

    private static object? Sell(Call call)
    {
        var sold = Distinct(call, "ids");
        // The price is read from the master row, so level and stamps do not raise it.
        Rewarding.Give(call, BazaarCoin, sold.Sum(weapon => Armoury.Row(weapon, call.Masters).Number("selling_item_num")));
        Drop(call, sold);
        return null;
    }

    /// <summary>The weapons that the request names, none of which the player wants to keep.</summary>
    private static List<Weapon> Distinct(Call call, string name)
    {
        var ids = call.Values.Numbers(name);
        // A weapon named twice would be paid for or melted twice, so duplicates are refused along
        // with an empty list.
        if (ids.Count == 0 || ids.Distinct().Count() != ids.Count)
            throw Refusal.Unreadable(name);
        var weapons = ids.ConvertAll(id => Own(call, id));
        // A favourite or a locked stamp anywhere in the list protects the whole list: nothing is
        // sold or melted.
        if (weapons.Exists(weapon => weapon.Favorited))
            throw new Refusal("お気に入りの装備品があります。");
        if (weapons.Exists(weapon => weapon.WeaponPassiveAbilities.Exists(stamp => stamp.IsLock)))
            throw new Refusal("ロックされた特殊効果がある装備品があります。");
        return weapons;
    }

    private static void Drop(Call call, List<Weapon> weapons)
    {
        // The sets are cleared first, so that no fighter keeps the id of a weapon that is gone.
        Forget(call, weapons);
        weapons.ForEach(call.Records.Remove);
    }

    private static object? Mark(Call call, bool favorite)
    {
        Own(call, call.Id).Favorited = favorite;
        return null;
    }

    private static object? Expand(Call call)
    {
        var settings = call.Masters.Settings;
        // Reaching the limit is enough to be refused, and it is checked before the player pays.
        if (call.Player.MaxWeaponCount >= GameLimits.MostWeapons(settings.Number("weapon_expand_limit_count")))
            throw new Refusal("装備品の枠は、これ以上増やせません。");
        Purse.PayPower(call.Player, settings.Number("point_to_expand_weapon_count"));
        // Armoury.Room reads this number, so the new places can be used at once.
        call.Player.MaxWeaponCount += settings.Number("weapon_count_to_be_expanded");
        return null;
    }

    private static object KeepSet(Call call, bool apply)
    {
        var unit = UnitRoutes.Own(call, call.Values.Number("unit_id"));
        // Own refuses the whole set if one of its weapons is not the player's.
        var set = call
            .Values.Objects("weapon_infos")
            .ConvertAll(info => new WeaponPreset { WeaponId = Own(call, info.Number("weapon_id")).Id, Position = info.Number("position") });
        // Each place may appear once and must be open to this fighter, from 1 to his
        // MaxWeaponCount. An empty set passes and clears the old one.
        if (
            set.DistinctBy(preset => preset.Position).Count() != set.Count
            || set.Exists(preset => preset.Position < 1 || preset.Position > unit.MaxWeaponCount)
        )
            throw Refusal.Unreadable("weapon_infos");
        // Has to be stored before Apply runs, which reads the set from the fighter.
        unit.WeaponPresets = set;
        if (apply)
            Equipping.Apply(call, unit);
        // Gathered anew from all fighters, since a weapon that has left this set may still be in
        // another's. If two sets name weapon 7 and one drops it, its mark stays.
        var kept = call
            .Records.Of<Unit>(call.Player.Id)
            .SelectMany(other => other.WeaponPresets)
            .Select(preset => preset.WeaponId)
            .ToHashSet();
        var weapons = call.Records.Of<Weapon>(call.Player.Id);
        weapons.ForEach(weapon => weapon.IsSetPresets = kept.Contains(weapon.Id));
        // Holds all the player's weapons, not only those of this set, because marks elsewhere may
        // have changed too; the ids become text keys.
        return new { IsSetPresets = weapons.ToDictionary(weapon => $"{weapon.Id}", weapon => weapon.IsSetPresets) };
    }

    private static object? ApplySet(Call call)
    {
        // Uses the set as it was stored earlier; the request names only the fighter.
        Equipping.Apply(call, UnitRoutes.Own(call, call.Values.Number("unit_id")));
        return null;
    }
}
