namespace BattleServer;

public abstract partial class PartyUnit
{
    public override List<Unit> active_ability_attack(bool use_mp)
    {
        if (use_active_ability is not { } ability || !is_usable(ability, use_mp))
            return [];
        aim_anew_if_needed(ability);
        if (!ability_has_targets(ability))
        {
            use_active_ability = null;
            publish_self();
            return [];
        }
        var was_maximized = maximized;
        set_is_maximized_by_itself_to_false();
        var echo = echo_casting && !ability.special;
        if (!has_special_points(ability))
            return [];

        // The strike that ends a jump belongs to the cast that began it, which has joined the chain and paid the special points.
        if (ability.special && !can_jump_attack)
            battle.special_chain.join(this, ability);
        var targets = proc_abiltiy(ability, use_mp);
        var count = active_ability_use_count.GetValueOrDefault(ability.code) + 1;
        active_ability_use_count[ability.code] = count;
        change_auto_target(targets);
        action();
        reduce_recast((PassiveAbilityConst.TARGET_ACTIONS)ability_position_adjust_kind(ability));
        if (!can_jump_attack || !ability.special)
            battle.special_ability_manager.handle_cast_ability(ability);
        var next = ability.is_used_untill_next_change_count(count) ? change_to_next(ability) : null;
        publish_ability(ability, targets, next);

        if (echo && alive)
        {
            var targets_of_echo = proc_abiltiy(ability, use_mp);
            change_auto_target(targets_of_echo);
            battle.special_ability_manager.handle_cast_ability(ability);
            publish_ability(ability, targets_of_echo, next);
        }
        if (!is_leaping)
            spend_maximizing(was_maximized, ability);
        use_active_ability = null;
        return targets;
    }

    /// <summary>Ready and affordable. A refusal may drop the unit's choice.</summary>
    protected abstract bool is_usable(ActiveAbility ability, bool use_mp);

    protected virtual bool has_special_points(ActiveAbility ability) => true;

    /// <summary>Pays for the ability, lets it work and starts its recast; gives the units it reached.</summary>
    protected abstract List<Unit> proc_abiltiy(ActiveAbility ability, bool use_mp);

    /// <summary>The seconds by which passives have changed the recast, as clients are told.</summary>
    protected virtual int recast_difference(ActiveAbility ability) => 0;

    /// <summary>The next ability of the chain takes the used one's place; gives it, or none when the used one isn't in its list.</summary>
    ActiveAbility? change_to_next(ActiveAbility ability)
    {
        active_ability_use_count[ability.code] = 0;
        var abilities = ability.special ? special_abilities : active_abilities;
        var place = abilities.FindIndex(other => other.code == ability.code);
        if (place < 0 || !next_active_abilities.TryGetValue(ability.next_active_ability_code, out var next))
            return null;
        next.next_recast(false);
        note_previous(next, ability);
        List<ActiveAbility> changed = [.. abilities];
        changed[place] = next;
        if (ability.special)
            special_abilities = changed;
        else
            active_abilities = changed;
        ai?.reload_active_abilities();
        return next;
    }

    protected virtual void note_previous(ActiveAbility next, ActiveAbility previous) { }

    /// <summary>It has left the ground with this ability, unseen, and strikes with it when it lands.</summary>
    bool is_leaping => !visible && !can_jump_attack;

    void publish_ability(ActiveAbility ability, List<Unit> targets, ActiveAbility? next)
    {
        if (is_leaping)
            return;
        if (targets.Count == 0)
        {
            publish_failure(ability);
            return;
        }
        battle.instance.publish_info(
            Action.generate(
                this,
                "ability",
                targets,
                ability.name,
                ability.code,
                ability,
                next_ability_code: next?.code,
                passive_recast_ratio: recast_difference(ability)
            )
        );
    }

    /// <summary>Clients can't show an action that reached nobody, a blinded healer's for one. Its player still sees what it cost.</summary>
    void publish_failure(ActiveAbility ability)
    {
        battle_message_id = -1;
        publish_self();
        // Nobody shows the skill, so nobody would tell the battle to go on.
        if (ability.special)
            battle.special_ability_manager.resume_battle();
    }

    /// <summary>Brings the player's view of this unit up to date.</summary>
    void publish_self() => battle.instance.publish_player_info(side, new InfoData("sync_unit", info(with_abilities: true)));
}
