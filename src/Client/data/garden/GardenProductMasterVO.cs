/*
 * Links an object to an item it produces and the amount; an object with at least one such row
 * counts as producing.
 */
namespace Orvane.VO;

public class GardenProductMasterVO : TerminableVO
{
    public string object_code;
    public string item_code;
    public int item_count;
}
