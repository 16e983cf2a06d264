using Orvane.Core.AssetBundle;

namespace Orvane.VO;

/// <summary>A card of three by three tasks, with rewards for each line and for the whole card.</summary>
public class BingoMasterVO : TerminableVO
{
    public string code;
    public string title;
    public string image_name;

    /// <summary>Row by row from the top left.</summary>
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

    public string image_path => AssetBundlePaths.bingo_title_path + image_name;

    /// <summary>The reward of each <see cref="REWARD_PLACE"/>, at its number.</summary>
    public List<RewardData> rewardDataList =>
        field ??= [
            new(reward_item_code, reward_item_amount),
            new(left_column_reward_item_code, left_column_reward_item_amount),
            new(center_column_reward_item_code, center_column_reward_item_amount),
            new(right_column_reward_item_code, right_column_reward_item_amount),
            new(slash_reward_item_code, slash_reward_item_amount),
            new(top_row_reward_item_code, top_row_reward_item_amount),
            new(center_row_reward_item_code, center_row_reward_item_amount),
            new(bottom_row_reward_item_code, bottom_row_reward_item_amount),
            new(backslash_reward_item_code, backslash_reward_item_amount),
        ];

    public enum REWARD_PLACE
    {
        ALL = 0,
        LEFT_COLUMN = 1,
        CENTER_COLUMN = 2,
        RIGHT_COLUMN = 3,
        SLASH = 4,
        TOP_ROW = 5,
        CENTER_ROW = 6,
        BOTTOM_ROW = 7,
        BACKSLASH = 8,
    }

    public class RewardData(string code, int amount)
    {
        public readonly string code = code;
        public readonly int amount = amount;
    }
}
