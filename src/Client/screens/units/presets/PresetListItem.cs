namespace Orvane.SceneController;

/// <summary>One of the parties that this device keeps.</summary>
public sealed class PresetListItem : Component
{
    /// <summary>Its place in the list.</summary>
    public int targetNum;

    public string SetPresetName
    {
        set => _presetName.Text = NameOf(value, targetNum);
    }

    [Bound]
    public Button GetExecButton { get; private set; } = null!;

    [Bound]
    public Button GetRenameButton { get; private set; } = null!;

    [Bound]
    public Button GetDeleteButton { get; private set; } = null!;

    [Bound]
    public Button GetOverwriteButton { get; private set; } = null!;

    /// <summary>Without a name it is called by its place.</summary>
    internal static string NameOf(string name, int place) => name.Length > 0 ? name : $"プリセット:{place}";

    [Bound]
    private Label _presetName = null!;
}
