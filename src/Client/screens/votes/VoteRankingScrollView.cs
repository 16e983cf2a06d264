/*
 * Shows the ranking as rows whose piles of books compare the candidates' votes. Each row's data
 * carries the highest total besides its own place, because a cell sees nothing of the other rows.
 * UpdateContent sets every part anew from that data, so a cell can be filled again for another
 * candidate.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Vote;

/// <param name="most">How many votes the first has.</param>
public sealed record VoteRankingListItemData(VoteCharaRankingVO place, int most);

/// <summary>How all players have voted, the favourite first.</summary>
public sealed class VoteRankingScrollView : TableViewController<VoteRankingListItemData>;

/// <summary>Somebody on the books that his votes have piled up.</summary>
public sealed class VoteRankingListItem : TableViewCell<VoteRankingListItemData>
{
    public override void UpdateContent(VoteRankingListItemData itemData)
    {
        var place = itemData.place;
        var candidate = MasterVO.Instance.VoteMasterDic[place.vote_code];
        _name.Text = candidate.name;
        _votedAmountText.Text = place.total_amount.NumberWithDelimiter();
        // Ranks 1 to 3 have a medal of their own; from 4 on all share one icon and need the
        // number.
        _rankingText.Text = place.vote_rank > signs ? place.vote_rank.NumberWithDelimiter() : "";
        _rankingIcon.Picture = place.vote_rank switch
        {
            1 => App.uiAssets.iconRankingGold,
            2 => App.uiAssets.iconRankingSilver,
            3 => App.uiAssets.iconRankingBronze,
            _ => App.uiAssets.iconRankingNormal,
        };
        _voteIcon.ShowChip(candidate, place.vote_rank == 1);
        // Rounded up against the highest total: with 1000 at the top, 400 votes make 2.8 and so 3
        // books, 78 high. When nobody has votes, the fixed 1 avoids dividing by zero.
        float books = itemData.most == 0 ? 1 : MathF.Ceiling((float)place.total_amount / itemData.most * mostBooks);
        // A candidate without votes still gets one book to stand on.
        _pile.Height = Math.Max(1, books) * book;
        // Lifts the top by the pile's height, so it has to follow the line that sets it.
        _top.Shift = new(0, _pile.Height);
    }

    /// <summary>How many first places are told by their medals alone.</summary>
    private const int signs = 3;
    /// <summary>
    /// The height of the first place; the others get their share of it.
    /// </summary>
    private const int mostBooks = 7;
    private const float book = 26;

    [Bound]
    private Label _name = null!,
        _votedAmountText = null!,
        _rankingText = null!;

    [Bound]
    private Image _rankingIcon = null!;

    [Bound]
    private VoteFigure _voteIcon = null!;

    [Bound]
    private Node _pile = null!,
        _top = null!;
}
