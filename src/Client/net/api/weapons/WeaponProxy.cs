/*
 * Equips, takes off, forges and sells weapons and buys room for them, applying each change locally
 * once the server has replied. The handlers first change the weapons, then call RefreshStatus for
 * fighters whose equipment is affected, and run the callback last. A unit_id and position of 0
 * mark a weapon that nobody carries. Forging and selling also call Forget, so that no set refers
 * to a weapon that was used up or sold.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The player's weapons. Whoever gains or loses one gets his values worked out anew.</summary>
public sealed partial class WeaponProxy : BaseProxy
{
    /// <param name="oldWeaponVO">What he had in that place.</param>
    public void Equip(WeaponVO newWeaponVO, WeaponVO? oldWeaponVO, UnitVO unitVO, int position, Action callback) =>
        loader.PostJSON($"/api/weapons/{newWeaponVO.id}/equip.json", Place(unitVO, position), reply =>
        {
            App.proxy.achievementProxy.UpdateAchievement(reply);
            // Collected before any unit_id changes, because the former bearers can be found only
            // through the old values. Entries are null where there was no bearer.
            UnitVO?[] changed =
            [
                UnitVO.FindBy(newWeaponVO.unit_id),
                oldWeaponVO is null ? null : UnitVO.FindBy(oldWeaponVO.unit_id),
                unitVO,
            ];
            // Comes before the new place is written, so if both arguments are the same weapon it
            // ends up equipped and not freed.
            if (oldWeaponVO is not null)
                oldWeaponVO.unit_id = oldWeaponVO.position = 0;
            (newWeaponVO.unit_id, newWeaponVO.position) = (unitVO.id, position);
            // OfType drops the nulls, and Distinct keeps a fighter who appears twice, as when a
            // weapon only changes its position, from being refreshed twice.
            foreach (var unit in changed.OfType<UnitVO>().Distinct())
                App.core.RefreshStatus(unit);
            callback();
        });

    /// <summary>
    /// unitVO should be the one who carries the weapon, as only his values are worked out again.
    /// </summary>
    public void UnEquip(WeaponVO weaponVO, UnitVO unitVO, int position, Action callback) =>
        loader.PostJSON($"/api/weapons/{weaponVO.id}/unequip.json", Place(unitVO, position), _ =>
        {
            weaponVO.unit_id = weaponVO.position = 0;
            App.core.RefreshStatus(unitVO);
            callback();
        });

    /// <summary>Forges weapons into another.</summary>
    /// <param name="callback">Gets what it has become.</param>
    public void Compose(WeaponVO weaponVO, List<WeaponVO> materialWeaponVOs, Action<WeaponVO> callback) =>
        loader.PostJSON(
            $"/api/weapons/{weaponVO.id}/compose.json",
            new JObject { ["weapon_ids"] = new JArray(materialWeaponVOs.Select(static weapon => weapon.id)) },
            reply =>
            {
                App.proxy.achievementProxy.UpdateAchievement(reply);
                var forged = Decode<WeaponVO>(Required(reply, "weapon"));
                // The forged weapon arrives as a new object, so the old one leaves the list along
                // with the materials before it is added. A reference to weaponVO kept elsewhere no
                // longer points into the list; callers go on with the object given to the
                // callback.
                Weapons.RemoveAll(weapon => weapon == weaponVO || materialWeaponVOs.Contains(weapon));
                // Only the materials are struck from the sets; entries with the id of weaponVO
                // stay.
                Forget([.. materialWeaponVOs.Select(static weapon => weapon.id)]);
                Weapons.Add(forged);
                if (UnitVO.FindBy(forged.unit_id) is { } bearer)
                    App.core.RefreshStatus(bearer);
                callback(forged);
            }
        );

    /// <summary>Buys room for more.</summary>
    public void Expand(Action callback) => loader.PostJSON("/api/weapons/expand.json", callback: _ =>
        {
            var rules = App.core.gameInfoVO;
            // Both the added room and the price come from the local game rules, not from the
            // reply.
            App.core.playerVO.max_weapon_count += rules.weapon_count_to_be_expanded;
            App.core.playerVO.power -= rules.point_to_expand_weapon_count;
            callback();
        });

    public void SellWeapons(List<int> target_weapon_ids, Action callback, AppLoader.ErrorCallback? errorCallBack = null) =>
        loader.PostJSON(
            "/api/weapons/sell.json",
            new JObject { ["ids"] = new JArray(target_weapon_ids) },
            _ =>
            {
                // Gathered before the removal because the bearers and prices are needed
                // afterwards. Ids are matched against owned weapons, so for 4, 4 and an unknown 9
                // only weapon 4 is counted, and once.
                var sold = Weapons.FindAll(weapon => target_weapon_ids.Contains(weapon.id));
                Weapons.RemoveAll(sold.Contains);
                Forget(target_weapon_ids);
                // The sold weapons still hold their unit_id, which shows whose values must be
                // worked out without them.
                foreach (var unit in App.core.unitVOs)
                    if (sold.Exists(weapon => weapon.unit_id == unit.id))
                        App.core.RefreshStatus(unit);
                // Pays the sum in one go: weapons with a selling_item_num of 3 and 5 bring 8. Each
                // sold weapon needs its master here.
                App.proxy.inventoryProxy.AddItemVO(coin, sold.Sum(static weapon => weapon.master!.selling_item_num));
                callback();
            },
            errorCallBack
        );

    /// <summary>They are gone. A weapon may stand in the set of somebody who does not carry it now.</summary>
    internal static void Forget(List<int> weaponIds)
    {
        foreach (var unit in App.core.unitVOs)
            unit.weapon_presets.RemoveAll(preset => weaponIds.Contains(preset.weapon_id));
    }

    /// <summary>In which the market pays.</summary>
    private static readonly string coin = $"{ItemMasterVO.COIN_KIND_CODE_HEAD}{(int)ItemMasterVO.COIN_KIND.BAZAAR:0000}";

    private static List<WeaponVO> Weapons => App.core.playerVO.weapons;

    private static JObject Place(UnitVO unit, int position) => new() { ["position"] = position, ["unit_id"] = unit.id };
}
