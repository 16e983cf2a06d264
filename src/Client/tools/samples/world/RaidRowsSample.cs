/*
 * Lists up to five raid quests from the master data as rows on a page. Show logs in and fills the
 * page without times. Enter removes that page and fills another, either with the map's row
 * template or with rankings made by Times and Member. All pages come from Fill, which gives them
 * the same name so that they can be found again.
 */
using Orvane.VO;
using Scenes.World;

namespace Orvane.Tools;

/// <summary>Rows of a list of raids, some of them locked: as quests, with the best times, and as the map has them.</summary>
public sealed class RaidRowsSample : ISample
{
    public IReadOnlyList<string> States => ["times", "map"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Fill(stage, null);
    }

    public void Enter(Stage stage, string state)
    {
        // The old page goes before Fill makes the new one; otherwise two pages of the same name
        // would stand on the stage.
        stage.Root.Find(name)!.Destroy();
        // Times picks its quests with the same filter and order as Fill, so its two rankings
        // belong to the first two rows.
        if (state == "map")
            Fill(stage, null, "templates/world/WorldQuestListItem");
        else
            Fill(stage, Times());
    }

    private const string name = "RaidRows";

    private static void Fill(Stage stage, TimeAttackRankingResultVO? times, string row = "templates/world/RaidQuestListItem")
    {
        var page = stage.Assets.Template("templates/samples/RaidRows").Create(stage.Root);
        page.Name = name;
        // Index counts from 0, and odd places are locked: rows 1 and 3 are, rows 0, 2 and 4 are
        // not. With fewer than five raids there are just fewer rows.
        foreach (var (place, quest) in MasterVO.Instance.quest_masters.Where(static quest => quest.isRaid).Take(5).Index())
            stage
                .Assets.Template(row)
                .Create<WorldQuestListItem>(page.Find("Rows")!)
                .UpdateContent(new(quest, static () => { }, times) { _isTutorialLock = place % 2 == 1 });
    }

    /// <summary>The first two have been won in time.</summary>
    private static TimeAttackRankingResultVO Times() =>
        new()
        {
            ranking_view_type = (int)TimeAttackRankingResultVO.RANKING_VIEW_TYPE.ForTop,
            rankings =
            [
                .. MasterVO
                    .Instance.quest_masters.Where(static quest => quest.isRaid)
                    .Take(2)
                    .Select(
                        static (quest, index) =>
                            new TimeAttackRankingVO
                            {
                                quest_code = quest.code,
                                order = 1 + index * 4,
                                total_time = 83_456 + index * 61_000,
                                owner_id = 1,
                                member_id_1 = 2,
                                member_id_2 = index == 0 ? 3 : 0,
                                ranking_members =
                                [
                                    Member(1, "灯守", 0, false),
                                    Member(2, "ホタル", 3, false),
                                    Member(3, "助っ人", 6, true),
                                ],
                            }
                    ),
            ],
        };

    /// <summary>
    /// The fighter is an index into unit_masters and also lowers the rank: 0, 3 and 6 give ranks
    /// 40, 37 and 34. The table therefore needs at least seven rows.
    /// </summary>
    private static TimeAttackRankingMemberVO Member(int id, string name, int fighter, bool isLent) =>
        new()
        {
            player_id = id,
            name = name,
            player_rank = 40 - fighter,
            favorite_unit_code = MasterVO.Instance.unit_masters[fighter].code,
            npc_flg = isLent,
        };
}
