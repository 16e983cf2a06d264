using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

public sealed partial class EnemyUnit
{
    /// <summary>
    /// Starts the regeneration that the enemy has by nature, in place of one that it was given before the battle. One that an ability gives
    /// later takes its place for good.
    /// </summary>
    public void add_hot_or_dot_buff()
    {
        if (regene_per_sec < 1)
            return;
        clear_hot_timer();
        if (current_regene_value > 0)
            publish_buff(BUFF_KINDS.regene, start: true, buff: true);
        hot_timer = new(BUFF_KINDS.regene) { ticks = battle.timer.add(regene_per_sec, periodic: true, regenerate) };
    }

    int current_regene_value =>
        real_hp >= max_hp * 0.5f ? regene_value
        : real_hp >= max_hp * 0.25f ? regene_u50_value
        : regene_u25_value;

    void regenerate()
    {
        if (!active)
            return;
        var value = current_regene_value;
        if (value > 0)
            hot_proc(value, null);
        else if (value < 0)
            dot_proc(-value, null);
    }
}
