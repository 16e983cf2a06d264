using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Common;

/// <summary>
/// What the places bring in two rankings that are held together, with the player's own place marked. <c>parts/rewards/RankingRewardWindow</c>
/// is how it looks.
/// </summary>
public abstract class RankingRewardDialogBase : DialogBase
{
    /// <param name="firstRanking">The code of its row.</param>
    /// <param name="code">What is ranked.</param>
    protected static void Load(
        string firstRanking,
        string secondRanking,
        string code,
        Action<List<RankingRewardMasterVO>, List<RankingRewardMasterVO>> then
    )
    {
        var (proxy, rankings) = (App.proxy.rankingProxy, MasterVO.Instance.ranking_masters);
        if (rankings.Find(row => row.code == firstRanking) is { } first && rankings.Find(row => row.code == secondRanking) is { } second)
            proxy.LoadRankingRewards(first, code, ofFirst => proxy.LoadRankingRewards(second, code, ofSecond => then(ofFirst, ofSecond)));
    }

    /// <summary>A ranking without rewards has no tab.</summary>
    protected void Fill(List<RankingRewardMasterVO>? first, int firstRank, List<RankingRewardMasterVO>? second, int secondRank)
    {
        _firstList.Initialize(Rows(first, firstRank), fixedPosition: true);
        _secondList.Initialize(Rows(second, secondRank), fixedPosition: true);
        _firstToggle.Node.Active = first is not null;
        _secondToggle.Node.Active = second is not null;
        if (first is null)
            _secondToggle.IsOn = true;
    }

    private void OnChangeFirstToggle(bool on) => _firstList.Node.Active = on;

    private void OnChangeSecondToggle(bool on) => _secondList.Node.Active = on;

    [Bound]
    private CommonRankingRewardScrollView _firstList = null!,
        _secondList = null!;

    [Bound]
    private Toggle _firstToggle = null!,
        _secondToggle = null!;

    private static List<CommonRankingRewardListItemData> Rows(List<RankingRewardMasterVO>? rewards, int rank) =>
        (rewards ?? []).ConvertAll(reward => new CommonRankingRewardListItemData
        {
            rankingReward = reward,
            isCurrentRank = reward.top_rank <= rank && rank <= reward.worst_rank,
        });
}
