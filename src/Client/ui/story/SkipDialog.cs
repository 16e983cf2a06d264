using Orvane.UI;
using Orvane.Util;

namespace Orvane.SceneController;

/// <summary>Asks whether the rest of the story is to be skipped. It goes by real time, and answers once it is quite open.</summary>
public sealed class SkipDialog : Component
{
    public enum Mode
    {
        None = 0,
        Closed = 1,
        Opening = 2,
        Opened = 3,
        Closing = 4,
    }

    public const string InAnimName = "dialog_in";

    public Mode mode { get; private set; }

    /// <param name="callback">Skips the story.</param>
    public void Initialize(Action? callback) => this.callback = callback;

    public void Open()
    {
        hasOpened = false;
        Node.Active = true;
        Node.Interactive = true;
        currentRoutine?.Stop();
        currentRoutine = StartRoutine(Opening());
    }

    /// <summary>Waits for nothing: the story is gone.</summary>
    public void Hide()
    {
        mode = Mode.Closed;
        Node.Active = false;
    }

    public void Close(Action? callback)
    {
        if (mode == Mode.Closing || !hasOpened)
            return;
        Node.Interactive = false;
        currentRoutine?.Stop();
        currentRoutine = StartRoutine(Closing(callback));
    }

    /// <summary>Wired to the yes button.</summary>
    public void OnClickYes()
    {
        if (mode == Mode.Opened)
            Close(callback);
    }

    /// <summary>Wired to the no button and to what lies round the dialog.</summary>
    public void OnClickNo()
    {
        if (mode == Mode.Opened)
            Close(null);
    }

    [Bound]
    private Animator _animator = null!;

    private Action? callback;
    private Routine? currentRoutine;

    /// <summary>The opening has completely ended.</summary>
    private bool hasOpened;

    private IEnumerator<Wait> Opening()
    {
        mode = Mode.Opening;
        _animator.Speed = 1;
        _animator.Play(InAnimName);
        yield return Wait.RealSeconds(_animator.Length);
        mode = Mode.Opened;
        yield return Wait.Frame;
        hasOpened = true;
    }

    private IEnumerator<Wait> Closing(Action? callback)
    {
        if (mode != Mode.Opened)
        {
            Utils.LogWarning("ダイアログが開き終わる前です");
            yield break;
        }
        mode = Mode.Closing;
        _animator.Speed = -1;
        _animator.Play(InAnimName, normalizedTime: 1);
        yield return Wait.RealSeconds(_animator.Length);
        mode = Mode.Closed;
        yield return Wait.Frame;
        Node.Active = false;
        callback?.Invoke();
    }
}
