using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

public abstract partial class Unit
{
    /// <summary>Ready, affordable, not silenced, and the buffs it asks for are there.</summary>
    public bool can_use_ability(ActiveAbility ability)
    {
        var hp_cost = ability.restricted_reduce_hp_ratio;
        return ability.until_recast_msec <= 0
            && !(silenced && ability.silence_flg)
            && real_mp >= ability.restricted_reduce_mp_ratio
            && (hp_cost <= 0 || real_hp >= (long)max_hp * hp_cost / 100)
            && (ability.required_buff_codes.Count == 0 || has_required_buffs(ability));
    }

    /// <summary>Ends the statuses that the ability uses up.</summary>
    public void consume_buff(ActiveAbility ability)
    {
        if (ability.required_buff_codes.Count == 0)
            return;
        if (ability.required_buff_is_total)
        {
            sort_and_fire(all_schedules_of(ability.required_buff_codes), ability.required_buff_amount);
            return;
        }
        foreach (var code in ability.required_buff_codes)
            sort_and_fire(schedules_of(code) ?? [], ability.required_buff_amount);
    }

    bool has_required_buffs(ActiveAbility ability)
    {
        if (ability.required_buff_is_total)
            return all_schedules_of(ability.required_buff_codes).Count >= ability.required_buff_amount;
        foreach (var code in ability.required_buff_codes)
        {
            if (schedules_of(code) is not { } schedules || schedules.Count < ability.required_buff_amount)
                return false;
        }
        return true;
    }

    /// <summary>Lets those end that have run the longest.</summary>
    static void sort_and_fire(List<BattleTimer.Schedule> schedules, int amount)
    {
        foreach (var schedule in schedules.OrderByDescending(schedule => schedule.delta_time).Take(amount).ToList())
            schedule.fire();
    }

    List<BattleTimer.Schedule> all_schedules_of(List<string> buff_codes) =>
        [.. buff_codes.Distinct().SelectMany(code => schedules_of(code) ?? [])];

    /// <summary>What ends the unit's statuses of this kind; none when the kind can't be asked for, or none of a stacking kind runs.</summary>
    List<BattleTimer.Schedule>? schedules_of(string buff_code)
    {
        if (battle.buffs.Find(buff => buff.code == buff_code) is not { } buff)
            return null;
        return buff.kind switch
        {
            ABILITY_KIND.regene => single(hot_finish_timer),
            ABILITY_KIND.poison => single(dot_finish_timer),
            ABILITY_KIND.refresh => single(mp_hot_finish_timer),
            ABILITY_KIND.anti_regene => single(anti_hot_finish_timer),
            ABILITY_KIND.counter => single(counter_timer?.finish),
            ABILITY_KIND.stun => single(stun_timer?.finish),
            ABILITY_KIND.fog => single(fog_timer?.finish),
            ABILITY_KIND.berserker => single(berserker_timer?.finish),
            ABILITY_KIND.silence => single(silence_timer?.finish),
            ABILITY_KIND.collapse => single(collapse_timer?.finish),
            ABILITY_KIND.protect => single(protect_buff_timer?.finish),
            ABILITY_KIND.mind => single(mind_buff_timer?.finish),
            ABILITY_KIND.resist => stacked(buff.buff ? resist_buff_timers : resist_debuff_timers),
            ABILITY_KIND.speed => stacked(buff.buff ? speed_buff_timers : speed_debuff_timers),
            ABILITY_KIND.critical => stacked(buff.buff ? critical_buff_timers : critical_debuff_timers),
            ABILITY_KIND._double => stacked(buff.buff ? _double_buff_timers : _double_debuff_timers),
            ABILITY_KIND.attack_damage => stacked(buff.buff ? attack_damage_buff_timers : attack_damage_debuff_timers),
            ABILITY_KIND.defence_damage => stacked(buff.buff ? defence_damage_buff_timers : defence_damage_debuff_timers),
            ABILITY_KIND.offense => by_attribute(buff.buff ? offense_buff_timers : offense_debuff_timers),
            _ => null,
        };
    }

    static List<BattleTimer.Schedule> single(BattleTimer.Schedule? schedule) => schedule != null ? [schedule] : [];

    static List<BattleTimer.Schedule>? stacked(StackedStatuses statuses)
    {
        if (statuses.Count == 0)
            return null;
        var schedules = new List<BattleTimer.Schedule>(statuses.Count);
        for (var i = 0; i < statuses.Count; i++)
            schedules.Add(statuses[i].timer);
        return schedules;
    }

    static List<BattleTimer.Schedule>? by_attribute(AttributeValues<Status> statuses)
    {
        List<BattleTimer.Schedule> schedules =
        [
            .. AttributeValues.Codes.Select(attr => statuses[attr]?.finish).OfType<BattleTimer.Schedule>(),
        ];
        return schedules.Count > 0 ? schedules : null;
    }
}
