/*
 * Plain record of one character's master data, holding values without any logic.
 */
namespace Orvane.VO;

public class CharaMasterVO
{
    public string code;
    public string name;
    public int sort_order;
    public string memorial_group_code;
    public string unit_code;
    public bool is_vote;
    public int group_kind;
}
