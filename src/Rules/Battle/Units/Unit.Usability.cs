/*
 * Decides whether a unit can use an ability and ends the statuses that the ability uses up. A
 * required buff code is looked up in battle.buffs for its kind and side, and requirable turns
 * these into the schedules that end the running statuses. has_required_buffs counts those
 * schedules and consume_buff fires them, both through the same lookup, so what is counted is also
 * what can be spent. consume_buff does not check the amount again, so can_use_ability has to come
 * first.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

public abstract partial class Unit
{
    /// <summary>Ready, affordable, not silenced, and the buffs it asks for are there.</summary>
    public bool can_use_ability(ActiveAbility ability)
    {
        // The HP cost is a percentage of max_hp: at 1000 max HP a cost of 30 needs 300, and
        // exactly 300 is enough. A cost of 0 or less asks for nothing. The cast to long keeps the
        // product from overflowing at high HP.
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
            // The amount is shared by all codes: with an amount of 3, two statuses of one code and
            // one of another are enough, and those three end.
            sort_and_fire(all_schedules_of(ability.required_buff_codes), ability.required_buff_amount);
            return;
        }
        // Here each code gives up the full amount by itself. A code without schedules adds nothing
        // to end.
        foreach (var code in ability.required_buff_codes)
            sort_and_fire(schedules_of(code) ?? [], ability.required_buff_amount);
    }

    bool has_required_buffs(ActiveAbility ability)
    {
        if (ability.required_buff_is_total)
            return all_schedules_of(ability.required_buff_codes).Count >= ability.required_buff_amount;
        foreach (var code in ability.required_buff_codes)
        {
            // Null means an unknown code, a kind that has no entry in requirable, or a stacking
            // kind with none running; it fails whatever the amount is.
            if (schedules_of(code) is not { } schedules || schedules.Count < ability.required_buff_amount)
                return false;
        }
        return true;
    }

    /// <summary>Lets those end that have run the longest.</summary>
    static void sort_and_fire(List<BattleTimer.Schedule> schedules, int amount)
    {
        // The largest delta_time comes first, and equal ones keep their order. The choice is
        // copied to a list before the first fire, since firing can change the unit's statuses.
        // With fewer schedules than the amount, all of them fire.
        foreach (var schedule in schedules.OrderByDescending(schedule => schedule.delta_time).Take(amount).ToList())
            schedule.fire();
    }

    /// <summary>
    /// Distinct keeps a code that is listed twice from counting its statuses twice; codes that give
    /// null add nothing.
    /// </summary>
    List<BattleTimer.Schedule> all_schedules_of(List<string> buff_codes) =>
        [.. buff_codes.Distinct().SelectMany(code => schedules_of(code) ?? [])];

    /// <summary>The statuses that a skill can ask for. Told by whether it raises its unit: what ends it, null when none of a stacking kind runs.</summary>
    static readonly Dictionary<ABILITY_KIND, Func<Unit, bool, List<BattleTimer.Schedule>?>> requirable = new()
    {
        [ABILITY_KIND.regene] = static (unit, _) => single(unit.hot_finish_timer),
        [ABILITY_KIND.poison] = static (unit, _) => single(unit.dot_finish_timer),
        [ABILITY_KIND.refresh] = static (unit, _) => single(unit.mp_hot_finish_timer),
        [ABILITY_KIND.anti_regene] = static (unit, _) => single(unit.anti_hot_finish_timer),
        [ABILITY_KIND.counter] = static (unit, _) => single(unit.counter_timer?.finish),
        [ABILITY_KIND.stun] = static (unit, _) => single(unit.stun_timer?.finish),
        [ABILITY_KIND.fog] = static (unit, _) => single(unit.fog_timer?.finish),
        [ABILITY_KIND.berserker] = static (unit, _) => single(unit.berserker_timer?.finish),
        [ABILITY_KIND.silence] = static (unit, _) => single(unit.silence_timer?.finish),
        [ABILITY_KIND.collapse] = static (unit, _) => single(unit.collapse_timer?.finish),
        [ABILITY_KIND.protect] = static (unit, _) => single(unit.protect_buff_timer?.finish),
        [ABILITY_KIND.mind] = static (unit, _) => single(unit.mind_buff_timer?.finish),
        [ABILITY_KIND.resist] = static (unit, is_buff) => stacked(is_buff ? unit.resist_buff_timers : unit.resist_debuff_timers),
        [ABILITY_KIND.speed] = static (unit, is_buff) => stacked(is_buff ? unit.speed_buff_timers : unit.speed_debuff_timers),
        [ABILITY_KIND.critical] = static (unit, is_buff) => stacked(is_buff ? unit.critical_buff_timers : unit.critical_debuff_timers),
        [ABILITY_KIND._double] = static (unit, is_buff) => stacked(is_buff ? unit._double_buff_timers : unit._double_debuff_timers),
        [ABILITY_KIND.attack_damage] = static (unit, is_buff) =>
            stacked(is_buff ? unit.attack_damage_buff_timers : unit.attack_damage_debuff_timers),
        [ABILITY_KIND.defence_damage] = static (unit, is_buff) =>
            stacked(is_buff ? unit.defence_damage_buff_timers : unit.defence_damage_debuff_timers),
        [ABILITY_KIND.offense] = static (unit, is_buff) => by_attribute(is_buff ? unit.offense_buff_timers : unit.offense_debuff_timers),
    };

    /// <summary>
    /// Tells from the table alone, without a unit, whether schedules_of can find anything for the
    /// kind.
    /// </summary>
    public static bool can_be_required(ABILITY_KIND status) => requirable.ContainsKey(status);

    /// <summary>
    /// The buff's own side is passed on, so a code for a speed debuff counts only slowing statuses.
    /// The kinds with a single status ignore it.
    /// </summary>
    List<BattleTimer.Schedule>? schedules_of(string buff_code) =>
        battle.buffs.Find(buff => buff.code == buff_code) is { } buff && requirable.TryGetValue(buff.kind, out var schedules)
            ? schedules(this, buff.buff)
            : null;

    /// <summary>
    /// Gives an empty list rather than null when the status is off. It holds one schedule at most,
    /// so such a code can't meet an amount of 2 by itself.
    /// </summary>
    static List<BattleTimer.Schedule> single(BattleTimer.Schedule? schedule) => schedule != null ? [schedule] : [];

    static List<BattleTimer.Schedule>? stacked(StackedStatuses statuses)
    {
        if (statuses.Count == 0)
            return null;
        // The schedules are copied to a new list, because ending a status removes it from the
        // collection being read.
        var schedules = new List<BattleTimer.Schedule>(statuses.Count);
        for (var i = 0; i < statuses.Count; i++)
            schedules.Add(statuses[i].timer);
        return schedules;
    }

    static List<BattleTimer.Schedule>? by_attribute(AttributeValues<Status> statuses)
    {
        // Each element with a running status counts as one, so offense on two elements meets an
        // amount of 2. OfType drops the elements that have none.
        List<BattleTimer.Schedule> schedules =
        [
            .. AttributeValues.Codes.Select(attr => statuses[attr]?.finish).OfType<BattleTimer.Schedule>(),
        ];
        return schedules.Count > 0 ? schedules : null;
    }
}
