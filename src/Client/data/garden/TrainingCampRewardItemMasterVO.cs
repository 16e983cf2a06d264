/*
 * Lists for one item of a camp a number and a ratio twice, as base and for success.
 */
namespace Orvane.VO;

public class TrainingCampRewardItemMasterVO
{
    public string training_camp_code;
    public string item_code;
    public int drop_base_num;
    public int drop_base_ratio;
    public int drop_success_num;
    public int drop_success_ratio;
}
