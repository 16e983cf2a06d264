namespace Orvane.Util;

// Calls for later. They belong to no screen: whoever closes disposes the handle first.
public static partial class Utils
{
    public static IDisposable DelayCall(float sec, Action callback, bool ignoreTimeScale = false) =>
        Stage.Current.Timers.Delay(sec, callback, ignoreTimeScale);

    public static IDisposable DelayFrameCall(int frame, Action callback) => Stage.Current.Timers.AfterFrames(frame, callback);

    public static IDisposable NextFrameCall(Action callback) => Stage.Current.Timers.NextFrame(callback);

    /// <summary>Switches a button off for some seconds. Without the call that is returned it stays off.</summary>
    public static IDisposable PeriodButtonDisable(float sec, Button button)
    {
        button.Interactable = false;
        return DelayCall(sec, () => SwitchOn(button), ignoreTimeScale: true);
    }

    public static GameTimer OneShotTimer(float seconds, Action callback) => new(seconds, callback, periodic: false);

    public static GameTimer PeriodicTimer(float seconds, Action callback) => new(seconds, callback, periodic: true);

    private static void SwitchOn(Button button)
    {
        if (button != null)
            button.Interactable = true;
    }
}
