using Orvane.SceneController;

namespace Scenes.Shared.UnitList;

/// <summary>Asks for a preset's new name.</summary>
public sealed class PresetNameChangeDialog : DialogBase
{
    public void Initialize(Action<string> callback, string startname)
    {
        this.callback = callback;
        _name.Text = startname;
    }

    public void OnClickSubmitButton()
    {
        if (mode != Mode.Opened)
            return;
        // Blanks alone would be no name, and the preset's questions would begin with nothing.
        callback?.Invoke(_name.Text.Trim());
        Close();
    }

    public void OnClickCancelButton() => Close();

    [Bound]
    private TextField _name = null!;

    private Action<string>? callback;
}
