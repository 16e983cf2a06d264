/*
 * Guards are Status slots on the guarded unit, filled by handlers that run on the caster. Most
 * need only start and end, but two change what deadly hits do. Rebirth trims the hits in
 * rebirth_modify before the unit falls, while revival gives HP back in revive_action after the
 * fall. A counter sends a second sign to clients when it has a bonus, so its start and clear
 * methods must stay paired.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <remarks>What keeps a unit, or others, from harm. The handlers run on the caster.</remarks>
public abstract partial class Unit
{
    /// <summary>
    /// The whole ability stays reachable through the status's effect for as long as the counter
    /// runs.
    /// </summary>
    public Status? counter_timer;
    public bool counter_flg => counter_timer != null;
    ActiveAbility? counter_ability => counter_timer?.effect?.active_ability;

    public Status? cover_timer;
    public bool cover_flg => cover_timer != null;
    public ActiveAbility? cover_ability => cover_timer?.effect?.active_ability;

    /// <summary>
    /// The effect's main_bonus is the chance in 100 that parried draws against on each call.
    /// </summary>
    public Status? parry_timer;
    ActiveAbilityEffect? ability_effect_for_parry => parry_timer?.effect;

    /// <summary>
    /// A running status is not enough to draw attacks: engaged also asks that the unit is alive and
    /// not in a jump.
    /// </summary>
    public Status? engage_timer;

    /// <summary>
    /// Fog and collapse read this when they are cast and then miss. It does not cure one that
    /// already runs.
    /// </summary>
    public Status? protect_buff_timer;
    public bool protect => protect_buff_timer != null;

    public Status? anti_status_decline_timer;

    public Status? rebirth_timer;
    public bool rebirth_flg => rebirth_timer != null;
    ActiveAbilityEffect? rebirth_ability => rebirth_timer?.effect;

    /// <summary>From 1 on, the running guard is granted once more when its time is over. Nothing sets it.</summary>
    public int rebirth_extend_sec;

    /// <summary>No time ends it: it waits for the unit's fall.</summary>
    public Status? revive_timer;
    ActiveAbilityEffect? revive_ability => revive_timer?.effect;
    public int revive_hp => revive_timer?.value ?? 0;

    /// <summary>Whether the unit draws the enemies' attacks.</summary>
    public bool engaged => engage_timer != null && alive && !jump;

    /// <summary>Draws whether the unit fends a hit off.</summary>
    public bool parried() => ability_effect_for_parry is { } effect && battle.election.lot(effect.main_bonus, 100);

    internal void ability_counter(ActiveAbilityEffect effect, Unit target)
    {
        target.add_counter_buff_timer(effect);
        note_alone(effect, target);
    }

    internal void ability_cover(ActiveAbilityEffect effect, Unit target)
    {
        target.add_cover_buff_timer(effect);
        target.set_effect_info_by(effect);
    }

    internal void ability_parry(ActiveAbilityEffect effect, Unit target)
    {
        target.add_parry_timer(effect);
        target.set_effect_info_by(effect);
    }

    internal void ability_engage(ActiveAbilityEffect effect, Unit target)
    {
        // The hate goes to the caster's effect on the enemies, while the engage status goes to the
        // target.
        add_engage_hate_by(effect);
        target.add_engage_buff_timer(effect);
        target.set_effect_info_by(effect);
    }

    void add_engage_hate_by(ActiveAbilityEffect effect)
    {
        // Only a player's unit stirs up hate; for others the status alone is started.
        if (this is not PlayerUnit)
            return;
        foreach (var enemy in battle.alive_enemy_units_in_current_group)
            draw_hate_of(enemy, effect);
    }

    internal void ability_protect(ActiveAbilityEffect effect, Unit target)
    {
        target.add_protect_buff_timer(effect);
        target.set_effect_info_by(effect);
    }

    internal void ability_anti_status_decline(ActiveAbilityEffect effect, Unit target)
    {
        target.add_anti_status_decline_timer(effect);
        target.set_effect_info_by(effect);
    }

    internal void ability_rebirth(ActiveAbilityEffect effect, Unit target) => target.add_rebirth_buff_timer(effect);

    /// <summary>Turns a deadly list of hits into one that leaves 1 HP, if the unit is strong enough for its guard.</summary>
    int[] rebirth_modify(int[] damages)
    {
        // Hits are negative, so their negated sum is the total damage. The list comes back
        // unchanged if the unit survives it or has less than main_bonus percent of its maximum HP.
        // The long keeps the product from overflowing. A guard must be running, because a deadly
        // total reads rebirth_ability without a null check.
        if (-Mathf.Sum(damages) < real_hp || real_hp < (long)max_hp * rebirth_ability!.main_bonus / 100)
            return damages;
        var endurable = real_hp - 1;
        var endured = new int[damages.Length];
        for (var i = 0; i < damages.Length; i++)
        {
            // With 100 HP, 99 can be endured: hits of -60, -30 and -40 become -60, -30 and -9, and
            // 1 HP is left. Hits after that become 0, so the list keeps its length.
            endured[i] = Math.Max(damages[i], -endurable);
            endurable += endured[i];
        }
        // The guard is used up by one rescue, and clearing it also drops a pending extension.
        clear_rebirth_buff_timer();
        return endured;
    }

    /// <summary>Raises a fallen unit that was promised a revival.</summary>
    void revive_action()
    {
        if (revive_ability is not { } effect)
            return;
        // All three are read first, because revive_hp falls to 0 once the slot is empty and the
        // heal below may replace hp_value.
        var (revive, hp, deadly_hits) = (revive_timer, revive_hp, hp_value);
        // Off while it acts: a revival that gives no HP would set itself off again without end.
        revive_timer = null;
        var healed = hp_modify([hp], this);
        // Put back so that the clear method below finds a running status to end.
        revive_timer = revive;
        battle.instance.publish_info(Action.generate_hot(this, healed, effect.active_ability.code));
        clear_revive_buff_timer();
        // Leaves the hits that felled the unit in hp_value, not the heal.
        hp_value = deadly_hits;
    }

    void add_counter_buff_timer(ActiveAbilityEffect effect)
    {
        start(ref counter_timer, new(BUFF_KINDS.counter, effect), clear_counter_buff_timer, "counter_buff");
        // Clients get a separate sign for a counter that also has a bonus.
        if (effect.main_bonus > 0)
            publish_buff(BUFF_KINDS.reflection_up, start: true, buff: true);
    }

    void clear_counter_buff_timer()
    {
        // Has to come before end, since counter_ability is read from the slot that end empties.
        // With no counter running the pattern fails and nothing is sent.
        if (counter_ability is { main_effect.main_bonus: > 0 })
            publish_buff(BUFF_KINDS.reflection_up, start: false, buff: true);
        end(ref counter_timer);
    }

    void add_cover_buff_timer(ActiveAbilityEffect effect) => start(ref cover_timer, new(BUFF_KINDS.cover, effect), clear_cover_buff_timer);

    void clear_cover_buff_timer() => end(ref cover_timer);

    void add_parry_timer(ActiveAbilityEffect effect) => start(ref parry_timer, new(BUFF_KINDS.parry, effect), clear_parry_timer);

    void clear_parry_timer() => end(ref parry_timer);

    void add_engage_buff_timer(ActiveAbilityEffect effect) =>
        start(ref engage_timer, new(BUFF_KINDS.engage, effect), clear_engage_buff_timer, "engage_buff");

    void clear_engage_buff_timer() => end(ref engage_timer);

    void add_protect_buff_timer(ActiveAbilityEffect effect) =>
        start(ref protect_buff_timer, new(BUFF_KINDS.protect, effect), clear_protect_buff_timer, "protect_buff");

    void clear_protect_buff_timer() => end(ref protect_buff_timer);

    void add_anti_status_decline_timer(ActiveAbilityEffect effect) =>
        start(
            ref anti_status_decline_timer,
            new(BUFF_KINDS.anti_status_decline, effect),
            clear_anti_status_decline_timer,
            "anti_status_decline_buff"
        );

    void clear_anti_status_decline_timer() => end(ref anti_status_decline_timer);

    void add_rebirth_buff_timer(ActiveAbilityEffect effect) =>
        start(ref rebirth_timer, new(BUFF_KINDS.rebirth, effect), clear_rebirth_buff_timer, expire: expire_rebirth);

    void expire_rebirth()
    {
        // Read before clearing, which empties the slot and sets rebirth_extend_sec to 0. The
        // regranted guard therefore finds 0 and is not extended again. Only whether the number is
        // above 0 matters here, not its size.
        var extended = rebirth_extend_sec > 0 ? rebirth_ability : null;
        clear_rebirth_buff_timer();
        if (extended != null)
            add_rebirth_buff_timer(extended);
    }

    /// <summary>
    /// Every end of the guard, by time, rescue or otherwise, takes the extension with it.
    /// </summary>
    void clear_rebirth_buff_timer() => end(ref rebirth_timer, static unit => unit.rebirth_extend_sec = 0);

    /// <summary>The unit will rise again with so many HP.</summary>
    void add_revive_buff_timer(ActiveAbilityEffect effect, int revive_hp)
    {
        clear_revive_buff_timer();
        // Built without start, so it has no finish timer. The given HP replace the main_bonus that
        // the constructor put into value.
        revive_timer = new(BUFF_KINDS.revive, effect) { value = revive_hp };
        publish_buff(BUFF_KINDS.revive, start: true, buff: true);
    }

    public void clear_revive_buff_timer() => end(ref revive_timer);
}
