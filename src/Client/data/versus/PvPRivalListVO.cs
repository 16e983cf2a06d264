namespace Orvane.VO;

public class PvPRivalListVO
{
    public int id;
    public string display_id;
    public string name;
    public string favorite_unit_code;
    public List<AllParties> unit;
    public int rank;
    public int rival_rate;
    public int power;
    public string clan_code;
    public int rival_rank;
}
