/*
 * Shows the world boss's info screen over the map, and its quest screen in a room. Both Show
 * methods call SampleBoss.Begin before they open anything, because it writes the boss's state into
 * the shared player and master data. Enter then changes that data, presses a button of the open
 * screen or opens a dialog of its own.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;
using Scenes.WorldBoss;

namespace Orvane.Tools;

/// <summary>The boss's second enemy, more than half worn down, over its place on the map.</summary>
public sealed class WorldBossInfoScreenSample : ISample
{
    public IReadOnlyList<string> States => ["blow", "fallen", "reward", "enemies", "points", "ranking", "prizes"];

    public void Show(Stage stage)
    {
        SceneLoader.Instance.globalMenu.Initialize(SampleGame.LogIn());
        SampleBoss.Begin();
        var area = SampleBoss.Boss.areaMaster;
        // The callback looks for WorldManager only when it runs, since the manager belongs to the
        // map that this call loads.
        WorldSceneController.LoadWithOpenQuest(
            () => stage.Root.GetBelow<WorldManager>()!.ShowWorldBoss(area, 128, 37),
            "",
            isWin: false,
            isWorldScene: false,
            isPvPScene: false,
            iSubStoryList: false,
            area.world
        );
    }

    public void Enter(Stage stage, string state)
    {
        var screen = stage.Root.GetBelow<WorldBossInfoScreen>()!;
        var enemy = SampleBoss.Boss.GetCurrentBossEnemyMaster!;
        switch (state)
        {
            case "blow":
                // Counts from what is left: 6,412,600 becomes 6,364,390, and entering the state
                // again takes off as much once more.
                enemy.UpdateHp(enemy.currentHp - 48_210);
                break;
            case "fallen":
                enemy.UpdateHp(0);
                break;
            case "reward":
                // The points are set first, so that the screen's call after it works with the new
                // number.
                App.core.playerVO.world_boss_reward_point = 160_000;
                screen.SetNextPtRewardInfo();
                break;
            case "enemies":
                screen.OnClickEnemyListButton();
                break;
            case "points":
                screen.OnClickPtRewardButton();
                break;
            case "ranking":
                ShowRanking();
                break;
            // Takes "prizes" and any state not named above.
            default:
                var dialog = Dialogs.New<WorldBossRankingRewardDialog>();
                dialog.Init(37, 8, Of(SampleBoss.Boss.total_ranking_category_code), Of(SampleBoss.Boss.highest_ranking_category_code));
                DialogManager.Open(dialog);
                break;
        }
    }

    private static void ShowRanking()
    {
        // The 4 given as own is also the index of self_ranking below, so both must change
        // together, and Places must return at least five entries.
        var places = SampleRanking.Places(RankingVO.KIND.WORLD_BOSS_TOTAL, SampleRanking.Falling(900_000, 20), own: 4);
        var result = new RankingResultVO
        {
            rankings = places,
            self_rankings = places,
            self_ranking = places[4],
        };
        var dialog = Dialogs.New<WorldBossRankingDialog>();
        dialog.Initialize(result, result);
        DialogManager.Open(dialog);
    }

    /// <summary>
    /// Keeps the order of the master table; a code without rows gives an empty list.
    /// </summary>
    private static List<RankingRewardMasterVO> Of(string ranking) =>
        MasterVO.Instance.ranking_reward_masters.FindAll(row => row.ranking_code == ranking);
}

public sealed class WorldBossQuestInfoScreenSample : ISample
{
    public IReadOnlyList<string> States => ["party"];

    public void Show(Stage stage)
    {
        stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO);
        SampleGame.OpenHeader();
        SampleBoss.Begin();
        // No map is loaded here, so the container is made by hand on a node of its own.
        var container = new Node("Quests", stage.Root).Add<QuestInfoScreenContainer>();
        container.OpenWorldBoss(SampleBoss.Boss.GetCurrentBossEnemyMaster!.code, null);
    }

    /// <summary>
    /// There is one state only, so its name is not looked at.
    /// </summary>
    public void Enter(Stage stage, string state) => stage.Root.GetBelow<WorldBossQuestInfoScreen>()!.OnClickBattleButton();
}

/// <summary>A boss in the middle of its round.</summary>
internal static class SampleBoss
{
    /// <summary>
    /// The first boss of the master data, looked up at each use; the table must not be empty.
    /// </summary>
    public static WorldBossMasterVO Boss => MasterVO.Instance.world_boss_masters[0];

    public static void Begin()
    {
        // A real server has told how it stands.
        if (App.loader.IsLoggedIn)
            return;
        var player = App.core.playerVO;
        (player.world_boss_attackable_count, player.world_boss_reward_point, player.world_boss_last_received_point) = (2, 84_240, 50_000);
        // Health for the enemies in table order, the first of them fallen. Zip stops at the
        // shorter side, so a fourth enemy would get no entry.
        int[] left = [0, 6_412_600, 50_000_000];
        // A new list each time, so that a second Begin does not add the enemies twice.
        App.core.worldBossEnemyVOs = [];
        foreach (var (enemy, hp) in MasterVO.Instance.world_boss_enemy_masters.Zip(left))
        {
            // The health is kept twice, in the player's list and in the master row, and both must
            // get the same number.
            App.core.worldBossEnemyVOs.Add(new WorldBossEnemyVO { world_boss_enemy_code = enemy.code, hp = hp });
            enemy.UpdateHp(hp);
        }
    }
}
