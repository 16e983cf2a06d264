/*
 * One item and its quantity, as listed in a past draw.
 */
namespace Orvane.VO;

public class GachaHistoryItemVO
{
    public string item_code;
    public int quantity;
}
