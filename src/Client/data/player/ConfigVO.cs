namespace Orvane.VO;

public class ConfigVO
{
    public int se_volume;
    public int bgm_volume;
    public int main_volume;
    public int battle_effect_type;
    public bool publish_garden;
    public bool garden_training_se;
    public bool chat_filter_world;
    public bool chat_filter_field;
    public bool chat_filter_legion;
    public bool chat_filter_recruit;
    public bool chat_filter_group0;
    public bool chat_filter_group1;
    public bool chat_filter_group2;
}
