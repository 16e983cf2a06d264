/*
 * Opens the blacksmith's dialog for a logged-in player and walks through it by pressing its own
 * buttons. "materials" leaves for the produce page; both sale states share the steps of switching
 * to selling and choosing automatically.
 */
using Scenes.Home.BlackSmith;

namespace Orvane.Tools;

/// <summary>All of the player's weapons, and what can be done with them.</summary>
public sealed class BlackSmithDialogSample : ISample
{
    public IReadOnlyList<string> States => ["materials", "sale", "sale_confirmed"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        BlackSmithDialog.Show();
    }

    public void Enter(Stage stage, string state)
    {
        var dialog = stage.Root.GetBelow<BlackSmithDialog>()!.Node;
        if (state == "materials")
        {
            dialog.Find("ToProduceButton")!.Get<Button>()!.Press();
            return;
        }
        dialog.Find("SellingToggle")!.Get<Toggle>()!.IsOn = true;
        dialog.Find("SellInfo")!.Find("AutoSelectButton")!.Get<Button>()!.Press();
        // The choice above comes first, so that SellButton is pressed with weapons already
        // selected.
        if (state == "sale_confirmed")
            dialog.Find("SellButton")!.Get<Button>()!.Press();
    }
}
