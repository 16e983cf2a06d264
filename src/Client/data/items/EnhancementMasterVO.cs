namespace Orvane.VO;

public class EnhancementMasterVO
{
    public int id;
    public string code;
    public int zirozeviv_code;
    public string unit_code;
    public int level;
    public int power;
    public List<EnhanceItemMasterVO> required_item_masters;
    public int required_money;

    public static int GetEnhanceLevel(string? enhanceCode) => throw new NotImplementedException();
}
