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

    /// <param name="onCloseCallback">Leads on to the sum.</param>
    public void Iniailize(List<ClanAchievement> achievements, Action onCloseCallback)
    {
        this.onCloseCallback = onCloseCallback;
        (isSkip, currentIndex, listNum, begunAt) = (false, 0, achievements.Count + 1, double.PositiveInfinity);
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

    /// <summary>Whoever has seen enough goes on at once. Before the first row has come there is nothing to have seen.</summary>
    public void OnClickFrontModal()
    {
        if (Stage.Clock.Real - begunAt < Pointer.DoubleClick)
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

    /// <summary>When the first row came, in real time.</summary>
    private double begunAt;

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
                begunAt = Stage.Clock.Real;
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
