using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>Counts down to the end of the program. The button stops it.</summary>
public sealed class ApplicationQuitDialog : DialogBase
{
    public static ApplicationQuitDialog Build(string mainStr, int quitSecond, Action? onCancelClick)
    {
        var dialog = Dialogs.New<ApplicationQuitDialog>();
        dialog.Initialize(mainStr, quitSecond, onCancelClick);
        return dialog;
    }

    /// <summary>The countdown begins at once, and goes on while the dialog is held back for another.</summary>
    public void Initialize(string mainStr, int quitSecond, Action? onCancelClick)
    {
        this.onCancelClick = onCancelClick;
        countdown = App.Instance!.StartRoutine(CountDown(mainStr, quitSecond));
    }

    public override Action onClickModal => static () => { };

    public void OnClockCancelButton()
    {
        if (mode == Mode.Opened)
            DisposeCoroutine();
        Answer(onCancelClick);
    }

    public void DisposeCoroutine() => countdown?.Stop();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        DisposeCoroutine();
    }

    [Bound]
    private Label _mainText = null!;

    private Action? onCancelClick;
    private Routine? countdown;

    private IEnumerator<Wait> CountDown(string text, int seconds)
    {
        do
        {
            _mainText.Text = $"{text}\n\n{seconds}秒後にアプリを終了します。";
            yield return Wait.Seconds(1);
        } while (--seconds > 0);
        Stage.Leave();
    }
}
