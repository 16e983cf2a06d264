using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Ranking;

/// <param name="rankingVO">None where somebody has no place yet.</param>
public sealed record RankingItemData(RankingVO? rankingVO);

/// <summary>One place of a ranking.</summary>
public sealed class RankingItem : TableViewCell<RankingItemData>
{
    public override void UpdateContent(RankingItemData itemData)
    {
        var place = itemData.rankingVO;
        _container.Active = place is not null;
        _noRecordsGO.Active = place is null;
        if (place is null)
            return;
        _nameText.Text = place.ranker_name;
        _powerText.Text = $"{place.ranker_power}";
        _subjectText.Text = place.subject ?? "";
        _valueText.Text = place.score;
        // The first one's medal bears its number.
        _rankText.Text = place.rank == 1 ? "" : $"{place.rank}";
        _rankImage.Picture = place.rank == 1 ? _firstRankPicture : _normalRankPicture;
        _profileFaceIconCreator.Create(place, showRank: true);
    }

    [Bound(Below = true)]
    private Label _nameText = null!,
        _powerText = null!,
        _subjectText = null!,
        _valueText = null!,
        _rankText = null!;

    [Bound(Below = true)]
    private ProfileFaceIconCreator _profileFaceIconCreator = null!;

    [Bound(Below = true)]
    private Node _noRecordsGO = null!,
        _container = null!;

    [Bound(Below = true)]
    private Image _rankImage = null!;

    [Bound]
    private Picture _normalRankPicture = null!,
        _firstRankPicture = null!;
}

public sealed class TermRankingScrollView : TableViewController<RankingItemData>;
