using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Core;

// The game's day begins at a set hour: whoever plays past it logs in again.
public sealed partial class AppLoader
{
    /// <summary>Counts this moment as the last check: a login has just brought everything up to date.</summary>
    public void RestartNextDayCheck() => _prevTime = App.Now;

    private static readonly string[] _unCheckScenes =
    [
        SceneName.Initialize,
        SceneName.TapStart,
        SceneName.PlayerCreate,
        SceneName.SoloBattle,
        SceneName.RaidBattle,
    ];

    private DateTime _prevTime = App.Now;

    /// <summary>One tap may ask for several things: what it pays must not go out while the rest is held back.</summary>
    private ConfirmDialog? lastWord;

    /// <summary>Whether a new day has begun since the last check. Then the player is told, and nothing is sent until he has left.</summary>
    private bool IsNextDay()
    {
        if (MasterAsset.Instance.masterVO?.application_config is not { } settings || App.core.playerVO.isFirst || IsExempt)
            return false;
        if (lastWord != null)
            return true;
        var now = App.Now;
        var reset = settings.date_time_string_to_reset_day.ToDateTimeOr(default, unreadable: default);
        var boundary = now.Date + new TimeSpan(reset.Hour, reset.Minute, 0);
        if (boundary > now)
            boundary = boundary.AddDays(-1);
        bool hasBegun = _prevTime < boundary;
        _prevTime = now;
        if (hasBegun)
            lastWord = OnNextDay();
        return hasBegun;
    }

    private static bool IsExempt =>
        _unCheckScenes.Contains(SceneLoader.Instance.currentSceneName) || !SceneLoader.Instance.globalMenuGO.Active;
}
