namespace Orvane.VO;

public class StampMasterVO
{
    public int id;
    public string name;
    public int position;
    public string display_name;
    public List<int> categories;
}
