using Orvane.UI;
using Orvane.VO;

namespace Scenes.Shared;

public class RankingListItemVO
{
    public RankingVO rankingVO = new();

    /// <summary>The player's own place.</summary>
    public bool is_own;
}

/// <summary>A place of a ranking.</summary>
public sealed class RankingListItem : TableViewCell<RankingListItemVO>
{
    public RankingVO? rankingVO { get; private set; }

    public override void UpdateContent(RankingListItemVO itemData)
    {
        var place = rankingVO = itemData.rankingVO;
        _selfGroupGO.Active = itemData.is_own;
        _rank.Text = place.rank_text;
        _name.Text = place.ranker_name;
        _playerRank.Text = place.ranker_rank_text;
        _totalPower.Text = place.ranker_power_text;
        _score.Text = place.score;
    }

    [Bound(Below = true)]
    private Node _selfGroupGO = null!;

    [Bound(Below = true)]
    private Label _rank = null!,
        _name = null!,
        _playerRank = null!,
        _totalPower = null!,
        _score = null!;
}

public sealed class RankingScrollView : TableViewController<RankingListItemVO>
{
    /// <param name="rows">The places.</param>
    /// <param name="fixPos">Go back to the first one.</param>
    public void Init(List<RankingListItemVO> rows, bool fixPos) => Initialize(rows, fixPos);
}
