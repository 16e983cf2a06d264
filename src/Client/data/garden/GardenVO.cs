namespace Orvane.VO;

public class GardenVO
{
    public int id;
    public string garden_code;
    public int cost;
    public int max_cost;
    public List<GardenObjectVO> objects;
    public List<GardenUnitVO> units;
    public List<UnitVO> otherPlayerUnits;
}
