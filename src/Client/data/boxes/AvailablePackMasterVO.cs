namespace Orvane.VO;

public class AvailablePackMasterVO
{
    public string pack_code;
    public string master_name;
    public string master_code;
    public string name;
    public string beginning_at;
    public string end_at;
}
