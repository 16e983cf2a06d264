namespace Orvane.VO;

public class UnitAttributeMasterVO : StatusVO
{
    public int id;
    public string code;
    public int power;

    public int MaxStatus(int sortType, UnitMasterVO unitMasterVO) => throw new NotImplementedException();
}
