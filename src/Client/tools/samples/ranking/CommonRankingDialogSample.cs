/*
 * Opens the ranking dialog of an event with invented results. Result makes each of them from
 * SampleRanking: a hundred places from the top and a shorter list around the player. The states
 * "top" and "last-time" flip a toggle in the dialog that Show opened, while the others close it
 * and open one for another event.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Ranking;

namespace Orvane.Tools;

/// <summary>The ranking of an event of alliances: those around the player, those ahead of all, and one in which nobody has a place yet.</summary>
public sealed class CommonRankingDialogSample : ISample
{
    public IReadOnlyList<string> States => ["top", "last-time", "nobody", "teams"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Open("code_event_0002", RankingVO.KIND.ALL_PLAYERS, Result(79_330), Result(61_200));
    }

    public void Enter(Stage stage, string state)
    {
        if (state is "top" or "last-time")
            stage.Root.Find(state == "top" ? "TopButton" : "PrevButton")!.Get<Toggle>()!.IsOn = true;
        else
        {
            DialogManager.CloseAll();
            if (state == "teams")
                Open("code_event_0003", RankingVO.KIND.TEAM_BATTLE, Result(12_400), Result(11_900));
            else
                Open("code_event_0001", RankingVO.KIND.ITEM_COLLECTION, new RankingResultVO { rankings = [], self_rankings = [] });
        }
    }

    private static void Open(string code, RankingVO.KIND kind, params List<RankingResultVO> results)
    {
        var dialog = Dialogs.New<CommonRankingDialog>();
        dialog.Initialize(results, kind, MasterVO.Instance.EventMasterDic.Find(code)!);
        DialogManager.Open(dialog);
    }

    private static RankingResultVO Result(long most)
    {
        // The player stands in the middle of 21 places: first 118 and own 10 give him rank 128,
        // and self_ranking must use the same index. With most at 79,330 this list starts from
        // 79,330 / 6 = 13,221, far below the top.
        var around = SampleRanking.Places(RankingVO.KIND.ALL_PLAYERS, SampleRanking.Falling(most / 6, 21), first: 118, own: 10);
        return new()
        {
            rankings = SampleRanking.Places(RankingVO.KIND.ALL_PLAYERS, SampleRanking.Falling(most, 100)),
            self_ranking = around[10],
            self_rankings = around,
        };
    }
}
