namespace BattleServer;

/// <remarks>Some attacks begin with a stance, which enough damage breaks before the attack comes.</remarks>
public sealed partial class EnemyUnit
{
    /// <summary>Damage has broken the stance, and the enemy has not had its turn since.</summary>
    public bool broken => stance_break_max_hp != 0 && stance_break_hp < 0;

    /// <summary>Ends a held stance without breaking it.</summary>
    public void clear_stance_timer()
    {
        if (stance_timer == null)
            return;
        stance_timer.cancel();
        stance_timer = null;
        use_active_ability = null;
    }

    /// <summary>The turn after a broken stance.</summary>
    public void do_broken_action()
    {
        var ability = stance_break_ability;
        clear_broken();
        if (ability == null)
        {
            action();
            return;
        }
        use_active_ability = ability;
        ability_attack(stanced: false);
    }

    void add_stance_timer(ActiveAbility ability)
    {
        battle.instance.publish_info(Action.generate_stance_prepare(this, ability.stance_name, ability.break_hp));
        stance_timer = battle.timer.add(ability.recast_sec, periodic: true, finish_stance);
        stance_break_max_hp = stance_break_hp = ability.break_hp;
        stance_break_ability = ability.active_ability_for_break;
    }

    void finish_stance()
    {
        ability_attack(stanced: true);
        clear_stance_timer();
        clear_broken();
    }

    void damage_stance(int damage)
    {
        // What has come to exactly 0 holds until the attack.
        if (stance_timer == null || stance_break_max_hp == 0 || stance_break_hp == 0)
            return;
        stance_break_hp -= damage;
        if (stance_break_hp < 0)
            break_stance();
    }

    void break_stance()
    {
        clear_stance_timer();
        // The break has a record of its own; the numbers of the hit belong to the record of the hit, which comes next.
        var (hp, barrier) = (hp_value, barrier_hp_value);
        clear_hp_mp_value();
        set_effect_info(new Effect());
        (hp_value, barrier_hp_value) = (hp, barrier);
        battle.instance.publish_info(Action.generate_prevent_stance(this, break_flg: true));
    }

    void clear_broken()
    {
        stance_break_max_hp = stance_break_hp = 0;
        stance_break_ability = null;
    }
}
