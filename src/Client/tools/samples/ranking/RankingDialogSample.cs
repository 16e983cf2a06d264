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

    private static readonly string[] names =
    [
        "なべのふた",
        "ものさし先生",
        "港のミナト",
        "はさみ日和",
        "栞はさみっぱなし",
        "かどの席",
        "ぬるいお茶",
        "鍵どこ",
        "声が小さい",
    ];

    private static void Open(bool isRanked)
    {
        var places = Enumerable.Range(1, 40).Select(Place).ToList();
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

    private static RankingVO Place(int rank) =>
        new()
        {
            kind = (int)RankingVO.KIND.TOWER,
            rank = rank,
            ranker_name = names[rank % names.Length],
            ranker_rank = 61 - rank,
            ranker_power = 92_000 - rank * 1_130,
            ranker_appearance_code = App.core.unitVOs[rank % App.core.unitVOs.Count].unit_code,
            ranker_title_code = "",
            value = $"{Math.Max(1, 23 - rank)}",
        };
}
