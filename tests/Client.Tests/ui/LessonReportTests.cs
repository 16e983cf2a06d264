/*
 * Checks against the local server that a refused report of a finished lesson is sent again once
 * the player has confirmed the error message.
 */
using Client.Tests.net;
using LocalServer.Players;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.Core.Tutorial;

namespace Client.Tests.ui;

public class LessonReportTests : OnlineTest
{
    /// <summary>It would come again with the next login.</summary>
    [Fact]
    public void A_lesson_whose_report_was_refused_is_reported_again()
    {
        const int lesson = (int)TutorialDatas.KIND.BOOK;
        LogInAndWait();
        // The lesson is taken from the server's record first; otherwise the wait at the end would
        // be met without any report.
        OnServer(static records => records.Find<Player>(App.core.playerVO.id)!.UnlockedTutorials.Remove(lesson));
        // The refusal meets the first report, and the one after the confirmation gets through.
        Server.Faults.Plan(new PlannedFault($"tutorials/{lesson}", Fault.Refuse, Message: "満員です"));

        TutorialPlayer.instance.StartRoutine(TutorialPlayer.Report(TutorialDatas.KIND.BOOK));
        PlayUntilMessage();
        Tap("ConfirmButton");

        PlayUntil(() => OnServer(static records => records.Find<Player>(App.core.playerVO.id)!.UnlockedTutorials.Contains(lesson)));
    }
}
