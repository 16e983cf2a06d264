namespace Orvane.VO;

public class GachaStepMasterVO
{
    public string gacha_code;
    public int step_count;
    public List<GachaItemMasterVO> gacha_item_masters;
    public List<GachaItemMasterVO> gacha_item_masters_sub;
}
