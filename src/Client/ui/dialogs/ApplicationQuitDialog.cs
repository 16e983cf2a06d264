namespace Orvane.SceneController;

/// <summary>Counts down to the end of the program. The button stops it.</summary>
public sealed class ApplicationQuitDialog : DialogBase
{
    public static ApplicationQuitDialog Build(string text, int seconds, Action onCancel)
    {
        var dialog = Dialogs.New<ApplicationQuitDialog>();
        (dialog.text, dialog.left, dialog.onCancel) = (text, seconds, onCancel);
        dialog.Show();
        return dialog;
    }

    public override Action onClickModal => static () => { };

    public void OnClockCancelButton()
    {
        if (mode != Mode.Opened)
            return;
        Close();
        onCancel();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (mode != Mode.Opened)
            return;
        int before = (int)Math.Ceiling(left);
        left -= Stage.Clock.RealStep;
        if (left <= 0)
            Stage.Leave();
        else if ((int)Math.Ceiling(left) != before)
            Show();
    }

    [Bound]
    private Label _mainText = null!;

    private string text = "";
    private float left;
    private Action onCancel = null!;

    private void Show() => _mainText.Text = $"{text}\n\n{(int)Math.Ceiling(left)}秒後にアプリを終了します。";
}
