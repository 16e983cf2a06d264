/*
 * Opens the inventory dialog, filled before it is shown; the code plays no part.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Home;

public sealed class InventoryWay() : Way(Place.Inventory)
{
    public override void Enter(string code)
    {
        var dialog = Dialogs.New<InventoryDialog>();
        dialog.Initialize();
        DialogManager.Open(dialog, createFirstModal: true);
    }
}
