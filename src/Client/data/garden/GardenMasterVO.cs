namespace Orvane.VO;

public class GardenMasterVO
{
    public string code;
    public string name;
    public bool free;
    public int area_code;
}
