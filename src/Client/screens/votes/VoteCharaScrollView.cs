/*
 * Lists the candidates of a vote and lets the player spend tickets on them. UpdateContent stores
 * the row's data, from which the ticket, the event's votes and the candidate's count are worked
 * out anew at each reading. OnClickVote opens the dialog and hands it Count, which enters the cast
 * votes in the player's data and then informs the list's owner.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Vote;

/// <param name="voteTicketCode">What a vote costs.</param>
/// <param name="voteCallback">Gets up to how many votes rewards have been given.</param>
public sealed record VoteCharaListItemData(VoteMasterVO candidate, string voteTicketCode, Action<int> voteCallback);

/// <summary>All who stand for the vote.</summary>
public sealed class VoteCharaScrollView : TableViewController<VoteCharaListItemData>;

/// <summary>Somebody to vote for, and how many of the player's votes are his.</summary>
public sealed class VoteCharaListItem : TableViewCell<VoteCharaListItemData>
{
    public override void UpdateContent(VoteCharaListItemData itemData)
    {
        // Must come first, since Votes, OwnVotes and Ticket all read it.
        data = itemData;
        _name.Text = itemData.candidate.name;
        _votedAmountText.Text = Votes.NumberWithDelimiter();
        _voteIcon.ShowPortrait(itemData.candidate);
        _voteTicketIconRawImage.ShowWhenLoaded(Ticket.asset_bundle_icon_path);
        // The test for more than 0 also guards Max, which throws on an empty sequence. Candidates
        // with equal counts share the mark: of 5, 5 and 2, both fives get it.
        _favourite.Active = Votes > 0 && Votes == OwnVotes.Max(static chara => chara.amount);
    }

    public void OnClickVote()
    {
        if (Ticket.have_num < 1)
        {
            ShortMessage.Show(Ticket.name + "が不足しています");
            return;
        }
        var dialog = Dialogs.New<VoteDialog>();
        dialog.Initialize(data.candidate.code, data.candidate.event_code, Votes, Count);
        DialogManager.Open(dialog);
    }

    [Bound]
    private Label _name = null!,
        _votedAmountText = null!;

    [Bound]
    private VoteFigure _voteIcon = null!;

    [Bound]
    private Image _voteTicketIconRawImage = null!;

    /// <summary>The player has voted for nobody more often.</summary>
    [Bound]
    private Node _favourite = null!;

    private VoteCharaListItemData data = null!;

    /// <summary>
    /// Throws if the code is not among the items.
    /// </summary>
    private ItemMasterVO Ticket => MasterVO.Instance.ItemMasterDic[data.voteTicketCode];

    /// <summary>
    /// Only the votes of this candidate's event, so that other events do not count towards the
    /// favourite.
    /// </summary>
    private IEnumerable<VoteCharaVO> OwnVotes =>
        App.core.playerVO.vote_charas.Where(chara => chara.event_code == data.candidate.event_code);

    /// <summary>
    /// A candidate without an entry has 0 votes.
    /// </summary>
    private int Votes => OwnVotes.FirstOrDefault(chara => chara.vote_code == data.candidate.code)?.amount ?? 0;

    private void Count(int cast, int rewardedUpTo)
    {
        var (code, eventCode) = (data.candidate.code, data.candidate.event_code);
        // Adds to the entry if there is one, so 3 votes and 2 more make 5; the first votes for a
        // candidate create it.
        if (OwnVotes.FirstOrDefault(chara => chara.vote_code == code) is { } known)
            known.amount += cast;
        else
            App.core.playerVO.vote_charas.Add(
                new()
                {
                    vote_code = code,
                    event_code = eventCode,
                    amount = cast,
                }
            );
        ShortMessage.Show("投票完了");
        // The row may be gone by now. The votes are entered before this test, so they are kept in
        // any case.
        if (this == null)
            return;
        data.voteCallback(rewardedUpTo);
        _votedAmountText.Text = $"{Votes}";
    }
}
