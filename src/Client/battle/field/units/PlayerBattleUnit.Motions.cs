using Orvane.Battle.BattleInfo;
using Orvane.Util;
using Orvane.VO;
using static Orvane.VO.ActiveAbilityEffectMasterVO;
using static Orvane.VO.VoiceMasterVO;

namespace Orvane.Battle.Unit;

// What it does of itself: it walks in, calls out, leaps, falls, and changes its shape.
public partial class PlayerBattleUnit
{
    public void PlayStartMotion() => InSet();

    public void InSet()
    {
        Utils.Log($"[PlayerBattleUnit.InSet] playerName:{unitVO.player_name} name:{unitName}");
        if (!unitVO.alive)
        {
            Chip.Play(ChipController.AnimDown);
            return;
        }
        // It may have been away.
        SetObjectActivation();
        StandReady();
    }

    public void InNextWave()
    {
        if (unitVO.alive)
            StandReady();
    }

    public void OutSet() => Utils.Log($"[PlayerBattleUnit.OutSet] playerName:{unitVO.player_name} name:{unitName}");

    public void KnockbackSet()
    {
        Utils.Log($"PlayerBattleUnit.KnockBackSet playerName:{unitVO.player_name}name:{unitName}");
        SetPresent(false);
    }

    public void SetMotion(string name) => Chip.Play(name, loop: true);

    public override void WinMotion(Action onFinish)
    {
        Chip.Play(ChipController.AnimWin, ended: () =>
        {
            // Whoever has won goes on rejoicing until the results cover the field.
            Chip.Play(ChipController.AnimWin, loop: true);
            onFinish();
        });
    }

    public override void Attack()
    {
        base.Attack();
        if (party_index == 0)
            PlayVoice(KIND_ENUM.ATTACK);
    }

    public override void Ability()
    {
        CallOut();
        base.Ability();
    }

    public override void Magic(ActionInfo? a_info)
    {
        CallOut();
        base.Magic(a_info);
    }

    public override void DeadFadeOut(Action callback)
    {
        base.DeadFadeOut(callback);
        if (party_index == 0)
            PlayVoice(KIND_ENUM.DEAD);
    }

    public override void Jump()
    {
        unitVO.action_inquiry = true;
        base.Jump();
    }

    public void MetamorphosisAction(string motion)
    {
        _colorEffect.MetamorphosisPauseColor();
        Metamorphosis(motion);
        _abilityName = "";
    }

    public void PlayMetamorphosisVoice() => PlayVoice(KIND_ENUM.METAMORPHOSIS);

    /// <summary>Takes on its other shape.</summary>
    public void MetamorphosisSD()
    {
        ReCreateUnitChip(ChipOf(unitVO.MetamorphosisChipPath) ?? Chip.Sheet);
        isMetamorphosis = true;
    }

    public void MetamorphosisFinish() => _colorEffect.MetamorphosisResumeColor();

    /// <summary>Comes onto the field when the battle begins, the main party first.</summary>
    internal IEnumerator<Wait> Appear(UnitMotion motion)
    {
        Root.Opacity = 0;
        yield return Wait.Seconds(motion.Delay + (partyOrder > 0 ? 0.25 : 0));
        // The rear parties come out of the middle of the picture.
        Tween.Opacity(Root, 1, 0.2f).Start();
        // A raid goes on while somebody comes back to it: he may have fallen before he is seen.
        if (Node.ActiveInTree)
            yield return StartRoutine(RunAnimation(motion));
    }

    /// <summary>Runs onto the field or off it. Between two waves all run together: the eye follows them.</summary>
    internal IEnumerator<Wait> RunAnimation(UnitMotion motion)
    {
        var animator = Root.Get<Animator>()!;
        animator.Speed = motion.Speed;
        Chip.Play(ChipController.AnimDash, loop: true);
        animator.Play(motion.Name);
        while (!animator.IsFinished)
            yield return Wait.Frame;
        Chip.Play(motion.Name == UnitMotion.TUMBLE_ANIMATION_CODE ? ChipController.AnimTumble : ChipController.AnimWait, loop: true);
    }

    /// <summary>Stands in the fight at once, or lies there, or leaps: whatever holds on him goes on.</summary>
    private void StandReady()
    {
        SetInBattle();
        if (HasBuff(BuffKinds.Stun))
            StartStone();
        else if (HasBuff(BuffKinds.Invisible))
            SetMode(MODE.JUMP);
        else
            Chip.Play(ChipController.AnimWait, loop: true);
    }

    private void PlayVoice(KIND_ENUM kind) => BattleSounds.Speak(kind, unitVO.unit_code, isMetamorphosis);

    /// <summary>What it says tells how strong the skill is, or for whom.</summary>
    private void CallOut()
    {
        if (_actionResults.Count == 0)
            return;
        if (MasterVO.Instance.ActiveAbilityMasterDic.TryGetValue(_actionResults[0].ability_code, out var ability))
            PlayVoice(VoiceOf(ability));
    }

    private KIND_ENUM VoiceOf(ActiveAbilityMasterVO ability)
    {
        if (!ability.effects.Exists(HasAttack))
            return ability.effects.Exists(static effect =>
                (TargetKinds)effect.target_kind is > TargetKinds.Invalid and <= TargetKinds.AllyAllDead
            )
                ? KIND_ENUM.SKILL_BUFF
                : KIND_ENUM.SKILL_DEBUFF;
        return unitVO.active_abilities.FindIndex(skill => skill.active_ability_code == ability.code) switch
        {
            0 => KIND_ENUM.SKILL_SMALL,
            1 => KIND_ENUM.SKILL_NORMAL,
            _ => KIND_ENUM.SKILL_BIG,
        };
    }
}
