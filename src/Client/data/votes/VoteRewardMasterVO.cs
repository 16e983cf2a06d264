namespace Orvane.VO;

/// <summary>What so many votes for somebody give the player.</summary>
public class VoteRewardMasterVO
{
    public string code;
    public string vote_code;
    public int total_point;

    public List<VoteRewardItemMasterVO> voteRewardItemMasterVOs =>
        field ??= MasterVO.Instance.vote_reward_item_masters.FindAll(row => row.vote_reward_code == code);

    /// <summary>The reward that comes next; none after the last.</summary>
    /// <param name="last">The player's votes at the last reward that he received.</param>
    public static VoteRewardMasterVO? GetNextVoteRewardMaster(string voteCode, int last) =>
        MasterVO
            .Instance.vote_reward_masters.Where(row => row.vote_code == voteCode && row.total_point > last)
            .MinBy(row => row.total_point);
}
