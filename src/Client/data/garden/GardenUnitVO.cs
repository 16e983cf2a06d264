/*
 * Holds the id of a unit in a room; the empty constructor leaves it at 0.
 */
namespace Orvane.VO;

public class GardenUnitVO
{
    public int unit_id;

    public GardenUnitVO() { }

    public GardenUnitVO(int unit_id) => this.unit_id = unit_id;
}
