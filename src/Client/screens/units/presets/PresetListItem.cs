using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>One of the parties that this device keeps.</summary>
public sealed class PresetListItem : Component
{
    public void Initialize(PresetListDialog dialog, PartyPreset.PartyData preset)
    {
        (this.dialog, this.preset) = (dialog, preset);
        _name.Text = PresetListDialog.NameOf(preset);
    }

    public void OnClickExecPresetButton() => dialog.Apply(preset);

    public void OnClickRenamePresetButton() => dialog.Rename(preset);

    public void OnClickDeletePresetButton() => dialog.Delete(preset);

    public void OnClickOverWriteButton() => dialog.Overwrite(preset);

    [Bound]
    private Label _name = null!;

    private PresetListDialog dialog = null!;
    private PartyPreset.PartyData preset = null!;
}
