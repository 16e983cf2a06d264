namespace Orvane.VO;

public partial class BoxMasterVO
{
    public string code;
    public int rarity;

    /// <summary>The item that opens the box; empty for one that stands open.</summary>
    public string key_code;

    public bool IsAbleToOpen => keyItemMaster is not { } key || key.have_num > 0;
}
