/*
 * Saves the weapon sets of a fighter and marks on the player's weapons whether they stand in a
 * set. Both saving methods go through Save, which has WeaponInfoHash build the message, posts it,
 * and hands the reply to UpdateWeaponInSet before the callback runs.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Sets of weapons that a fighter can take up again.</summary>
public sealed class WeaponMySetProxy : BaseProxy
{
    public void SettingPresets(int unitId, List<WeaponPresetVO> presets, Action callback) =>
        Save("setting_presets", unitId, presets, callback);

    /// <summary>Saves the set and gives it to the fighter.</summary>
    public void SettingAndReflectPresets(int unitId, List<WeaponPresetVO> presets, Action callback) =>
        Save("update_and_reflect_presets", unitId, presets, callback);

    /// <summary>
    /// Sends only the fighter's id, takes nothing from the reply and changes no local weapon.
    /// </summary>
    public void ReflectPresets(int unitId, Action callback) =>
        loader.PostJSON("/api/weapons/reflect_presets.json", new JObject { ["unit_id"] = unitId }, _ => callback());

    /// <summary>The server knows an empty set as an empty text.</summary>
    public JToken WeaponInfoHash(List<WeaponPresetVO> presets) =>
        presets.Count == 0
            ? ""
            : new JArray(presets.Select(static preset => new JObject { ["weapon_id"] = preset.weapon_id, ["position"] = preset.position }));

    /// <summary>Notes which weapons stand in somebody's set.</summary>
    public void UpdateWeaponInSet(JObject json)
    {
        // Keys are weapon ids as text: {"12": true} marks weapon 12. Keys with anything but digits
        // and ids the player does not own are skipped, and weapons that are not named keep their
        // mark.
        foreach (var (key, value) in json)
            if (
                int.TryParse(key, NumberStyles.None, CultureInfo.InvariantCulture, out int id)
                && App.core.playerVO.weapons.Find(weapon => weapon.id == id) is { } weapon
            )
                weapon.is_set_presets = (bool)value!;
    }

    private void Save(string action, int unitId, List<WeaponPresetVO> presets, Action callback) =>
        loader.PostJSON(
            $"/api/weapons/{action}.json",
            new JObject { ["unit_id"] = unitId, ["weapon_infos"] = WeaponInfoHash(presets) },
            reply =>
            {
                // This must be an object keyed by weapon id; an array would fail at the cast,
                // before the callback.
                UpdateWeaponInSet((JObject)Required(reply, "is_set_presets"));
                callback();
            }
        );
}
