namespace Orvane.VO;

public class MemorialCollectBonusVO
{
    public int total_hp;
    public int total_mp;
    public int total_offense;
    public int total_defense;
    public int total_mind;
    public int total_critical_ratio;
    public int total_double_ratio;
    public int total_counter_ratio;
    public int total_stun_resistance_ratio;
    public int total_poison_resistance_ratio;
    public int total_silence_resistance_ratio;

    public enum STATUS
    {
        HP = 0,
        MP = 1,
        OFFENCE = 2,
        DEFENCE = 3,
        MIND = 4,
        CRITICAL = 5,
        DOUBLE = 6,
        COUNTER = 7,
        STUN = 8,
        POISON = 9,
        SILENCE = 10,
    }

    public Dictionary<STATUS, decimal> TotalCollectBonusDic => throw new NotImplementedException();
}
