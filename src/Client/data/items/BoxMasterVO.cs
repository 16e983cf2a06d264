namespace Orvane.VO;

public partial class BoxMasterVO
{
    public string code;
    public int rarity;
    public string key_code;
}
