namespace BattleServer;

public sealed partial class EnemyUnit
{
    /// <summary>Damage has broken the stance, and the enemy has not had its turn since.</summary>
    public bool broken => stance_break_max_hp != 0 && stance_break_hp < 0;

    /// <summary>Ends a held stance without breaking it.</summary>
    public void clear_stance_timer() => throw new NotImplementedException();

    /// <summary>The turn after a broken stance.</summary>
    public void do_broken_action() => throw new NotImplementedException();
}
