/*
 * Opens the speed run's screen and its ranking with handmade races and times. Both samples log in
 * first and share the list of races, so a change to that list shows in both pictures. The closed
 * state is the same screen opened with an empty list.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.SpeedRun;

namespace Orvane.Tools;

public sealed class SpeedRunScreenSample : ISample
{
    public IReadOnlyList<string> States => ["closed"];

    public void Show(Stage stage) => Open(races);

    public void Enter(Stage stage, string state) => Open([]);

    /// <summary>No day holds them: these are for the picture.</summary>
    internal static readonly List<SpeedRunVO> races =
    [
        Race("廊下は走りません", "code_enemy_group_0001", 90, 61, rank: 1),
        Race("階段は一段ずつ", "code_enemy_group_0013", 120, 0, rank: 20),
        Race("閉館まであと三分", "code_enemy_group_0015", 180, 0, rank: 99),
    ];

    private static void Open(List<SpeedRunVO> runs)
    {
        SampleGame.LogIn();
        var screen = Dialogs.New<SpeedRunScreen>();
        screen.Initialize(runs);
        ScreenManager.Open(screen, backModal: true);
    }

    /// <summary>
    /// Times are given in seconds and kept in thousandths: a limit of 90 becomes 90,000 and a best
    /// of 61 becomes 61,000. The name serves as the code too, so two races should not share a name.
    /// </summary>
    private static SpeedRunVO Race(string name, string enemies, int limit, int best, int rank) =>
        new()
        {
            code = name,
            name = name,
            enemy_group_codes = [enemies],
            limit_time = limit * 1000,
            best_time = best * 1000,
            requred_rank = rank,
            beginning_at_str = "2026/12/25 04:00:00",
            end_at_str = "2027/01/07 03:59:59",
        };
}

public sealed class SpeedRunRankingScreenSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        // Twenty times, 1,870 apart: the first is 52,300, the fifth 59,780 and the last 87,830.
        // The number given as own must agree with the index used for self_ranking below, or the
        // player's own place and the marked one would differ.
        var places = SampleRanking.Places(
            RankingVO.KIND.SPEED_RUN,
            Enumerable.Range(0, 20).Select(static place => 52_300L + place * 1_870),
            own: 4
        );
        var result = new RankingResultVO
        {
            count = 1,
            rankings = places,
            self_ranking = places[4],
            beginning_at = new(2026, 12, 25),
            end_at = new(2027, 1, 7),
        };
        var screen = Dialogs.New<SpeedRunRankingScreen>();
        screen.Initialize(SpeedRunScreenSample.races, result, RankingMasterVO.GetRankingMaster((int)RankingVO.KIND.SPEED_RUN, "")!);
        ScreenManager.Open(screen, backModal: true);
    }
}
