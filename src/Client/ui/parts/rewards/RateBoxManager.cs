using System.Net.NetworkInformation;
using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Shared;

/// <summary>Asks the player what he thinks of the game, until he has said it or does not want to be asked again.</summary>
public sealed class RateBoxManager
{
    public static RateBoxManager Instance { get; } = new();

    /// <summary>Where players say it.</summary>
    public string rateUrl => PublisherPages.StorePage;

    /// <summary>Developers who put it off need not wait a day.</summary>
    public void Initialize() => coolDownSeconds = App.IsDevelopmentBuild ? COOL_DOWN_SECONDS_FOR_DEV : COOL_DOWN_SECONDS_FOR_PRODUCTION;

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
        Log.Info($"Asks for a review after {RateStatistics.Instance.customEvents} events");
        var dialog = Dialogs.New<ReviewAlertDialog>();
        dialog.onBeforeClose += continuation;
        dialog.Show(new(() => Browser.Open(rateUrl)));
    }

    public void IncrementCustomCounter(int amount)
    {
        RateStatistics.Instance.customEvents += amount;
        RateStatistics.Instance.Save();
    }

    public void ResetCustomCounter()
    {
        RateStatistics.Instance.customEvents = 0;
        RateStatistics.Instance.Save();
    }

    /// <summary>As if he had never been asked. Nothing opens it.</summary>
    public void ClearStatistics() => RateStatistics.Instance.Reset();

    /// <summary>The player wants to be asked later.</summary>
    public void Postpone()
    {
        RateStatistics.Instance.postponedAt = App.Now;
        ResetCustomCounter();
    }

    private const int MIN_CUSTOM_EVENT_COUNT = 5;
    private const int COOL_DOWN_SECONDS_FOR_PRODUCTION = 93600;
    private const int COOL_DOWN_SECONDS_FOR_DEV = 300;

    private int coolDownSeconds = COOL_DOWN_SECONDS_FOR_PRODUCTION;

    private bool IsTime =>
        RateStatistics.Instance.customEvents >= MIN_CUSTOM_EVENT_COUNT
        && HasWaited(coolDownSeconds)
        && NetworkInterface.GetIsNetworkAvailable();

    /// <summary>A day that still lies ahead is one of a clock that was wrong.</summary>
    private static bool HasWaited(int seconds) => (App.Now - RateStatistics.Instance.postponedAt).Duration().TotalSeconds >= seconds;
}
