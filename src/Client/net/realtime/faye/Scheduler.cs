using Orvane.Core;

namespace Faye;

/// <summary>How long a message waits for its reply, and when it is given up. The dispatcher gives up none.</summary>
/// <param name="interval">Seconds before it is sent again.</param>
/// <param name="timeout">Seconds that a reply may take.</param>
/// <param name="deadline">Afterwards it goes out no more.</param>
/// <param name="attempts">How often it may go out; −1 for as often as it has to.</param>
internal sealed class Scheduler(double interval, double timeout, DateTimeOffset? deadline = null, int attempts = -1)
{
    public double Interval => interval;

    public double Timeout => timeout;

    public bool IsDeliverable => (attempts == -1 || localAttempts < attempts) && (deadline is null || App.Clock.GetUtcNow() <= deadline);

    /// <summary>Counts an attempt.</summary>
    public void Send() => localAttempts++;

    // What becomes of an attempt changes nothing for the next one.

    public void Succeed() { }

    public void Fail() { }

    public void Abort() { }

    private int localAttempts;
}
