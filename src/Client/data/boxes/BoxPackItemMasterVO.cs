namespace Orvane.VO;

/// <summary>One of the packs that a box can hold.</summary>
public class BoxPackItemMasterVO
{
    public string code;
    public string box_code;
    public int weight;

    private List<BoxItemMasterVO>? x_boxItemMasterList;

    public List<BoxItemMasterVO> boxItemMasterList =>
        x_boxItemMasterList ??= MasterVO.Instance.box_item_masters.FindAll(row => row.box_pack_item_code == code);
}
