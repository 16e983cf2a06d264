using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <remarks>A mine lies under a unit and goes off with each hit that the unit takes, until its time is over.</remarks>
public abstract partial class Unit
{
    const int MOST_MINES = 3;

    /// <summary>Oldest first.</summary>
    public readonly List<ActiveMineStructure> ActiveMines = [];

    /// <summary>A mine under this unit, with the damage worked out when it was laid.</summary>
    public sealed record ActiveMineStructure(BattleTimer.Schedule mine_timer, ActiveAbilityEffect ability_effect_for_mine, int damage);

    internal void ability_mine(ActiveAbilityEffect effect, Unit target)
    {
        add_mine_timer(effect, target);
        target.set_effect_info_by(effect);
    }

    /// <summary>Lays a mine under the target: one for each ability, in place of the oldest when there are too many.</summary>
    void add_mine_timer(ActiveAbilityEffect ability_effect, Unit target)
    {
        var ability = ability_effect.active_ability;
        var mines = target.ActiveMines;
        if (mines.Exists(mine => mine.ability_effect_for_mine.active_ability.code == ability.code))
            return;
        while (mines.Count >= MOST_MINES)
            target.clear_mine(mines[0]);

        void clear() => target.clear_mine_timer(ability_effect);
        var schedule = battle.timer.add(ability.duration_sec, periodic: true, clear);
        var hit = calc_ability_damage(ability_effect, target);
        // Enough hits on whoever lays it end it early; those on the target set it off.
        add_effect_cancel_condition(ability.code + "_mine_debuff", ability_effect, clear);
        target.publish_buff(BUFF_KINDS.mine, start: true, buff: true, attr: ability_effect.main_bonus_attr_key);
        mines.Add(new ActiveMineStructure(schedule, ability_effect, hit.damage));
    }

    /// <summary>The mines under this unit go off, once for each of so many hits.</summary>
    List<MineEffect>? mine_damages(int count, Unit from_unit)
    {
        if (ActiveMines.Count == 0)
            return null;
        // The record of the hit itself comes later, and tells of its own change to the barrier alone.
        var barrier_hp_value_of_hit = barrier_hp_value;
        var effects = new List<MineEffect>(ActiveMines.Count);
        foreach (var mine in ActiveMines.ToArray())
        {
            var damages = new int[count];
            Array.Fill(damages, -mine.damage);
            hp_modify(damages, from_unit, mine.ability_effect_for_mine);
            after_attacked(damages);
            effects.Add(new MineEffect(damages, mine.ability_effect_for_mine.main_bonus_attr_key));
        }
        barrier_hp_value = barrier_hp_value_of_hit;
        return effects;
    }

    void clear_mine_timers()
    {
        while (ActiveMines.Count > 0)
            clear_mine(ActiveMines[0]);
    }

    /// <summary>Takes up the mine that the ability has laid under this unit.</summary>
    void clear_mine_timer(ActiveAbilityEffect ability_effect)
    {
        var code = ability_effect.active_ability.code;
        if (ActiveMines.Find(mine => mine.ability_effect_for_mine.active_ability.code == code) is { } laid)
            clear_mine(laid);
    }

    void clear_mine(ActiveMineStructure mine)
    {
        mine.mine_timer.cancel();
        ActiveMines.Remove(mine);
        // Clients show one sign for all mines of an element.
        var attr = mine.ability_effect_for_mine.main_bonus_attr_key;
        if (!ActiveMines.Exists(other => other.ability_effect_for_mine.main_bonus_attr_key == attr))
            publish_buff(BUFF_KINDS.mine, start: false, buff: true, attr: attr);
    }
}
