using Orvane.SceneController;

namespace Scenes.Unit.WeaponSet;

/// <summary>Leads from all about a fighter to the weapons that are kept for him.</summary>
public sealed class WeaponMySetButton : Component
{
    public void OnClickWeaponMySet()
    {
        var about = Node.GetAbove<UnitInfoDialog>()!;
        var dialog = Dialogs.New<WeaponMySetDialog>();
        dialog.Initialize(about.Shown!, () => about.UpdateUnitInfo(isBeginnerBonus: false));
        DialogManager.Open(dialog);
    }
}
