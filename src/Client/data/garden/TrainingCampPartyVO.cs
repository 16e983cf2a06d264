namespace Orvane.VO;

public class TrainingCampPartyVO
{
    public int id;
    public int player_id;
    public string training_camp_code;
    public int success_ratio;
    public int status;
    public List<int> unit_ids;
    public string beginning_at;
    public string end_at;

    public DateTime EndAt => throw new NotImplementedException();
}
