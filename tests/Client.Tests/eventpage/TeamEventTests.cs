/*
 * Plays a player's first visit to a team event from login to the open page. The clock is moved on
 * before the login, so that the event is running when the page is loaded. From there TapUntil
 * carries the visit: each call names the button to press and the thing whose appearance ends that
 * stretch, so the calls have to follow the page's own order.
 */
using Client.Tests.net;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.EventPage;

namespace Client.Tests.eventpage;

public class TeamEventTests : OnlineTest
{
    private const string teams = "code_event_0003";

    /// <summary>As the calendar has it in the round of the first day.</summary>
    private const int daysToTeams = 12;

    [Fact]
    public void Who_comes_for_the_first_time_hears_the_story_sees_his_team_s_film_and_reads_the_help()
    {
        // The clock has to move first, since login and page both come after it.
        Time.Advance(TimeSpan.FromDays(daysToTeams).TotalSeconds);
        bool isIn = false;
        LogIn(() => isIn = true);
        PlayUntil(() => isIn && IsFree);

        EventViewDialog.EventPageSceneLoad(teams);
        TapUntil("SkipButton", "SkipDialog");
        TapUntil("YesButton", "EventPageMovieScreen(Clone)");
        TapUntil("SkipButton", "ConfirmButton");
        Assert.Contains(MasterVO.Instance.TeamMasterDic[App.core.playerVO.team_code].name, Message);
        TapUntil("ConfirmButton", "EventPageTutorialDialog(Clone)");
        TapUntil("CloseButton", "YourTeamImage");

        Assert.Single(Stage.Root.GetAllBelow<EventPageTopTeamBattleResultButton>(), static button =>
            button.Node.Find("YourTeamImage", hiddenToo: false) != null
        );
        Assert.Single(Stage.Root.GetAllBelow<EventPageTopTeamBattleResultButton>(), static button =>
            button.Node.Find("AdvanceImage", hiddenToo: false) != null
        );
    }

    /// <summary>Taps whenever the button answers, until the next thing is there.</summary>
    private void TapUntil(string button, string next) =>
        PlayUntil(() =>
        {
            if (IsShown(next))
                return true;
            // The goal is looked for before this, so no tap falls once it is there.
            if (IsFree && IsShown(button) && Find(button).Get<Button>()!.Answers)
                Tap(button);
            return false;
        });
}
