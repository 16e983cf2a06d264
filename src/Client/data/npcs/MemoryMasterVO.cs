namespace Orvane.VO;

public class MemoryMasterVO
{
    public string code;
    public string name;
    public string image_name;
    public string bg_image_name;
    public List<MemoryTalkUnitMasterVO> talk_units;
    public int kind;
    public List<string> unit_codes;
    public int sort_order;
    public string pack_code;
    public string rarity;
    public string flavor;
    public string coin_item_code;
    public int coin_count;
    public string display_id;
    public string beginning_at;
    public string end_at;
}
