/*
 * Adds up the critical and double ratios from the timer collections at each read, with highest
 * true for ups and false for downs.
 */
namespace BattleServer;

public abstract partial class Unit
{
    /// <summary>Per mille, as the next three.</summary>
    public int critical_up_ratio => critical_buff_timers.SumOfStrongest(highest: true);

    public int critical_down_ratio => critical_debuff_timers.SumOfStrongest(highest: false);

    public int bonus_double_up_ratio => _double_buff_timers.SumOfStrongest(highest: true);

    public int bonus_double_down_ratio => _double_debuff_timers.SumOfStrongest(highest: false);
}
