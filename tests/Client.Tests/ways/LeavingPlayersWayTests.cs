using System.Collections.Concurrent;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;

namespace Client.Tests.ways;

/// <summary>A new player who does what he is shown. He closes the game in the middle of each thing, or the server refuses him.</summary>
public class LeavingPlayersWayTests : GuidedWayTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_does_what_he_is_shown_reaches_the_end_of_the_first_steps(bool leaves)
    {
        var shown = new List<string>();
        DoWhatIsShown(shown, () =>
        {
            if (!MayAct)
                return true;
            if (Guidance() is not { } step || shown.Contains(step))
                return false;
            shown.Add(step);
            if (!leaves)
                return false;
            StartAgain();
            // Battles that he leaves cost him all the same: he comes back when he can pay again.
            Time.Advance(minutesAway * 60);
            BeginAtTitle();
            return true;
        });
        Assert.InRange(shown.Count, 12, 24);
    }

    [Fact]
    public void Who_is_refused_each_kind_of_request_once_reaches_it_too()
    {
        var refused = new ConcurrentDictionary<string, bool>();
        Server.Faults.Whim = path => refused.TryAdd(path, true) ? new PlannedFault(path, Fault.Refuse, Message: "満員です") : null;
        DoWhatIsShown(refused.Select(static request => request.Key), () =>
        {
            // He may read why, even while other taps are held off; but first what lies on top of it.
            var top = DialogManager.isOpenAnyDialog ? DialogManager.instance.GetTopDialog() : null;
            var read = top == null ? null : top.Find("ConfirmButton", hiddenToo: false);
            if (read == null)
                return !MayAct;
            Tap(read.StagePosition);
            return true;
        });
        Assert.InRange(refused.Count, 20, 60);
        Logged.Clear();
    }

    /// <summary>From the title to the end of the first steps.</summary>
    /// <param name="past">What lies behind him, for the report if he is stuck.</param>
    /// <param name="isKeptFromIt">Something else comes first.</param>
    private void DoWhatIsShown(IEnumerable<string> past, Func<bool> isKeptFromIt)
    {
        BeginAtTitle();
        for (int frame = 0; !HasBeenShownAll; frame++)
        {
            if (frame > longestWay)
                FailStuck($"after: {string.Join(", ", past)}");
            GoOn(1.0 / 30);
            if (frame % 10 == 0 && !isKeptFromIt())
                Act();
        }
    }

    /// <summary>The last battle has begun: nothing is shown any more, and whether it is won at once is up to the dice.</summary>
    private static bool HasBeenShownAll =>
        IsCleared(lastLesson)
        || SceneLoader.Instance.currentSceneName == SceneName.SoloBattle && App.core.currentBattleVO?.quest_code == lastLesson;

    private const string lastLesson = "code_quest_main_0101_40";

    private const int longestWay = 200_000;
    private const int minutesAway = 60;
}
