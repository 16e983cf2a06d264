namespace BattleServer;

public sealed partial class EnemyUnit
{
    /// <summary>The abilities still to come from the row of the attack table that was drawn last, and the HP percentage of that moment.</summary>
    readonly Queue<string> queued_attack_indexes = [];
    int queued_hp_ratio;

    /// <summary>Enters the field at the given slot.</summary>
    public void gush(int pos)
    {
        this.pos = pos;
        real_hp = initial_hp != 0 ? initial_hp : max_hp;
        start_battle(battle.instance.now);
        battle.instance.publish_info(Action.generate_gush_enemy(this));
    }

    /// <summary>The first turn comes up to half the wait early.</summary>
    public override void start_battle(long time)
    {
        base.start_battle(time);
        if (until_next_turn_msec <= 0)
            return;
        const float STEP_MSEC = Battle.BATTLE_LOOP_SEC * 1000;
        var steps = battle.random.Range(0, until_next_turn_msec / (STEP_MSEC * 2));
        until_next_turn_msec -= Mathf.RoundToInt(steps * STEP_MSEC);
    }

    /// <summary>Chooses the next attack and starts it.</summary>
    public void ai_attack()
    {
        if (use_active_ability != null)
            return;
        var ability = pick_ability();
        if (ability == null)
        {
            // The attack table has nothing for this moment.
            action();
            return;
        }
        // A silenced enemy goes on to its next ability in the next step.
        if (!ai_available(ability))
            return;
        use_active_ability = ability;
        if (ability.stance_name.Length > 0)
            add_stance_timer(ability);
        else
            ability_attack(stanced: false);
    }

    public bool ai_available(ActiveAbility ability) => !(silenced && ability.silence_flg);

    /// <summary>Carries the prepared ability out.</summary>
    void ability_attack(bool stanced)
    {
        if (use_active_ability is not { } ability)
            return;
        var was_maximized = maximized;
        set_is_maximized_by_itself_to_false();
        var echo = echo_casting && !ability.special;

        var targets = cast_ability(ability);
        spend_maximizing(was_maximized, ability);
        action();
        publish_ability(ability, targets, stanced);
        if (echo && alive)
            publish_ability(ability, cast_ability(ability), stanced);
        isFirstAbility = false;
        use_active_ability = null;
    }

    /// <summary>An attack that reached nobody can't be shown, but clients must see its stance end.</summary>
    void publish_ability(ActiveAbility ability, List<Unit> targets, bool stanced) =>
        battle.instance.publish_info(
            targets.Count == 0 && stanced
                ? Action.generate_prevent_stance(this, break_flg: false)
                : Action.generate(this, "ability", targets, ability.name, ability.code, ability, stanced)
        );

    ActiveAbility? pick_ability()
    {
        var code = isFirstAbility ? first_action_ability_code : pick_attack_index();
        foreach (var ability in active_abilities)
        {
            if (ability.code == code)
                return ability;
        }
        return null;
    }

    /// <summary>The next ability of the drawn row, until the HP fall into the band of another.</summary>
    string? pick_attack_index()
    {
        var hp_ratio = Mathf.FloorToInt((float)real_hp / max_hp * 100);
        if (queued_attack_indexes.Count == 0 || (hp_ratio != queued_hp_ratio && crossed_threshold(hp_ratio)))
            draw_attack_indexes(hp_ratio);
        return queued_attack_indexes.TryDequeue(out var code) ? code : null;
    }

    bool crossed_threshold(int hp_ratio) => ais.Exists(row => row.hp_ratio < queued_hp_ratio && row.hp_ratio >= hp_ratio);

    void draw_attack_indexes(int hp_ratio)
    {
        queued_attack_indexes.Clear();
        queued_hp_ratio = hp_ratio;
        var band = int.MaxValue;
        foreach (var row in ais)
        {
            if (row.hp_ratio >= hp_ratio && row.hp_ratio < band)
                band = row.hp_ratio;
        }
        var rows = ais.Where(row => row.hp_ratio == band).Select(static row => new RandomPickerObject<EnemyAi>(row, row.ratio));
        if (new RandomPicker<EnemyAi>(battle.random, rows).pick() is not { } drawn)
            return;
        foreach (var code in drawn.attack_indexes)
            queued_attack_indexes.Enqueue(code);
    }
}
