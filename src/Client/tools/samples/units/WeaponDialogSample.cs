/*
 * Opens the weapon dialog for a fighter and fills the player's store so that there is something to
 * choose from. "fighter" presses the switch button; the other states move to the enhancement side,
 * where "bench" stops and the last two go one page further.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;
using Scenes.Unit.List.MaterialWeapon;

namespace Orvane.Tools;

/// <summary>A weapon is chosen for a fighter; then the same one lies on the bench.</summary>
public sealed class WeaponDialogSample : ISample
{
    public IReadOnlyList<string> States => ["fighter", "bench", "materials", "effects"];

    public void Show(Stage stage)
    {
        var player = SampleGame.LogIn();
        var weapon = player.weapons.Find(static weapon => weapon.weapon_code == "code_weapon_3311_01")!;
        // Every third weapon is another copy of the chosen one: i = 0, 3, 6 and 9 give four
        // copies, the other eight are of a second kind. The ids run from 5000 to 5011, so each is
        // distinct among the twelve.
        for (int i = 0; i < 12; i++)
            player.weapons.Add(
                new WeaponVO
                {
                    id = 5000 + i,
                    player_id = player.id,
                    weapon_code = i % 3 == 0 ? weapon.weapon_code : "code_weapon_9001_01",
                    level = 1,
                }
            );
        dialog = Dialogs.New<WeaponDialog>();
        dialog.Initialize(UnitVO.FindByCode("code_unit_3311_01")!, weapon, 1, null);
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "fighter")
        {
            Press("SwitchButtonGO");
            return;
        }
        dialog.Node.Find("EnhancementToggle")!.Get<Toggle>()!.IsOn = true;
        if (state == "materials")
        {
            Press("ToProduceButton");
            var materials = dialog.Node.GetBelow<MaterialWeaponListGroup>()!;
            // The four are copied into an array first, so a click that changes the list can't
            // disturb the loop.
            foreach (var weapon in materials.SortedWeaponList().Take(4).ToArray())
                materials.OnClickWeaponListItem(weapon);
        }
        else if (state == "effects")
        {
            Press("ToPassiveChangeButton");
        }
    }

    private WeaponDialog dialog = null!;

    /// <summary>
    /// Presses by node name, on the dialog that Show has opened; a wrong name fails with a null
    /// reference.
    /// </summary>
    private void Press(string name) => dialog.Node.Find(name)!.Get<Button>()!.Press();
}
