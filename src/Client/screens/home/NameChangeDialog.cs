using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Home;

/// <summary>Where a player writes his name, for the first time or anew.</summary>
public sealed class NameChangeDialog : DialogBase
{
    public const int MAX_LENGTH = 8;

    /// <param name="onChange">Runs when the server has taken the name.</param>
    public void Initialize(Action onChange)
    {
        _inputField.Text = App.core.playerVO.name ?? "";
        _onChange = onChange;
    }

    /// <summary>The first name: there is none to go back to.</summary>
    public void InitializeAtTutorial(Action onChange)
    {
        _cancelButton.Node.Active = false;
        _nonModalCallback = true;
        _onChange = onChange;
    }

    /// <summary>What does not fit into the line is cut off.</summary>
    public void OnEndEdit()
    {
        if (_inputField.Text.Length > MAX_LENGTH)
            _inputField.Text = _inputField.Text[..MAX_LENGTH];
    }

    public void OnClickSubmitButton()
    {
        if (string.IsNullOrWhiteSpace(_inputField.Text))
        {
            ShortMessage.Show("お名前を入力してください");
            return;
        }
        App.proxy.playerProxy.UpdateName(_inputField.Text, () =>
        {
            _onChange?.Invoke();
            Close();
        });
    }

    public void OnClickCancelButton() => Close();

    [Bound]
    private TextField _inputField = null!;

    [Bound]
    private Button _cancelButton = null!;

    private Action? _onChange;
}
