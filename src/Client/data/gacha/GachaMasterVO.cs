namespace Orvane.VO;

public class GachaMasterVO : TerminableVO
{
    public string code;
    public int kind;
    public string name;
    public string information_path;
    public string currency_item_code;
    public int price;
    public int ten_shot_price;
    public int ten_times_shot_ratio;
    public string description;
    public int max_count;
    public int max_step_count;
    public int stopper_step_count;
    public int stopper_repeat_count;
    public int select_count;
    public int daily_count;
    public int five_shot_price;
    public int variable_option;
    public string gacha_stamp_card_code;
    public string gacha_effect_path;
    public string back_image_name;
    public string front_image_name;
    public bool confirm;
    public string probability_description_normal;
    public string probability_description_last;
    public int limited_available_hours;
    public int pack_of_nums;
    public List<string> recommended_item_codes;
    public string image_name;

    public bool isOpen => throw new NotImplementedException();

    public bool isLimitedGacha => throw new NotImplementedException();

    public bool stepable => throw new NotImplementedException();

    public bool countable => throw new NotImplementedException();
}
