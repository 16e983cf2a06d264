namespace Orvane.VO;

public class BingoMasterVO : TerminableVO
{
    public string code;
    public string title;
    public string image_name;
    public List<BingoCellMasterVO> cells;
    public string reward_item_code;
    public int reward_item_amount;
    public string left_column_reward_item_code;
    public int left_column_reward_item_amount;
    public string center_column_reward_item_code;
    public int center_column_reward_item_amount;
    public string right_column_reward_item_code;
    public int right_column_reward_item_amount;
    public string slash_reward_item_code;
    public int slash_reward_item_amount;
    public string top_row_reward_item_code;
    public int top_row_reward_item_amount;
    public string center_row_reward_item_code;
    public int center_row_reward_item_amount;
    public string bottom_row_reward_item_code;
    public int bottom_row_reward_item_amount;
    public string backslash_reward_item_code;
    public int backslash_reward_item_amount;
    public int amount;
}
