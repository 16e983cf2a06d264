namespace Orvane.VO;

public class HomeBannerVO
{
    public string name;
    public string image_name;
    public string site_url;
    public string site_url_params;
    public string address;
    public int sort_order;
    public int position;
    public int function;
    public string beginning_at;
    public string end_at;
}
