/*
 * Caps how many objects of one kind a room takes; GardenVO.NotOverSetNum lets objects in until
 * their count reaches limit.
 */
namespace Orvane.VO;

public class GardenObjectKindMasterVO
{
    public int kind;
    public int limit;
}
