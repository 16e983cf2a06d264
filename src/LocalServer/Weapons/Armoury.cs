using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Weapons;

/// <summary>A player's weapons.</summary>
public static class Armoury
{
    /// <summary>Adds as many as there is room for.</summary>
    public static List<Weapon> Add(Call call, string weaponCode, int count)
    {
        var room = call.Player.MaxWeaponCount - call.Records.Of<Weapon>(call.Player.Id).Count;
        return
        [
            .. Enumerable
                .Range(0, Math.Clamp(count, 0, Math.Max(room, 0)))
                .Select(_ => Add(call.Records, call.Masters, call.Player.Id, weaponCode)),
        ];
    }

    public static Weapon Add(Records records, MasterRows masters, int playerId, string weaponCode, int level = 1)
    {
        var row = masters.Get("weapon_masters", weaponCode);
        var weapon = records.Add(
            new Weapon
            {
                PlayerId = playerId,
                WeaponCode = weaponCode,
                Level = level,
            }
        );
        weapon.WeaponPassiveAbilities =
        [
            .. row.Texts("weapon_passive_slot_codes")
                .Select(
                    (code, place) =>
                        new Stamp
                        {
                            // Requests name a stamp by this number alone.
                            Id = weapon.Id * Stamp.MostOnWeapon + place,
                            Position = place + 1,
                            RequireLevel = masters.Get("weapon_passive_slot_masters", code).Number("require_level"),
                        }
                ),
        ];
        return weapon;
    }
}
