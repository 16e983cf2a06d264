/*
 * Plays the greetings of home through two rounds of the event calendar on a server whose clock the
 * test moves. Each pass of the loop waits for a date, begins at the title and taps away what shows
 * until home calls the errand that was set on it. PassBy gets the first chance at what is on the
 * screen, and GoOnWithWar handles what it leaves. What they return is collected, so that the test
 * can tell how the player came to his alliance.
 */
using System.Numerics;
using Client.Tests.ways;
using Engine;
using LocalServer;
using Orvane.Core;
using Orvane.SceneController;
using Rules.Formulas;
using Scenes.Clan;
using Scenes.Home;
using Scenes.Home.ClanAchievement;

namespace Client.Tests.home;

/// <summary>What home greets with is up to the calendar of events.</summary>
public class HomeCalendarTests() : WayTest(ReadyPlayer.Advanced)
{
    /// <summary>Two rounds of the calendar: in the first war he chooses his alliance, in the second a card decides.</summary>
    [Fact]
    [Trait("Seconds", "60")]
    public void Whenever_something_opens_or_closes_home_tells_of_it_and_lets_the_player_do_what_he_has_come_for()
    {
        var joined = new List<string>();
        var end = Server.World.Now.AddDays(2 * RelativeTime.RoundDays);
        // The next date is worked out after the pass, from the server's time at that moment, so
        // time spent playing is counted in.
        for (var day = Server.World.Now; day < end; day = NextChange())
        {
            WaitFor(day);
            BeginAtTitle();
            bool hasArrived = false;
            bool isFree = false;
            string alliance = "";
            var seen = new List<string>();
            PlayUntil(
                () =>
                {
                    // Home is looked for while still hidden and caught once, so that the errand is
                    // in place, and the alliance noted, before the greetings can change it.
                    if (!hasArrived && Stage.Root.GetBelow<HomeManager>(hiddenToo: true) is var home && home != null)
                    {
                        hasArrived = true;
                        home.Errand = () => isFree = true;
                        alliance = App.core.playerVO.clan_code;
                    }
                    return isFree;
                },
                $"what he has come for on {day:M/d}",
                meanwhile: () => seen.Add(PassBy() ?? GoOnWithWar())
            );
            // A different alliance from the one he arrived with means that he joined on this
            // visit. The missions must then have shown too.
            if (App.core.playerVO.clan_code != alliance)
            {
                joined.Add(seen.Find(static what => what is "card" or "choice") ?? "");
                Assert.Contains("missions", seen);
            }
            StartAgain();
        }
        // One entry for each joining, in order: two rounds give two.
        Assert.Equal(["choice", "card"], joined);
    }

    /// <summary>An hour after the next event or time of the war begins or ends.</summary>
    private DateTime NextChange() =>
        Server
            .World.Masters.All("event_masters")
            .Concat(Server.World.Masters.All("clan_battle_masters"))
            .SelectMany(static row => moments.Select(row.Time))
            .Where(time => time > Server.World.Now)
            .Min()!
            .Value.AddHours(1);

    /// <summary>
    /// The columns NextChange reads from events and wars. A missing time fails the comparison with
    /// the present and drops out.
    /// </summary>
    private static readonly string[] moments = ["beginning_at", "end_at", "close_at", "select_end_at"];

    /// <summary>
    /// Does one step per call and names it if the test cares; the order of the checks decides what
    /// is tapped when several things show.
    /// </summary>
    private string GoOnWithWar()
    {
        if (Stage.Root.GetBelow<ClanAchievementScreen>() != null)
        {
            Stage.PressBack();
            return "missions";
        }
        if (IsShown("YesButton"))
            Tap("YesButton");
        else if (IsShown("FrontModalGO"))
            Tap(Vector2.Zero);
        else if (Stage.Root.GetBelow<ClanRandomSelectCard>() is var card && card != null)
        {
            // The card is dragged to its place, as a tap is not what joins him here.
            Drag(card.Node.StagePosition, Find("Place").StagePosition);
            return "card";
        }
        else if (IsShown("DecideButton"))
        {
            Tap("DecideButton");
            return "choice";
        }
        else if (DialogManager.isOpenAnyDialog)
            DialogManager.TapBeside();
        return "";
    }
}
