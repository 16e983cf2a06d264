/*
 * Pairs a unit with an item, both by code.
 */
namespace Orvane.VO;

public class UnitPresentMasterVO
{
    public string unit_code;
    public string item_code;
}
