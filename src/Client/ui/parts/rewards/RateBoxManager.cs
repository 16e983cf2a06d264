using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Shared;

/// <summary>Asks the player what he thinks of the game, until he has said it or does not want to be asked again.</summary>
public sealed class RateBoxManager
{
    public static RateBoxManager Instance { get; } = new();

    /// <summary>Asks after some events and some time, or at once when it is forced.</summary>
    /// <param name="force">Ask whatever has happened.</param>
    /// <param name="continuation">Runs when the player has answered, and at once when he need not be asked.</param>
    public void TryShowRateBox(bool force, Action? continuation)
    {
        if (!RateData.Instance.viewRateWindow || !(force || IsTime))
        {
            continuation?.Invoke();
            return;
        }
        var dialog = Dialogs.New<ReviewAlertDialog>();
        dialog.onBeforeClose += continuation;
        DialogManager.Open(dialog, cannotCloseByModal: true);
    }

    public void IncrementCustomCounter(int amount) => events += amount;

    public void ResetCustomCounter() => events = 0;

    /// <summary>As if he had never been asked. Nothing opens it yet.</summary>
    public void ClearStatistics() => (events, postponedAt) = (0, float.NegativeInfinity);

    /// <summary>The player wants to be asked later.</summary>
    public void Postpone()
    {
        ResetCustomCounter();
        postponedAt = App.realtimeSinceStartup;
    }

    private const int minCustomEventCount = 5;
    private const float coolDownSecondsForProduction = 93600;

    private int events;
    private float postponedAt = float.NegativeInfinity;

    private bool IsTime => events >= minCustomEventCount && App.realtimeSinceStartup - postponedAt >= coolDownSecondsForProduction;
}
