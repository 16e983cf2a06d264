namespace Orvane.VO;

public class GardenUnitVO
{
    public int unit_id;
}
