/*
 * Carries lists of presents and the rewards that AddToPlayer hands on.
 */
namespace Orvane.VO;

public class PresentResultVO
{
    public List<PresentVO> receivable_present_boxes;
    public List<PresentVO> received_present_boxes;
    public int max_page;
    public List<RewardItemVO> reward_items;

    /// <summary>
    /// A null list adds nothing; a second call runs every reward again.
    /// </summary>
    public void AddToPlayer() => reward_items?.ForEach(reward => reward.AddToPlayer());
}
