/*
 * Shows the vote page with votes already cast, then its voting, reward or ranking view. Show sets
 * the clock and the player's votes before it initializes the page, and keeps the page in a field
 * for Enter. The event, its section and the candidates come from the master data, which must hold
 * a vote section and at least three candidates.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Vote;

namespace Orvane.Tools;

/// <summary>An open vote, whatever day it is.</summary>
public sealed class VotePageTopManagerSample : ISample
{
    public string Scene => "Vote";

    public IReadOnlyList<string> States => ["vote", "rewards", "ranking"];

    public void Show(Stage stage)
    {
        var player = SampleGame.LogIn();
        var section = MasterVO.Instance.event_section_masters.Find(static row => row.isVote)!;
        var vote = MasterVO.Instance.EventMasterDic.Find(section.event_code)!;
        // One day after the section begins, so the vote is open whatever the real date, as long as
        // it lasts longer than a day.
        ServerConfig.Instance.SetServerTime($"{section.beginningAt.AddDays(1):yyyy/MM/dd HH:mm:ss}");
        // The first three candidates get 30, 24 and 10 votes, 64 in all, which is 14 above the 50
        // for which rewards were last received.
        foreach (var (place, votes) in new[] { 30, 24, 10 }.Index())
            player.vote_charas.Add(
                new()
                {
                    event_code = vote.code,
                    vote_code = MasterVO.Instance.vote_masters[place].code,
                    amount = votes,
                }
            );
        player.vote_received_reward_amounts.Add(new() { event_code = vote.code, last_received_amount = 50 });
        page = Dialogs.New<VotePageTopManager>(SceneLoader.Instance.mainContentGO);
        page.Initialize(vote, section);
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "vote")
            stage.Root.GetBelow<VoteCharaListItem>()!.OnClickVote();
        else if (state == "rewards")
            page.OnClickRewardButton();
        else
        {
            stage.Root.Find("RankingToggle")!.Get<Toggle>()!.IsOn = true;
            // Ranks start at 1 and each place has 170 votes fewer: 1480, 1310, 1140. The totals
            // stay above zero for up to nine candidates.
            page.ShowRanking([
                .. MasterVO.Instance.vote_masters.Select(
                    static (row, place) =>
                        new VoteCharaRankingVO
                        {
                            vote_code = row.code,
                            vote_rank = place + 1,
                            total_amount = 1480 - 170 * place,
                        }
                ),
            ]);
        }
    }

    private VotePageTopManager page = null!;
}
