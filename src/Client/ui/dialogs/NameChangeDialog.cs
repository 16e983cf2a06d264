using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Home;

/// <summary>Asks for the player's name. It closes when the server has taken it.</summary>
public sealed class NameChangeDialog : DialogBase
{
    public void Initialize(Action onChange)
    {
        this.onChange = onChange;
        _inputField.Text = App.core.playerVO.name;
    }

    /// <summary>For a player without a name, and for one who chose it and left before he was thanked: he finds it there.</summary>
    public void InitializeAtTutorial(Action onChange)
    {
        Initialize(onChange);
        isFirstName = true;
        _cancelButton.Active = false;
        _submitButton.StagePosition = _submitButton.StagePosition with { X = Node.StagePosition.X };
    }

    /// <summary>A first name has no way round it.</summary>
    public override Action onClickModal => isFirstName ? _inputField.Open : base.onClickModal;

    protected override void OnShown() => StartRoutine(TakeTyping());

    public void OnClickSubmitButton()
    {
        if (mode != Mode.Opened)
            return;
        App.proxy.playerProxy.UpdateName(_inputField.Text, () =>
        {
            Stage.CallEach(onChange);
            Close();
        });
    }

    public void OnClickCancelButton() => Close();

    [Bound]
    private TextField _inputField = null!;

    [Bound]
    private Node _cancelButton = null!;

    [Bound]
    private Node _submitButton = null!;

    private Action? onChange;
    private bool isFirstName;

    private bool IsInFront => Node.Interactive && DialogManager.dialogBaseCollection is [.., var last] && last == this;

    /// <summary>
    /// Whoever sees it can type at once, also after a name that the server did not want: another dialog has told him so. A first name can be typed
    /// wherever he has tapped before.
    /// </summary>
    private IEnumerator<Wait> TakeTyping()
    {
        while (true)
        {
            yield return Wait.Until(() => IsInFront);
            _inputField.Open();
            yield return Wait.Until(() => !IsInFront || (isFirstName && !_inputField.IsOpen));
        }
    }
}
