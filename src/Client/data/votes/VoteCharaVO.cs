/*
 * Plain data: an amount for one vote_code, beside the amount last received for.
 */
namespace Orvane.VO;

public class VoteCharaVO
{
    public int kind;
    public string vote_code;
    public int amount;
    public string event_code;
    public int last_received_amount;
}
