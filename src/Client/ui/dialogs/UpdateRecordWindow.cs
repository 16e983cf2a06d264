namespace Orvane.SceneController;

/// <summary>A new best time beside the old one. Nothing opens it; players see 新記録！ on the result itself.</summary>
public sealed class UpdateRecordWindow : DialogBase
{
    /// <param name="callback">Runs once, when the window is closed.</param>
    public void Initialize(string newRecordTimeText, string oldRecordTimeText, Action? callback)
    {
        _newRecordTimeText.Text = newRecordTimeText;
        _oldRecordTimeText.Text = oldRecordTimeText;
        this.callback = callback;
    }

    public override Action onClickModal => OnClickCloseButton;

    public void OnClickCloseButton() => Answer(callback);

    [Bound]
    private Label _newRecordTimeText = null!;

    [Bound]
    private Label _oldRecordTimeText = null!;

    private Action? callback;
}
