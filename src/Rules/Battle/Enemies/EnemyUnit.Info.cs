namespace BattleServer;

public sealed partial class EnemyUnit
{
    protected override void add_own_info(Document info)
    {
        info.Add("pos", pos);
        info.Add("hate_unit_id", hate_unit_id);
        info.Add("real_barrier_hp", real_barrier_hp);
        info.Add("max_barrier_hp", max_barrier_hp);
        info.Add("break_hp", stance_break_hp);
        info.Add("max_break_hp", stance_break_max_hp);
    }
}
