/*
 * Shows the ranking of the first tower, through RankingDialog.Create when the loader is logged in
 * and otherwise from places invented here. Enter closes that and opens the invented one with
 * self_ranking left null, which stands for a player without a rank.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Ranking;

namespace Orvane.Tools;

/// <summary>A tower's ranking, and how somebody sees it who has not climbed.</summary>
public sealed class RankingDialogSample : ISample
{
    public IReadOnlyList<string> States => ["unranked"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        if (App.loader.IsLoggedIn)
            RankingDialog.Create(MasterVO.Instance.tower_masters[0]);
        else
            Open(isRanked: true);
    }

    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseAll();
        Open(isRanked: false);
    }

    private static void Open(bool isRanked)
    {
        // Heights fall by one from 22 and stop at 1, which rank 22 reaches first. The player, at
        // index 6, has rank 7 and height 16.
        var heights = Enumerable.Range(1, 40).Select(static rank => (long)Math.Max(1, 23 - rank));
        var places = SampleRanking.Places(RankingVO.KIND.TOWER, heights, own: 6);
        var dialog = Dialogs.New<RankingDialog>();
        dialog.Initialize(
            MasterVO.Instance.ranking_masters[0],
            MasterVO.Instance.tower_masters[0].code,
            new RankingResultVO
            {
                count = 5,
                rankings = places,
                self_ranking = isRanked ? places[6] : null!,
                beginning_at = new(2026, 12, 28),
                end_at = new(2027, 1, 3),
            }
        );
        DialogManager.Open(dialog);
    }
}
