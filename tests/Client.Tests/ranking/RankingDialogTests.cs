/*
 * Opens the tower ranking on a server with residents and leafs from the running term to the one
 * before. The order of the first test matters: the residents move in before the clock goes on by a
 * term, and the player's standing is stored before the dialog is created. The second test takes
 * the rankings away and expects no dialog.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Rankings;
using LocalServer.Towers;
using Orvane.Core;
using Orvane.VO;
using Scenes.Ranking;

namespace Client.Tests.ranking;

public class RankingDialogTests : OnlineTest
{
    [Fact]
    public void The_latest_term_leads_to_the_one_before_and_back()
    {
        AwaitResidents();
        Time.Advance(TowerTerms.Days * 24 * 3600);
        LogInAndWait();
        HaveClimbedLastWeek();
        RankingDialog.Create(MasterVO.Instance.tower_masters[0]);
        PlayUntil(() => IsShown("RankingDialog(Clone)") && IsFree);
        Play(0.4);
        // The only standing added for the player belongs to the term before, so this one has no
        // records, and nothing comes after it.
        Assert.Equal((true, false, true), (IsShown("PrevTermButton"), IsShown("NextTermButton"), IsShown("NoRecordsGO")));

        Tap("PrevTermButton");
        PlayUntil(() => IsShown("NextTermButton"));
        Assert.Equal((false, false), (IsShown("PrevTermButton"), IsShown("NoRecordsGO")));
        Assert.StartsWith("第1回（", Text("TermText"));
        Assert.Equal("Area 1-1", Find("Own").Find("ValueText")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Without_such_a_ranking_nothing_opens()
    {
        LogInAndWait();
        MasterVO.Instance.ranking_masters.Clear();
        RankingDialog.Create(MasterVO.Instance.tower_masters[0]);
        Frame();
        Assert.False(IsShown("RankingDialog(Clone)"));
    }

    /// <summary>The first term is the one in which they have moved in.</summary>
    private void AwaitResidents() => OnServer(static _ => { });

    /// <summary>
    /// The board is named by the tower and the beginning of its term, found from the moment one
    /// term's length ago. The value 1 is what the dialog shows as Area 1-1.
    /// </summary>
    private void HaveClimbedLastWeek() =>
        OnServer(records =>
            records.Add(
                new Standing
                {
                    PlayerId = App.core.playerVO.id,
                    Board = TowerRanking.Board(
                        MasterVO.Instance.tower_masters[0].code,
                        TowerTerms.Begin(Server.World.Masters, App.Now.AddDays(-TowerTerms.Days))
                    ),
                    Value = 1,
                }
            )
        );
}
