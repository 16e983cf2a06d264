/*
 * Opens the weapon set dialog for the first unit that carries a weapon. The unit needs one because
 * its only preset is made from the id of weaponVOs[0].
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>The set that is kept for a fighter.</summary>
public sealed class WeaponMySetDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var unit = App.core.unitVOs.Find(static unit => unit.weaponVOs.Count > 0)!;
        unit.max_weapon_count = 3;
        unit.weapon_presets = [new(unit.weaponVOs[0].id, 1)];
        var dialog = Dialogs.New<WeaponMySetDialog>();
        dialog.Initialize(unit);
        DialogManager.Open(dialog);
    }
}
