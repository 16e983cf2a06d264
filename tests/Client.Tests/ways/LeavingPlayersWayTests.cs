using Orvane.Core.Tutorial;

namespace Client.Tests.Ways;

/// <summary>A new player who does what he is shown, and closes the game in the middle of each thing that he is shown.</summary>
public class LeavingPlayersWayTests : GuidedWayTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_does_what_he_is_shown_reaches_the_end_of_the_first_steps(bool leaves)
    {
        var shown = new List<string>();
        BeginAtTitle();
        for (int frame = 0; !IsCleared(TutorialDatas.SUB_PARTY_OPEN_QUEST_CDOE); frame++)
        {
            if (frame > longestWay)
                Assert.Fail($"He is stuck after: {string.Join(", ", shown)}; {TakePicture()} shows where.");
            GoOn(1.0 / 30);
            if (frame % 10 > 0 || !IsFree)
                continue;
            if (Guidance() is { } step && !shown.Contains(step))
            {
                shown.Add(step);
                if (leaves)
                {
                    StartAgain();
                    // Battles that he leaves cost him all the same: he comes back when he can pay again.
                    Time.Advance(minutesAway * 60);
                    BeginAtTitle();
                    continue;
                }
            }
            Act();
        }
        Assert.InRange(shown.Count, 12, 20);
    }

    private const int longestWay = 90_000;
    private const int minutesAway = 10;
}
