/*
 * Opens the menu of short ways, set up before DialogManager gets it; the code is ignored.
 */
using Orvane.Core;

namespace Orvane.SceneController;

public sealed class MenuWay() : Way(Place.Menu)
{
    public override void Enter(string code)
    {
        var dialog = Dialogs.New<ShortcutDialog>();
        dialog.Initialize();
        DialogManager.Open(dialog);
    }
}
