/*
 * Opens the detail dialog for a plain item, then for the player's first weapon or for a material.
 * The states close the dialog before them, so one is open at a time.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shop;

namespace Orvane.Tools;

/// <summary>What an item is; a weapon and a material have dialogs of their own.</summary>
public sealed class ItemDetailDialogSample : ISample
{
    public IReadOnlyList<string> States => ["weapon", "soul"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        DialogManager.OpenItemDetailDialog(MasterVO.Instance.item_masters[12].code);
    }

    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseWithoutAnimation();
        if (state == "weapon")
        {
            var weapon = App.core.playerVO.weapons[0];
            DialogManager.OpenItemDetailDialog(weapon.master!.itemMaster!.code, weaponVO: weapon, weaponLv: weapon.level);
            return;
        }
        // Each fighter gets the first enhancement row of his own unit code; First throws if a unit
        // has none.
        foreach (var unit in App.core.unitVOs)
            unit.enhancement_code = App.core.enhancementMasterDic.Values.First(row => row.unit_code == unit.unit_code).code;
        // The material is the first one required by the first row of level 2.
        var needed = App.core.enhancementMasterDic.Values.First(row => row.level == 2).required_item_masters[0].item_code;
        var dialog = Dialogs.New<SoulDetailDialog>();
        dialog.Initialize(needed);
        DialogManager.Open(dialog);
    }
}
