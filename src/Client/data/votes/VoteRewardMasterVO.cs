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
    /// <exception cref="InvalidOperationException">No row tells what these votes give.</exception>
    public static VoteRewardMasterVO? GetNextVoteRewardMaster(string voteCode, int last)
    {
        var rewards = MasterVO.Instance.vote_reward_masters.FindAll(row => row.vote_code == voteCode);
        return rewards.Count > 0
            ? rewards.Where(row => row.total_point > last).MinBy(static row => row.total_point)
            : throw new InvalidOperationException($"Votes for '{voteCode}' have no rewards.");
    }
}
