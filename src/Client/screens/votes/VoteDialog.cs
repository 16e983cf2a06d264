/*
 * Takes the number of votes for one candidate and sends it off, paid in tickets. Initialize must
 * run before anything is tapped: it finds the ticket item that the event's vote section asks for
 * and links the amount picker to the price tag. The vote button checks the dialog's mode and the
 * tickets, then sends the request. The caller's callback runs only with the answer, which brings
 * the new rewarded amount.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Vote;

/// <summary>How many votes somebody gets; each costs a ticket.</summary>
public sealed class VoteDialog : DialogBase
{
    /// <param name="afterVoteCallback">Gets how many were cast, and up to how many rewards have been given.</param>
    public void Initialize(string voteCode, string eventCode, int votedAmount, Action<int, int> afterVoteCallback)
    {
        (this.voteCode, this.eventCode, this.afterVoteCallback) = (voteCode, eventCode, afterVoteCallback);
        var candidate = MasterVO.Instance.VoteMasterDic[voteCode];
        // The vote may have ended while its page was open.
        var section = MasterVO.Instance.EventMasterDic[eventCode].available_vote_sections.FirstOrDefault()
            ?? MasterVO.Instance.event_section_masters.First(row => row.isVote && row.event_code == eventCode);
        voteTicketMaster = MasterVO.Instance.ItemMasterDic[section.required_vote_item_code];
        _name.Text = candidate.name;
        _votedAmountText.Text = $"これまでに {votedAmount.ToString(CultureInfo.InvariantCulture)}票";
        _voteIcon.ShowPortrait(candidate);
        _price.Initialize(voteTicketMaster.code, price: 1);
        _amount.Initialize(voteTicketMaster.have_num, _price.Show);
    }

    public override Action onClickModal => Close;

    public void OnClickVoteButton()
    {
        // The number is read once, so the request and the later callback speak of the same votes.
        int votes = _amount.Amount;
        if (mode != Mode.Opened)
            return;
        // Zero shares the message for too few tickets: with 3 tickets, 0 and 4 are refused, while
        // 1 to 3 go out.
        if (votes == 0 || voteTicketMaster.have_num < votes)
        {
            ShortMessage.Show("所持投票券が足りません");
            return;
        }
        App.proxy.voteProxy.Vote(eventCode, voteCode, votes, rewardedUpTo =>
        {
            // The answer can come after the dialog is gone. Then just Close is skipped; the
            // callback still runs, because the votes have been cast.
            if (this != null)
                Close();
            afterVoteCallback(votes, rewardedUpTo);
            SoundManager.Instance.LoadAndPlaySE(buySE);
        });
    }

    public void OnClickCancelButton() => Close();

    private const string buySE = "se_system_0601";

    [Bound]
    private Label _name = null!,
        _votedAmountText = null!;

    [Bound]
    private VoteFigure _voteIcon = null!;

    [Bound]
    private AmountPicker _amount = null!;

    [Bound]
    private PriceTag _price = null!;

    private ItemMasterVO voteTicketMaster = null!;
    private string eventCode = "";
    private string voteCode = "";
    private Action<int, int> afterVoteCallback = null!;
}
