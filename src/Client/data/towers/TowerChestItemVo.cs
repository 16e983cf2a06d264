/*
 * Plain record of one item in a tower chest, without logic.
 */
namespace Orvane.VO;

public class TowerChestItemVo
{
    public string item_code;
    public int amount;
    public int num;
}
