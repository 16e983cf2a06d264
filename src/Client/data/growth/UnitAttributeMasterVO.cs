namespace Orvane.VO;

public class UnitAttributeMasterVO : StatusVO
{
    public int id;
    public string code;
    public int power;
}
