namespace Orvane.VO;

/// <summary>
/// The fighting numbers of one fighter, weapon or master row. Chances, resistances and <c>_ratio</c> values are in tenths of a percent.
/// Beside a number stand its shares: <c>_w</c> from weapons, already counted in it; <c>_p</c> from passives, <c>_m</c> from the memorial
/// collection and <c>_b</c> from the beginners' help, which <see cref="AddBonusStatus"/> counts in.
/// </summary>
public partial class StatusVO
{
    public int hp;
    public int hp_w;
    public double hp_m;
    public double hp_p;
    public int hp_b;
    public int mp;
    public int mp_w;
    public double mp_m;
    public double mp_p;
    public int mp_b;
    public int physical_offence;
    public int offense;
    public int offense_w;
    public double offense_m;
    public double offense_p;
    public int offense_b;
    public int physical_defence;
    public int defense;
    public int defense_w;
    public double defense_m;
    public double defense_p;
    public int magical_offence;
    public int magical_defence;
    public int mind;
    public int mind_w;
    public double mind_m;
    public double mind_p;
    public int mind_b;
    public int agility;
    public int agility_w;
    public double agility_p;
    public int resistance_attr1;
    public int resistance_attr1_w;
    public int resistance_attr2;
    public int resistance_attr2_w;
    public int resistance_attr3;
    public int resistance_attr3_w;
    public int resistance_attr10;
    public int resistance_attr10_w;
    public int resistance_attr11;
    public int resistance_attr11_w;
    public int resistance_attr12;
    public int resistance_attr12_w;
    public int resistance_attr20;
    public int resistance_attr20_w;
    public int resistance_attr21;
    public int resistance_attr21_w;
    public int resistance_attr30;
    public int resistance_attr30_w;
    public int resistance_attr31;
    public int resistance_attr31_w;
    public int double_ratio;
    public int double_ratio_w;
    public double double_ratio_m;
    public double double_ratio_p;
    public int stun_resistance_ratio;
    public int stun_resistance_ratio_w;
    public double stun_resistance_ratio_m;
    public double stun_resistance_ratio_p;
    public int poison_resistance_ratio;
    public int poison_resistance_ratio_w;
    public double poison_resistance_ratio_m;
    public double poison_resistance_ratio_p;
    public int critical_ratio;
    public int critical_ratio_w;
    public double critical_ratio_m;
    public double critical_ratio_p;
    public int silence_resistance_ratio;
    public int silence_resistance_ratio_w;
    public double silence_resistance_ratio_m;
    public double silence_resistance_ratio_p;
    public int counter_ratio;
    public int counter_ratio_w;
    public double counter_ratio_m;
    public double counter_ratio_p;
    public int hate_inc_ratio;
    public int hate_inc_ratio_w;
    public int hate_dec_ratio;
    public int hate_dec_ratio_w;
    public int atb_adjust_ratio;
    public int atb_adjust_ratio_w;
}
