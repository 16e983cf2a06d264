using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit.Enhancement;
using Scenes.World;
using static Orvane.SceneController.UnitSceneController;

namespace Scenes.Unit;

/// <summary>Tells where something can be had that a fighter needs, and leads there. After the battle the player is back with that fighter.</summary>
internal static class MaterialSearch
{
    /// <param name="page">Where he comes back to.</param>
    /// <param name="onSpeedTicket">It was had without a battle.</param>
    public static void Open(ItemMasterVO item, int needed, UnitVO unit, POWER_UP_MEMU page, Action onSpeedTicket)
    {
        var dialog = Dialogs.New<MaterialInfoDialog>();
        dialog.Initialize(item, needed, quest => OpenQuest(quest, () =>
            {
                dialog.Refresh();
                onSpeedTicket();
            }));
        App.core.returnUnitCodeFromBattle = unit.unit_code;
        (App.core.isFromLevelUp, App.core.isFromEnhance) = (page == POWER_UP_MEMU.LEVEL_UP, page == POWER_UP_MEMU.ENHANCEMENT);
        DialogManager.Open(dialog);
    }

    private static void OpenQuest(string code, Action onSpeedTicket)
    {
        var files = Stage.Current.Root.GetBelow<QuestInfoScreenContainer>(hiddenToo: true);
        // The fighters' room has been left while the list was open.
        if (files != null)
            files.OpenFromDialog(code, onSpeedTicket);
    }
}
