using Orvane.UI;
using Orvane.VO;
using Scenes.Common;

namespace Scenes.Shared;

/// <summary>What some places give. The first three have their medals.</summary>
public sealed class RankingRewardListItem : TableViewCell<RankingRewardMasterVO>
{
    public override void UpdateContent(RankingRewardMasterVO itemData)
    {
        _rankRange.Text = itemData.rank_renge;
        for (int i = 0; i < _trophies.Count; i++)
            _trophies[i].Active = i == DataIndex;
        _rewards.Fill(
            itemData
                .items.Where(item => MasterVO.Instance.ItemMasterDic.ContainsKey(item.item_code))
                .Select(item => (item.item_code, item.amount))
        );
    }

    [Bound]
    private Label _rankRange = null!;

    /// <summary>Gold, silver and bronze.</summary>
    [Bound]
    private List<Node> _trophies = [];

    [Bound]
    private RewardStrip _rewards = null!;
}

public sealed class RankingRewardScrollView : TableViewController<RankingRewardMasterVO>;
