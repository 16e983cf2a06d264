using Orvane.Core;

namespace Orvane.UI;

/// <summary>
/// Counts down to a moment by the server's clock. Hidden it goes on: shown again it tells what is left, and an end that has come meanwhile.
/// </summary>
public sealed class Countdown : Component
{
    /// <param name="end">May have passed already: then it ends in the next frame.</param>
    /// <param name="format">What the label says of the time that is left; zero only at the end.</param>
    /// <param name="ended">Runs once, unless the countdown is gone by then.</param>
    public void Run(DateTime end, Func<TimeSpan, string> format, Action? ended = null)
    {
        (this.end, this.format, this.ended) = (end, format, ended);
        shownSeconds = long.MinValue;
        isCounting = true;
        // Its end comes even while it is hidden.
        if (!ShowLeft())
            Stage.Timers.NextFrame(() =>
            {
                if (this != null)
                    Go();
            });
    }

    public void Stop() => isCounting = false;

    /// <summary>"3日", within the last day "05:59:59", and "-" once it is over.</summary>
    public static string DaysOrClock(TimeSpan left) =>
        left == TimeSpan.Zero ? "-"
        : left.Days > 0 ? $"{left.Days}日"
        : Clock(left);

    /// <summary>"05:59:59"; hours go on above 24.</summary>
    public static string Clock(TimeSpan left) => $"{(int)left.TotalHours:D2}:{left.Minutes:D2}:{left.Seconds:D2}";

    protected override void OnUpdate() => Go();

    [Bound]
    private Label _text = null!;

    /// <summary>In place of the seconds that are left: the last of them has begun before that.</summary>
    private const long over = -1;

    private DateTime end;
    private Func<TimeSpan, string> format = Clock;
    private Action? ended;
    private long shownSeconds;
    private bool isCounting;

    private void Go()
    {
        if (!isCounting || ShowLeft())
            return;
        isCounting = false;
        var then = ended;
        ended = null;
        then?.Invoke();
    }

    /// <returns>Whether any time is left.</returns>
    private bool ShowLeft()
    {
        var left = end - App.Now;
        bool isOver = left <= TimeSpan.Zero;
        long seconds = isOver ? over : (long)left.TotalSeconds;
        // A text for each second, not for each frame.
        if (seconds != shownSeconds)
        {
            shownSeconds = seconds;
            _text.Text = format(isOver ? TimeSpan.Zero : left);
        }
        return !isOver;
    }
}
