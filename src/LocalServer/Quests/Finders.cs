using LocalServer.Battles;
using LocalServer.Events;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Units;
using LocalServer.Weapons;

namespace LocalServer.Quests;

/// <summary>What a party's fighters and the weapons that they carry do for its finds while a campaign runs.</summary>
public sealed class Finders
{
    private readonly Call call;
    private readonly List<Unit> units;
    private readonly List<Weapon> weapons;

    public Finders(Call call, IReadOnlyCollection<int> unitIds)
    {
        this.call = call;
        units = call.Records.Of<Unit>(call.Player.Id).FindAll(unit => unitIds.Contains(unit.Id));
        weapons = call.Records.Of<Weapon>(call.Player.Id).FindAll(weapon => units.Exists(unit => unit.Id == weapon.UnitId));
    }

    /// <summary>Whether one of the weapons finds what others don't.</summary>
    public bool HaveWeapon =>
        weapons.Exists(weapon =>
            FighterStatus.OfWeapon(call.Masters, Armoury.ForBattle(weapon)).Text("drop_bonus_code") is var code
            && call.Masters.Find("drop_bonus_masters", code) is { } bonus
            && call.IsOpen(bonus)
        );

    /// <summary>How many more each find of an item brings: one for everybody and everything that promises it.</summary>
    public int More(string itemCode) =>
        Advantages
            .Where(row => row.Text("sp_attack_item") == itemCode)
            .Count(row =>
                row.Text("sp_attack_from") is var code
                && (units.Exists(unit => unit.UnitCode == code) || weapons.Exists(weapon => weapon.WeaponCode == code))
            );

    /// <summary>Whether one of the fighters has an advantage in that quest: over somebody who waits there, or with something that is found there.</summary>
    public bool HaveFighterFor(Row quest)
    {
        var enemies = EventGuests
            .WithOwn(call, quest)
            .SelectMany(group => call.Masters.Find("enemy_group_masters", group)?.Texts("enemy_unit_codes") ?? [])
            .ToHashSet();
        var finds = quest
            .Parts("drop_item_masters")
            .Where(static drop => (DropKind)drop.Number("drop_type") != DropKind.WithFighter)
            .Concat(EventGuests.Finds(call, quest))
            .Select(static drop => drop.Text("item_code"))
            .ToHashSet();
        return Advantages.Any(row =>
            units.Exists(unit => unit.UnitCode == row.Text("sp_attack_from"))
            && (enemies.Contains(row.Text("sp_attack_enemy")) || finds.Contains(row.Text("sp_attack_item")))
        );
    }

    private IEnumerable<Row> Advantages => call.Masters.All("sp_attack_masters").Where(call.IsOpen);
}
