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
}
