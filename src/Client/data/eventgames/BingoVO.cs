namespace Orvane.VO;

/// <summary>The player's card. Its proxy reads the times; the zero time means: not yet.</summary>
public class BingoVO
{
    public string bingo_code;
    public DateTime completed_at;
    public DateTime reward_received_at;
    public DateTime left_column_completed_at;
    public DateTime left_column_reward_received_at;
    public DateTime center_column_completed_at;
    public DateTime center_column_reward_received_at;
    public DateTime right_column_completed_at;
    public DateTime right_column_reward_received_at;
    public DateTime top_row_completed_at;
    public DateTime top_row_reward_received_at;
    public DateTime center_row_completed_at;
    public DateTime center_row_reward_received_at;
    public DateTime bottom_row_completed_at;
    public DateTime bottom_row_reward_received_at;
    public DateTime slash_completed_at;
    public DateTime slash_reward_received_at;
    public DateTime backslash_completed_at;
    public DateTime backslash_reward_received_at;
    public List<BingoCellVO> cells;
    public bool notifyNextBadge;

    public BingoMasterVO master => MasterVO.Instance.BingoMasterDic[bingo_code];
}
