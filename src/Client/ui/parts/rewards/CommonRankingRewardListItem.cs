/*
 * Fills rows that tell which places of a ranking get which items, with another background for the
 * current rank. UpdateContent serves two layouts, told apart by whether a bottom frame image is
 * bound: with it the last place gets a picture of its own, without it the place is written as
 * text. SetRankingFrame draws a place the same way for both ends and needs no row to be called.
 */
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Common;

public sealed class CommonRankingRewardListItemData
{
    public required RankingRewardMasterVO rankingReward;
    /// <summary>
    /// Stays false unless the list's creator sets it, which leaves the background white.
    /// </summary>
    public bool isCurrentRank;
}

/// <summary>What some places of a ranking give.</summary>
public sealed class CommonRankingRewardListItem : TableViewCell<CommonRankingRewardListItemData>
{
    public override void UpdateContent(CommonRankingRewardListItemData itemData)
    {
        var reward = itemData.rankingReward;
        _bgImage.Colour = itemData.isCurrentRank ? _currentBgColor : Colour.White;
        _rewards.Fill(reward.items.Select(item => (item.item_code, item.amount)));
        // Places 4 to 10 are a span; 1 to 1 is a single place and gets no "～".
        bool isSpan = reward.top_rank < reward.worst_rank;
        SetRankingFrame(_rankingTopFrameRawImage, _rankingTopNumText, reward.top_rank);
        // In this layout places 4 to 10 show 4 in the top frame and "～10位" beside it.
        if (_rankingBottomFrameRawImage == null)
        {
            _rankingBottomNumText.Text = isSpan ? $"～{reward.worst_rank}位" : "";
            return;
        }
        _rankingBottomFrameRawImage.Node.Active = isSpan;
        // A layout that binds the bottom frame must bind this sign too, as it is used here without
        // a check.
        _spanSign!.Text = isSpan ? "～" : "";
        SetRankingFrame(_rankingBottomFrameRawImage, _rankingBottomNumText, reward.worst_rank);
    }

    public static void SetRankingFrame(Image frame, Label number, int place)
    {
        frame.Picture = RecordPictures.PlaceSign(place);
        // The medals of the first three have their number on them.
        number.Text = place > 3 ? $"{place}" : "";
    }

    [Bound]
    private Image _bgImage = null!,
        _rankingTopFrameRawImage = null!;

    /// <summary>For the last of several places. Where there is none, it is only written.</summary>
    [Bound(Optional = true)]
    private Image? _rankingBottomFrameRawImage;

    [Bound(Optional = true)]
    private Label? _spanSign;

    [Bound]
    private Colour _currentBgColor = Colour.White;

    [Bound]
    private Label _rankingTopNumText = null!,
        _rankingBottomNumText = null!;

    [Bound]
    private RewardStrip _rewards = null!;
}

public sealed class CommonRankingRewardScrollView : TableViewController<CommonRankingRewardListItemData>;

public sealed class CommonAllianceRewardScrollView : TableViewController<CommonRankingRewardListItemData>;
