using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Common;

namespace Scenes.Clan;

/// <summary>What the places of a war bring: those of the alliances to all their players, and those of the players.</summary>
public sealed class ClanRankingRewardDialog : DialogBase
{
    /// <summary>Fetches both lists.</summary>
    /// <param name="personalRank">The player's own place; 0 without one.</param>
    /// <param name="clanRank">The place of his alliance; 0 without one.</param>
    public static void Create(ClanBattleMasterVO? war, int personalRank, int clanRank)
    {
        var rankings = MasterVO.Instance.ranking_masters;
        if (
            war is null
            || rankings.Find(row => row.code == war.ranking_category_code) is not { } ofClans
            || rankings.Find(row => row.code == war.personal_ranking_category_code) is not { } ofPlayers
        )
            return;
        var proxy = App.proxy.rankingProxy;
        proxy.LoadRankingRewards(ofClans, war.code, clanRewards => proxy.LoadRankingRewards(ofPlayers, war.code, personalRewards =>
            {
                var dialog = Dialogs.New<ClanRankingRewardDialog>();
                dialog.Init(personalRank, clanRank, clanRewards, personalRewards);
                DialogManager.Open(dialog);
            }));
    }

    public void Init(int personalRank, int clanRank, List<RankingRewardMasterVO> clanRewards, List<RankingRewardMasterVO> personalRewards)
    {
        _clanRankingRewardScrollView.Initialize(Rows(clanRewards, clanRank), fixedPosition: true);
        _privateRankingRewardScrollView.Initialize(Rows(personalRewards, personalRank), fixedPosition: true);
    }

    private void OnChangeClanRankingToggle(bool on) => _clanRankingRewardScrollView.Node.Active = on;

    private void OnChangePrivateRankingToggle(bool on) => _privateRankingRewardScrollView.Node.Active = on;

    [Bound]
    private CommonRankingRewardScrollView _clanRankingRewardScrollView = null!,
        _privateRankingRewardScrollView = null!;

    private static List<CommonRankingRewardListItemData> Rows(List<RankingRewardMasterVO> rewards, int rank) =>
        rewards.ConvertAll(reward => new CommonRankingRewardListItemData
        {
            rankingReward = reward,
            isCurrentRank = reward.top_rank <= rank && rank <= reward.worst_rank,
        });
}
