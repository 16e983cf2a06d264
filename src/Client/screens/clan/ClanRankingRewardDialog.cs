using Orvane.SceneController;
using Orvane.VO;
using Scenes.Common;

namespace Scenes.Clan;

/// <summary>What the places of a war bring: those of the alliances to all their players, and those of the players.</summary>
public sealed class ClanRankingRewardDialog : RankingRewardDialogBase
{
    /// <summary>Fetches both lists.</summary>
    /// <param name="personalRank">The player's own place; 0 without one.</param>
    /// <param name="clanRank">The place of his alliance; 0 without one.</param>
    public static void Create(ClanBattleMasterVO? war, int personalRank, int clanRank)
    {
        if (war is null)
            return;
        Load(war.ranking_category_code, war.personal_ranking_category_code, war.code, (clanRewards, personalRewards) =>
        {
            var dialog = Dialogs.New<ClanRankingRewardDialog>();
            dialog.Init(personalRank, clanRank, clanRewards, personalRewards);
            DialogManager.Open(dialog);
        });
    }

    public void Init(
        int personalRank,
        int clanRank,
        List<RankingRewardMasterVO> clanRewards,
        List<RankingRewardMasterVO> personalRewards
    ) => Fill(clanRewards, clanRank, personalRewards, personalRank);
}
