namespace Orvane.VO;

public partial class BoxMasterVO
{
    /// <summary>The key that opens the box; none for a box that stands open.</summary>
    public ItemMasterVO? keyItemMaster => throw new NotImplementedException();
}
