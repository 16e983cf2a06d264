using Orvane.UI;
using Orvane.VO;

namespace Scenes.Garden.TrainingCamp;

/// <summary>How long a party is still away, and then that it is back.</summary>
public sealed class TrainingCampCountdownTimer : Component
{
    /// <param name="onUpdateAction">Gets what is left, each second.</param>
    public void Initialize(DateTime endTime, Action? onCompleteCallback = null, Action<TimeSpan>? onUpdateAction = null) =>
        _countdown.Run(endTime < DateTime.MaxValue ? endTime + moment : endTime, left => Tell(left, onUpdateAction), onCompleteCallback);

    public void StopCountdownTimer() => _countdown.Stop();

    /// <summary>At the very end it still says that nothing is left; then they are back.</summary>
    private static readonly TimeSpan moment = TimeSpan.FromTicks(1);

    [Bound]
    private Countdown _countdown = null!;

    private static string Tell(TimeSpan left, Action<TimeSpan>? onUpdate)
    {
        onUpdate?.Invoke(left);
        return left > TimeSpan.Zero ? Countdown.Clock(left) : TrainingCampMasterVO.COMPLETE_TEXT;
    }
}
