/*
 * Shows one message whose button and backdrop do the same: OnClick hands the stored action to
 * Answer, which runs it and closes, but only while the dialog is fully opened.
 */
namespace Orvane.SceneController;

/// <summary>Tells what is still missing.</summary>
public class CheckRequiredDialog : DialogBase
{
    public static CheckRequiredDialog Build(string mainText, Action? onClick = null)
    {
        var dialog = Dialogs.New<CheckRequiredDialog>();
        dialog.Initialize(mainText, onClick);
        return dialog;
    }

    public void Initialize(string mainText, Action? onClick)
    {
        this.onClick = onClick;
        _mainTextObj.Text = mainText;
        // Measures the label, so the text has to be set first.
        MakeRoom(_window, _mainTextObj);
    }

    public override Action onClickModal => OnClick;

    public void OnClick() => Answer(onClick);

    [Bound]
    private Node _window = null!;

    [Bound]
    protected Label _mainTextObj = null!;

    private Action? onClick;
}
