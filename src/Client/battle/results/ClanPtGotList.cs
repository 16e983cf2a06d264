using Orvane.Core;
using Orvane.VO;

namespace Scenes.Clan;

/// <summary>The missions that a battle has completed. They slide in one after the other, and the list follows the newest.</summary>
public sealed class ClanPtGotList : Component
{
    /// <summary>What a row does.</summary>
    public enum STATE
    {
        /// <summary>It stands in its place.</summary>
        NONE = 0,

        /// <summary>It waits out of sight.</summary>
        STANDBY = 1,

        /// <summary>It comes.</summary>
        GO = 2,
    }

    /// <summary>All rows have come, and the last one has had the time for it.</summary>
    public bool AnimationCompleted => currentIndex > listNum - 1;

    /// <summary>Whoever clicks on from the window before hasn't seen a row yet.</summary>
    public bool IsSeen => Stage.Clock.Real >= seenFrom;

    /// <param name="onCloseCallback">Leads on to the sum.</param>
    public void Iniailize(List<ClanAchievement> achievements, Action onCloseCallback)
    {
        this.onCloseCallback = onCloseCallback;
        (isSkip, currentIndex, listNum, seenFrom) = (false, 0, achievements.Count + 1, double.PositiveInfinity);
        SetPaddingTop(achievements.Count);
        foreach (var (place, achievement) in achievements.Index())
        {
            var row = _clanPtGotListItem.Node.Copy(_clanPtGotListItem.Node.Parent);
            row.Active = true;
            row.Get<ClanPtGotListItem>()!.UpdateContent(achievement, () => CheckState(place));
        }
    }

    /// <summary>Goes on where it was when something else was shown meanwhile.</summary>
    public void PlayMove() => StartRoutine(Move());

    /// <summary>Whoever has seen enough goes on at once.</summary>
    public void OnClickFrontModal()
    {
        if (!IsSeen)
            return;
        isSkip = true;
        onCloseCallback();
    }

    /// <param name="place">From 0.</param>
    public STATE CheckState(int place) =>
        isSkip ? STATE.NONE
        : SceneLoader.Instance.httpConnectionModalIsActive || place >= currentIndex ? STATE.STANDBY
        : STATE.GO;

    private const float stepSeconds = 0.15f;

    /// <summary>Hidden; each mission gets a copy.</summary>
    [Bound]
    private ClanPtGotListItem _clanPtGotListItem = null!;

    private Action onCloseCallback = null!;
    private bool isSkip;

    /// <summary>How many rows may come.</summary>
    private int currentIndex;

    private int listNum;

    /// <summary>The real time from which a click can mean the rows; none before the first has come.</summary>
    private double seenFrom;

    private ScrollView View => Get<ScrollView>()!;

    private float RowHeight => _clanPtGotListItem.Node.Height + Rows.Spacing;

    private Column Rows => _clanPtGotListItem.Node.Parent!.Get<Column>()!;

    private IEnumerator<Wait> Move()
    {
        while (!AnimationCompleted)
        {
            // Under the veil nobody would see it.
            yield return Wait.Until(static () => !SceneLoader.Instance.httpConnectionModalIsActive);
            yield return Wait.Seconds(stepSeconds);
            if (currentIndex++ == 0)
                seenFrom = Stage.Pointer.SeenFrom;
            Follow();
        }
    }

    /// <summary>Brings the newest row into view.</summary>
    private void Follow()
    {
        float hidden = View.Content.Height - View.Node.Height;
        if (hidden > 0)
            View.NormalizedPosition = new(0, 1 - Math.Clamp((currentIndex * RowHeight - View.Node.Height) / hidden, 0, 1));
    }

    /// <summary>A few missions stand in the middle of the page, which is kept free for them from the start.</summary>
    private void SetPaddingTop(int missions)
    {
        float free = View.Node.Height - missions * RowHeight + Rows.Spacing;
        Rows.Padding = Rows.Padding with { Z = Math.Max(Rows.Padding.Z, free / 2) };
    }
}
