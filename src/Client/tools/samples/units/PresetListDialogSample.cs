/*
 * Opens the list of party presets with three entries, then with none. The entries are put into the
 * shared PartyPreset instance, so no login is needed, but the list has to be set before each Open.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>Parties that this device keeps: three, of which one has no name; at first none.</summary>
public sealed class PresetListDialogSample : ISample
{
    public IReadOnlyList<string> States => ["empty"];

    public void Show(Stage stage)
    {
        PartyPreset.Instance.preset_list =
        [
            new() { preset_name = "火曜のレイド" },
            new() { preset_name = "" },
            new() { preset_name = "闘技場・守りかた" },
        ];
        Open();
    }

    public void Enter(Stage stage, string state)
    {
        // The dialog is built anew for the empty list rather than refreshed.
        DialogManager.Close();
        PartyPreset.Instance.preset_list = [];
        Open();
    }

    private static void Open()
    {
        var dialog = PresetListDialog.Build();
        dialog.Initialize(static _ => { }, [], null);
        DialogManager.Open(dialog);
    }
}
