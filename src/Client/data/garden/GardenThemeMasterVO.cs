namespace Orvane.VO;

public class GardenThemeMasterVO
{
    public string code;
    public string name;
    public string image_name;
}
