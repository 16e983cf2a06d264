namespace Orvane.VO;

public class HomeInformationVO
{
    public int id;
    public string name;
    public string image_name;
    public int position;
    public string beginning_at;
    public string end_at;
    public bool is_display_daily;
}
