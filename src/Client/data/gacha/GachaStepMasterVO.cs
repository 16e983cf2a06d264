namespace Orvane.VO;

/// <summary>One step of a gacha whose offer changes from draw to draw.</summary>
public class GachaStepMasterVO
{
    public string gacha_code;
    public int step_count;
    public List<GachaItemMasterVO> gacha_item_masters;
    public List<GachaItemMasterVO> gacha_item_masters_sub;

    /// <summary>Without the second list.</summary>
    public int total_weight => gacha_item_masters?.Sum(item => item.weight) ?? 0;
}
