/*
 * Opens the time ranking of a raid with twelve companies, or with none. Open closes what is there
 * before it makes a new dialog, so one replaces the other. Company derives times and ids from the
 * order alone, and Member borrows names from SampleRanking and units from App.core, which is why
 * the login comes first.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Ranking;

namespace Orvane.Tools;

/// <summary>The companies that have won a raid fastest, and the parties of one of them.</summary>
public sealed class RaidRankingDialogSample : ISample
{
    public IReadOnlyList<string> States => ["parties", "nobody"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Open([.. Enumerable.Range(1, 12).Select(Company)]);
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "parties")
            stage.Root.GetBelow<RaidRankingListItem>()!.OnClick();
        else
            Open([]);
    }

    private static void Open(List<TimeAttackRankingVO> rankings)
    {
        DialogManager.CloseAll();
        var dialog = Dialogs.New<RaidRankingDialog>();
        // The rank text has to agree with Company, which gives the player's id to the fourth; an
        // empty list goes with the text for no record.
        dialog.Init("落丁の巣", new() { rankings = rankings, player_rank = rankings.Count > 0 ? "4位" : "記録なし" });
        DialogManager.Open(dialog);
    }

    /// <summary>
    /// Times grow with the square of the order: the first has 61,240 + 1,730 = 62,970, the fourth
    /// 61,240 + 16 * 1,730 = 88,920. Invented ids are negative and step by three, so companies
    /// don't share them: order 2 has -6, -7 and -8. Every third company has two members, with 0 as
    /// member_id_2 and no third entry.
    /// </summary>
    private static TimeAttackRankingVO Company(int order) =>
        new()
        {
            order = order,
            total_time = 61_240 + order * order * 1_730,
            owner_id = order == 4 ? App.core.playerVO.id : -order * 3,
            member_id_1 = -order * 3 - 1,
            member_id_2 = order % 3 == 0 ? 0 : -order * 3 - 2,
            ranking_members =
            [
                Member(order == 4 ? App.core.playerVO.id : -order * 3, order),
                Member(-order * 3 - 1, order + 4),
                .. order % 3 == 0 ? [] : (TimeAttackRankingMemberVO[])[Member(-order * 3 - 2, order + 9)],
            ],
        };

    /// <summary>
    /// The highest number is 11 + 9 = 20, from the third member of company 11, so App.core.unitVOs
    /// must hold at least 24 units for number + 3.
    /// </summary>
    private static TimeAttackRankingMemberVO Member(int id, int number)
    {
        var face = SampleRanking.Places(RankingVO.KIND.TOWER, [1], first: number)[0];
        return new()
        {
            player_id = id,
            name = face.ranker_name,
            player_rank = 60 - number,
            favorite_unit_code = face.ranker_appearance_code,
            title_code = "",
            npc_flg = number % 4 == 1,
            power = 31_000 - number * 370,
            unit_code_0 = face.ranker_appearance_code,
            unit_level_0 = 40,
            unit_grade_0 = 9,
            unit_enhancement_grade_0 = 12,
            unit_code_1 = App.core.unitVOs[number].unit_code,
            unit_level_1 = 38,
            unit_grade_1 = 7,
            unit_enhancement_grade_1 = 8,
            unit_code_2 = App.core.unitVOs[number + 3].unit_code,
            unit_level_2 = 36,
            unit_grade_2 = 6,
            unit_enhancement_grade_2 = 4,
        };
    }
}
