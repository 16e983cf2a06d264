/*
 * Plain data: the amount last received for, by event alone without a vote_code.
 */
namespace Orvane.VO;

public class VoteReceivedRewardAmountVO
{
    public string event_code;
    public int last_received_amount;
}
