using Orvane.SceneController;
using Orvane.VO;
using Scenes.Common;

namespace Scenes.WorldBoss;

/// <summary>What the places bring when the boss goes: by all damage, and by the best battle.</summary>
public sealed class WorldBossRankingRewardDialog : RankingRewardDialogBase
{
    /// <summary>Fetches both lists.</summary>
    public static void Create(WorldBossMasterVO boss, int totalRank, int maxRank) =>
        Load(boss.total_ranking_category_code, boss.highest_ranking_category_code, boss.code, (totalRewards, maxRewards) =>
        {
            var dialog = Dialogs.New<WorldBossRankingRewardDialog>();
            dialog.Init(totalRank, maxRank, totalRewards, maxRewards);
            DialogManager.Open(dialog);
        });

    /// <param name="totalRewards">None for a ranking that brings nothing.</param>
    /// <param name="maxRewards">The same.</param>
    public void Init(int totalRank, int maxRank, List<RankingRewardMasterVO>? totalRewards, List<RankingRewardMasterVO>? maxRewards) =>
        Fill(totalRewards, totalRank, maxRewards, maxRank);
}
