using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>One of the parties that this device keeps.</summary>
public sealed class PresetListItem : Component
{
    /// <param name="number">What it is called while it has no name.</param>
    public void Initialize(PresetListDialog dialog, PartyPreset.PartyData preset, int number)
    {
        (this.dialog, this.preset) = (dialog, preset);
        _name.Text = preset.preset_name.Length > 0 ? preset.preset_name : $"プリセット:{number}";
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
