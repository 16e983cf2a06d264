namespace Orvane.VO;

public class CurrencyVO
{
    public string name;
    public int code;
    public string currency_type;
    public int point;
    public int total_limit_point;
    public int wday_limit_type;
    public int wday_remaining_point;
    public int wday_limit_point;
}
