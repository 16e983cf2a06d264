using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Raid;

/// <summary>Asks for the phrase of a room.</summary>
public sealed class InputSecretWordDialog : DialogBase
{
    /// <param name="decided">Gets a phrase that can be one, and closes the dialog when it has found the room.</param>
    /// <param name="isMakeRoom">It is for a room of the player's own.</param>
    public void Initialize(Action<string> decided, bool isMakeRoom)
    {
        this.decided = decided;
        _titleText.Text = isMakeRoom ? "合言葉設定" : "合言葉入力";
        _word.Text = isMakeRoom ? SecretRoomKey.Instance.secretKey ?? "" : "";
    }

    public void OnClickDecideButton()
    {
        if (mode == Mode.Opened && PassPhrase.Fits(_word.Text))
            decided?.Invoke(_word.Text);
    }

    public void OnClickCancel() => Close();

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private TextField _word = null!;

    private Action<string>? decided;
}
