using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <remarks>A jump takes two turns: at the first the unit leaves the ground, out of everyone's reach, at the second it lands and strikes.</remarks>
public abstract partial class Unit
{
    /// <summary>In the air and out of sight; the strike that ends it; the ability it strikes with.</summary>
    public bool jump;
    bool jump_attack;
    ActiveAbility? jump_active_ability;

    /// <summary>Whom it has leapt at, and with which effect.</summary>
    protected (ActiveAbilityEffect? effect, int battle_index) jump_aim;

    /// <summary>On the ground, where others can aim at it.</summary>
    public bool visible => !jump;

    /// <summary>In the air, and striking from there right now.</summary>
    public bool can_jump_attack => jump && jump_attack;

    internal void ability_jump(ActiveAbilityEffect effect, Unit target)
    {
        if (can_jump_attack)
        {
            _ability_attack(effect, [target], force_critical: false);
            return;
        }
        jump_active_ability = effect.active_ability;
        if (!jump)
            jump_aim = (effect, target.battle_index);
        _jump();
    }

    /// <summary>Ends a jump that can't go on: the unit has fallen, waits or is stunned.</summary>
    public void check_jump()
    {
        if (dead)
            jump_active_ability = null;
        if (inop)
            stop_invisible_buff();
    }

    /// <summary>Its player leaves the field: a fighter in the air comes down without a strike.</summary>
    public void be_wait()
    {
        if (player_unit_flg)
            stop_invisible_buff();
    }

    /// <summary>A unit in the air lands and strikes; its turn is spent then.</summary>
    public bool jump_action()
    {
        if (!jump)
            return false;
        action();
        _jump_attack();
        stop_invisible_buff();
        return true;
    }

    void _jump()
    {
        action();
        // One leap, however many it aims at.
        if (jump)
            return;
        battle.instance.publish_info(Action.generate_jump(this));
        start_invisible_buff();
    }

    protected virtual void _jump_attack()
    {
        // What it was told in the air waits for its next turn.
        var ordered = use_active_ability;
        use_active_ability = jump_active_ability;
        jump_attack = true;
        active_ability_attack(use_mp: false);
        jump_active_ability = null;
        use_active_ability = ordered;
    }

    void start_invisible_buff()
    {
        jump = true;
        publish_buff(BUFF_KINDS.invisible, start: true, buff: true);
        battle.sync_hate();
    }

    void stop_invisible_buff()
    {
        if (!jump)
            return;
        jump = false;
        jump_attack = false;
        publish_buff(BUFF_KINDS.invisible, start: false, buff: true);
        battle.sync_hate();
    }
}
