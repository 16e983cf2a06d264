/*
 * Sets the frame and delivers the picture for a weapon's special effect, for an owned weapon or
 * for its master row. Both ways end in Show, which starts loading the effect's picture, or in
 * ShowNone, which hands over a ready one. The caller gets the load to dispose of, or null when
 * there is nothing to load.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>Which picture and which frame tell the special effect of a weapon.</summary>
public static class PassivePictures
{
    /// <summary>The first special effect of an owned weapon.</summary>
    public static IDisposable? SetPassiveIcon(this WeaponVO weapon, Image frame, Action<Picture> callback)
    {
        // Slots without an effect are passed over and the lowest position wins: with slot 1 empty
        // and 2 and 3 filled, slot 2 is shown. If none is filled, first is null.
        var first = weapon
            .weapon_passive_abilities.Where(slot => !string.IsNullOrEmpty(slot.passive_ability_code))
            .MinBy(slot => slot.position);
        if (first?.currentPassiveAbilityMasterVO is { } ability)
            return Show(ability, first.rarity, frame, callback);
        // No effect is found on the weapon, so its master's first slot decides between the random
        // picture and the unset one.
        bool isDrawn = weapon.master is { } master && FirstSlot(master) is { pre_assignment: true };
        ShowNone(frame, callback, isDrawn);
        return null;
    }

    /// <summary>What a weapon that is still to be had will bring.</summary>
    public static IDisposable? SetPassiveIcon(this WeaponMasterVO weapon, Image frame, Action<Picture> callback)
    {
        var slot = FirstSlot(weapon);
        // Only a single possible effect can be foretold. With two or more, or none, the pattern
        // fails and the random picture is shown instead.
        if (
            slot is { pre_assignment: true, GetPassiveGachaMasterVOs: [var only] }
            && PassiveAbilityMasterVO.Find(only.passive_ability_code) is { } ability
        )
            return Show(ability, only.rarity, frame, callback);
        ShowNone(frame, callback, slot is { pre_assignment: true });
        return null;
    }

    public static IDisposable? SetPassiveEffectIcon(this PassiveAbilityMasterVO ability, Action<Picture> callback) =>
        SceneLoader.Instance.LoadAssetBundleAsync(ability.GetIconPath, callback);

    /// <summary>
    /// Null both for a weapon without slot codes and for a code that no slot row bears.
    /// </summary>
    private static WeaponPassiveSlotMasterVO? FirstSlot(WeaponMasterVO weapon) =>
        weapon.weapon_passive_slot_codes is [var first, ..]
            ? MasterVO.Instance.weapon_passive_slot_masters.Find(slot => slot.code == first)
            : null;

    private static IDisposable? Show(PassiveAbilityMasterVO ability, int rarity, Image frame, Action<Picture> callback)
    {
        // The rarity is the index into the frames, so there must be a frame for each rarity that
        // occurs; ShowNone uses index 0.
        frame.Picture = App.uiAssets.passiveRarityFrame[rarity];
        return ability.SetPassiveEffectIcon(callback);
    }

    private static void ShowNone(Image frame, Action<Picture> callback, bool isDrawn)
    {
        var assets = App.uiAssets;
        frame.Picture = assets.passiveRarityFrame[0];
        // Called before the method returns, so the caller's picture is already set when it
        // receives null.
        callback(isDrawn ? assets.randamPassiveIcon : assets.nonSetPassiveIcon);
    }
}
