namespace Orvane.VO;

public class PaymentCampaignVO
{
    public string view_limit_from;
    public string view_limit_to;
    public int required_price;
    public string banner_path;
    public string information_url;
}
