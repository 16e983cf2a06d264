namespace Orvane.VO;

/// <summary>How often the player has drawn from one gacha.</summary>
public class GachaVO
{
    public string gacha_code;
    public int count;
    public int step_count;
    public int stopper_step_count;
    public int stopper_repeat_count;

    /// <summary>Draws made today.</summary>
    public int daily_count;

    public GachaMasterVO master => field ??= MasterVO.Instance.GachaMasterDic[gacha_code];

    /// <summary>The player has not used up his draws. Whether the gacha runs now, its master tells.</summary>
    public bool isOpen =>
        HasLeft(master.daily_count, daily_count)
        && HasLeft(master.max_count, count)
        && (!master.stepable || step_count <= master.max_step_count);

    /// <summary>Once more, as the server counts it: however many things, it is one draw, and ten lead to the next step.</summary>
    public void CountDraw(int things)
    {
        count++;
        daily_count++;
        if (things == ten && master.stepable)
            step_count++;
    }

    private const int ten = 10;

    private static bool HasLeft(int limit, int used) => limit == 0 || used < limit;
}
