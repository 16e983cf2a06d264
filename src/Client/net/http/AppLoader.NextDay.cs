using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Core;

// The game's day begins at a set hour: whoever plays past it logs in again.
public sealed partial class AppLoader
{
    /// <summary>Counts this moment as the last check: a login has just brought everything up to date.</summary>
    public void RestartNextDayCheck() => (prevTime, endedVisit) = (App.Now, null);

    /// <summary>Battles are fought to their end, but what follows belongs to a new day: the next scene tells the player, and leads to the title.</summary>
    public bool HasNextDayBegun => prevTime < Dawn;

    /// <summary>The player has been told so: he is on his way to the title.</summary>
    public bool IsDayOver => endedVisit == visit;

    private static readonly string[] unCheckScenes =
    [
        SceneName.Initialize,
        SceneName.TapStart,
        SceneName.PlayerCreate,
        SceneName.SoloBattle,
        SceneName.RaidBattle,
    ];

    private DateTime prevTime = App.Now;

    /// <summary>The visit whose day is over. Nothing is sent in it any more: one tap may ask for several things, and pay for what was held back.</summary>
    private int? endedVisit;

    /// <summary>Whether a new day has begun since the last check. Then the player is told, and nothing is sent until he has left.</summary>
    private bool IsNextDay()
    {
        if (Dawn is null || IsExempt)
            return false;
        if (IsDayOver)
            return true;
        bool hasBegun = HasNextDayBegun;
        prevTime = App.Now;
        if (!hasBegun)
            return false;
        endedVisit = visit;
        App.Instance!.StartRoutine(TellOfNextDay());
        return true;
    }

    /// <summary>When this day began; null for whoever is not sent back to the title for a new one.</summary>
    private static DateTime? Dawn
    {
        get
        {
            if (MasterAsset.Instance.masterVO?.application_config is not { } settings || App.core.playerVO.isFirst)
                return null;
            var now = App.Now;
            var reset = settings.date_time_string_to_reset_day.ToDateTimeOr(default, unreadable: default);
            var dawn = now.Date + new TimeSpan(reset.Hour, reset.Minute, 0);
            return dawn > now ? dawn.AddDays(-1) : dawn;
        }
    }

    /// <summary>
    /// A scene that was on its way takes the message away when it comes, and may have waited for what was held back. What else was on its way opens over
    /// it: there the player would go on, and nothing that he does would be sent.
    /// </summary>
    private IEnumerator<Wait> TellOfNextDay()
    {
        ConfirmDialog? message = null;
        var loader = SceneLoader.Instance;
        while (IsDayOver)
        {
            if (message == null && !IsExempt)
                message = OnNextDay();
            else if (message != null && DialogManager.instance.GetTopDialog() != message.Node)
                message.Node.Destroy();
            // Whoever asks for something has raised the veil over the message, and no answer lifts it.
            else if (loader.httpConnectionModalIsActive && !loader.IsSwitching)
                loader.HideHTTPConnectionModal();
            yield return Wait.RealSeconds(0.5);
        }
    }

    private static bool IsExempt =>
        unCheckScenes.Contains(SceneLoader.Instance.currentSceneName) || !SceneLoader.Instance.globalMenuGO.Active;
}
