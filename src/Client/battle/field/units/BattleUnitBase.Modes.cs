using Orvane.Core;

namespace Orvane.Battle.Unit;

// The machine: what happens in each mode, and how a unit dies, comes back and wins.
public abstract partial class BattleUnitBase
{
    /// <summary>Nothing is under way that the end of a battle or wave must wait for.</summary>
    public virtual bool IsFinish => intended == MODE.NONE && mode is (MODE.NONE or MODE.LOOP or MODE.BATTLE_DEAD_END or MODE.FINISH);

    public virtual bool IsDeadFinish => mode is MODE.NONE or MODE.BATTLE_DEAD_END or MODE.FINISH;

    /// <summary>It lies on the ground, or has gone.</summary>
    public bool HasFallen => mode is MODE.BATTLE_DEAD_WAIT or MODE.BATTLE_DEAD_END;

    /// <summary>One frame of the battle.</summary>
    public void onEnterFrame()
    {
        // What is lost falls when the blow lands, not when the engine tells of it.
        if (_attackWaitcount == 0)
            SyncRealHpWithBattleRealHp();
        ShowHeldNews();
        BeginWhenDue();
        switch (mode)
        {
            case MODE.NONE:
                mode = MODE.BATTLE_IN;
                break;
            case MODE.BATTLE_IN:
                mode = MODE.BATTLE_IN_WAIT;
                break;
            case MODE.BATTLE_IN_WAIT:
                mode = MODE.BATTLE_START;
                break;
            case MODE.BATTLE_START:
                mode = MODE.LOOP;
                break;
            case MODE.LOOP or MODE.ATTACK_LOOP or MODE.ABILITY_LOOP or MODE.MAGIC_LOOP:
                CheckDead();
                break;
            case MODE.ATTACK:
                Attack();
                mode = MODE.ATTACK_LOOP;
                break;
            case MODE.ABILITY:
                ShowSkillWord();
                Ability();
                mode = MODE.ABILITY_LOOP;
                break;
            case MODE.MAGIC:
                ShowSkillWord();
                Magic(null);
                mode = MODE.MAGIC_LOOP;
                break;
            case MODE.BATTLE_DEAD:
                mode = MODE.BATTLE_DEAD_WAIT;
                DeadFadeOut(() => mode = mode == MODE.BATTLE_DEAD_WAIT ? MODE.BATTLE_DEAD_END : mode);
                break;
            case MODE.BATTLE_DEAD_SUBSCRIPTION:
                if (unitVOBase.alive)
                    mode = MODE.LOOP;
                CheckDead();
                break;
            case MODE.BATTLE_WIN:
                mode = MODE.BATTLE_WIN_WAIT;
                WinMotion(() => mode = MODE.FINISH);
                break;
            case MODE.JUMP:
                Jump();
                mode = MODE.JUMP_LOOP;
                break;
            case MODE.DAMAGE:
                StartDamageMotion();
                break;
            case MODE.DAMAGE_LOOP:
                DamageLoop();
                break;
        }
    }

    /// <summary>Stands in the fight at once: at the start of a wave.</summary>
    public void SetInBattle()
    {
        mode = MODE.LOOP;
        intended = MODE.NONE;
        _actionResults.Clear();
        InvokeActionEffect();
    }

    public virtual void Won()
    {
        if (mode is not (MODE.NONE or MODE.BATTLE_DEAD_END))
            mode = MODE.BATTLE_WIN;
    }

    public void PrepareToFinish()
    {
        if (mode == MODE.JUMP_LOOP)
            CancelJump();
    }

    /// <summary>Back from the dead.</summary>
    public virtual void Reraise(int real_hp)
    {
        mode = MODE.BATTLE_IN;
        Node.Active = true;
        StopActing();
        _colorEffect.StartFadeIn(null);
        Hud.OnReraise(this);
    }

    /// <summary>Those that fade out call back when they are gone.</summary>
    public virtual void DeadFadeOut(Action callback)
    {
        StopActing();
        Hud.OnDefeat(this);
    }

    public virtual void WinMotion(Action onFinish) => onFinish();

    public virtual void Jump() { }

    public virtual void CancelJump() { }

    /// <summary>Whoever is away by then is seen again when he comes back.</summary>
    public void FadeIn()
    {
        Node.Active = IsOnField;
        _colorEffect.StartFadeIn(null);
    }

    public void FadeOut() => _colorEffect.StartFadeOut(() => Node.Active = false);

    protected virtual bool IsOnField => true;

    /// <summary>Nobody begins anything while a special skill is shown, nor after the last blow: what it did shows then, but not how.</summary>
    private void BeginWhenDue()
    {
        if (intended == MODE.NONE || App.core.currentBattle!.IsSpecialSkill)
            return;
        // Nor does anybody rise for what he did before he fell.
        if (Units.IsDecided || (HasFallen && !unitVOBase.alive))
            ForceInvolkeActionEffect();
        else if (cue <= Stage.Clock.Game)
            (mode, intended) = (intended, MODE.NONE);
    }

    /// <summary>Whoever has no HP left falls, but only after all blows that are on their way have been seen.</summary>
    protected void CheckDead()
    {
        if (unitVOBase.alive || !Node.ActiveInTree)
            return;
        var next = _attackWaitcount > 0 ? MODE.BATTLE_DEAD_SUBSCRIPTION : MODE.BATTLE_DEAD;
        if (mode == next)
            return;
        ForceInvolkeActionEffect();
        mode = next;
    }
}
