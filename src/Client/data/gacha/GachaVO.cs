namespace Orvane.VO;

public class GachaVO
{
    public string gacha_code;
    public int count;
    public int step_count;
    public int stopper_step_count;
    public int stopper_repeat_count;
    public int daily_count;

    public bool isOpen => throw new NotImplementedException();

    public GachaMasterVO master => throw new NotImplementedException();
}
