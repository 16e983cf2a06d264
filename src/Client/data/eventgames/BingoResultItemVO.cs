namespace Orvane.VO;

public class BingoResultItemVO
{
    public string item_code;
    public int amount;
    public bool all_completed_reward;
}
