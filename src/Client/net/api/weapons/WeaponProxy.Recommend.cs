/*
 * Asks the server to distribute weapons among fighters and copies the outcome onto the player's
 * own weapon objects. The reply is applied in a fixed order: weapons are freed if the old ones are
 * not to be kept, the new places are written, the values of the fighters concerned are worked out
 * again, and the callback runs last.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

public sealed partial class WeaponProxy
{
    /// <summary>Has the server hand out weapons.</summary>
    /// <param name="recommendRequiredWeapon">Those first that are made for their fighter.</param>
    /// <param name="recommendMySetWeapon">Those first that stand in the fighters' sets.</param>
    /// <param name="keepEquiped">Only what is still free is filled.</param>
    /// <param name="containOtherEquiped">Others may lose theirs.</param>
    public void Recommend(
        List<int> unitIds,
        bool recommendRequiredWeapon,
        bool recommendMySetWeapon,
        bool keepEquiped,
        bool containOtherEquiped,
        bool isSpScoreAttack,
        Action? callback
    ) =>
        loader.PostJSON(
            "/api/weapons/recommend.json",
            new JObject
            {
                ["unit_ids"] = new JArray(unitIds),
                ["recommend_required_weapon"] = recommendRequiredWeapon,
                ["keep_equiped"] = keepEquiped,
                ["contain_other_equiped"] = containOtherEquiped,
                ["is_sp_score_attack"] = isSpScoreAttack,
                ["is_prefer_weapon_preset"] = recommendMySetWeapon,
            },
            reply =>
            {
                var handedOut = DecodeAll<WeaponVO>(reply["equipped_weapons"]);
                var weapons = App.core.playerVO.weapons;
                // Starts with all fighters asked for, since one may lose weapons and get none
                // back. Being a set, it has each refreshed once however many weapons move.
                var changed = new HashSet<int>(unitIds);
                // Without this step a weapon that the reply leaves out would stay with its former
                // bearer.
                if (!keepEquiped)
                    foreach (var weapon in weapons.Where(weapon => unitIds.Contains(weapon.unit_id)))
                        weapon.unit_id = weapon.position = 0;
                foreach (var given in handedOut)
                    if (weapons.Find(weapon => weapon.id == given.id) is { } weapon)
                    {
                        // The former bearer has to be noted before the assignment below overwrites
                        // him: when weapon 7 goes from fighter 3 to fighter 5, both need new
                        // values.
                        changed.Add(weapon.unit_id);
                        changed.Add(given.unit_id);
                        (weapon.unit_id, weapon.position) = (given.unit_id, given.position);
                    }
                // Runs after all weapons have moved, so that no values rest on a half-finished
                // distribution.
                foreach (var unit in App.core.unitVOs.Where(unit => changed.Contains(unit.id)))
                    App.core.RefreshStatus(unit);
                callback?.Invoke();
            }
        );
}
