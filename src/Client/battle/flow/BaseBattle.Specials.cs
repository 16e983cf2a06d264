/*
 * Queues special skills and shows them one after the other. Stack adds a skill and starts it if
 * none is running; StartSpecialSkill pauses the battle and plays the cut-in, whose callbacks lead
 * to onUIFade and then Perform. Perform starts the routine that plays motion, effect, results and
 * a possible change of shape. onFinishSpecial takes the entry off the list and starts the next, or
 * lets GoOn resume the battle. The first entry of stackSpecialActionInfos is the one being shown,
 * so it must stay there until it has finished.
 */
using Orvane.Battle.BattleInfo;
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.VO;
using static Orvane.VO.ActiveAbilityMasterVO;

namespace Orvane.Battle;

// Special skills, one at a time: all else stands still while one is announced, seen and felt.
public abstract partial class BaseBattle
{
    /// <summary>Cross bursts begin with this stage.</summary>
    public const int XBURSTFIRSTSTEP = 0;

    /// <summary>Begins the next special skill that waits. False when there is none.</summary>
    public bool StartSpecialSkill()
    {
        // Called by Stack for the first entry and by onFinishSpecial for each one after it. True
        // means only that the announcement has begun.
        if (stackSpecialActionInfos.Count == 0)
        {
            uiManager!.ForceChangeAllFcState();
            return false;
        }
        // Read but not removed: while it stays in the list, Stack sees a skill running and merely
        // queues new ones.
        var next = stackSpecialActionInfos[0];
        // Outside raids this flag makes OnEnterFrame skip Step during the battle loop. An
        // opponent's skill doesn't set it, but leaves it on if a player's skill came just before.
        if (next.user != null)
            uiManager!.isFlarecast = true;
        IsSpecialSkill = true;
        uiManager!.ForcedXbAttentionNonPlay();
        // The engine too: it waits only for a while by itself, and several in a row take longer.
        PauseBattle(true);
        // Stops a routine that may still run for an earlier skill, before this one starts its own.
        DisposeWaitLoadSpecialSkillEnumerator();
        if (next.user != null)
            uiManager.PlayLimitBreakCutIn(
                next.user,
                next.specialAbilityMaster,
                () => uiManager.ActivateFace(next.user.unitVO),
                () => onUIFade(next),
                () => Perform(next),
                record.IsDuel ? null : next.actionInfo.cross_burst
            );
        else
            uiManager.PlayLimitBreakCutIn(next.pvpuser!, next.specialAbilityMaster, () => onUIFade(next), () => Perform(next));
        return true;
    }

    /// <summary>What joining the special skill just shown is worth, and until when.</summary>
    public void XBurstNextBonusSet(CrossBurst crossBurst, UnitVO user, ActiveAbilityMasterVO skill)
    {
        // Indexed by stage, plus one if the player may still join. At stage 0 that gives
        // chain_bonus1, or 0 for whoever can't join; stage 2 plus one is clamped back to 2,
        // chain_bonus2.
        ReadOnlySpan<int> bonuses = [0, skill.chain_bonus1, skill.chain_bonus2];
        uiManager!.SetCrossBurstEndTime(crossBurst.rest_time);
        uiManager.XBurstLimitTime = crossBurst.rest_time;
        int me = App.core.playerVO.id;
        // Nobody joins his own burst or the same one twice. A missing list of ids counts as nobody
        // having joined.
        bool mayJoin = user.player_id != me && crossBurst.used_player_ids?.Contains(me) != true;
        uiManager.NextBurstBonus = bonuses[Math.Clamp(crossBurst.stage + (mayJoin ? 1 : 0), XBURSTFIRSTSTEP, bonuses.Length - 1)];
        uiManager.SetXbActtionTrigger(mayJoin);
    }

    /// <summary>One special skill that waits or is shown.</summary>
    private sealed record SpecialActionInfo(
        RunningAction action,
        PlayerBattleUnit? user,
        PvPEnemyBattleUnit? pvpuser,
        List<BattleUnitBase?> targets,
        ActiveAbilityMasterVO specialAbilityMaster
    )
    {
        public ActionInfo actionInfo => action.Info;

        /// <summary>
        /// One of user and pvpuser is set: Stack casts the actor to both types and sends monsters
        /// another way before.
        /// </summary>
        public BattleUnitBase view => user != null ? user : pvpuser!;
    }

    /// <summary>
    /// In order of arrival, with the one being shown at the front.
    /// </summary>
    private readonly List<SpecialActionInfo> stackSpecialActionInfos = [];
    /// <summary>
    /// The routine that performs the current skill; null while none runs or once it is about to
    /// hand over.
    /// </summary>
    private Routine? waitloadSpecialSkillEnumerator;

    /// <summary>
    /// Indexed by the place of the skill in the actor's special_ability_info, see VoiceOf.
    /// </summary>
    private static readonly VoiceMasterVO.KIND_ENUM[] voices =
    [
        VoiceMasterVO.KIND_ENUM.SKILL_EX1,
        VoiceMasterVO.KIND_ENUM.SKILL_EX2,
        VoiceMasterVO.KIND_ENUM.SKILL_EX3,
    ];

    /// <summary>None for anything but a special skill.</summary>
    private static ActiveAbilityMasterVO? SpecialSkillOf(ActionInfo info) =>
        MasterVO.Instance.ActiveAbilityMasterDic.TryGetValue(info.action.code, out var skill) && skill.special ? skill : null;

    /// <summary>
    /// Takes a special skill in. Monsters, and anybody once the battle is decided, act at once
    /// without the queue.
    /// </summary>
    private void Stack(RunningAction action, BattleUnitBase actor, ActiveAbilityMasterVO skill)
    {
        if (actor is EnemyBattleUnit || unitManager!.IsDecided)
        {
            // Monsters have no announcement of their own, and after the last blow nobody has.
            actor.Action(action.Info, () => setActionEffect(action, actor));
            return;
        }
        OnUseSpecialSkill(actor, skill);
        // Keeps a null for each target that has no view; Struck filters them out later.
        var targets = action.Info.targets.ConvertAll(unitManager!.GetBattleUnit);
        stackSpecialActionInfos.Add(new(action, actor as PlayerBattleUnit, actor as PvPEnemyBattleUnit, targets, skill));
        // A count of 1 means that nothing was running. With 2 or more, onFinishSpecial will get to
        // this one.
        if (stackSpecialActionInfos.Count == 1)
            StartSpecialSkill();
    }

    private void OnUseSpecialSkill(BattleUnitBase actor, ActiveAbilityMasterVO skill)
    {
        // Both are keyed by unit id. The code is noted when the skill is queued, not when it is
        // shown; for an id without an entry nothing is noted and the UI isn't told.
        var used = actor is PlayerBattleUnit ? usedUnitLimitAbilityCode : usedEnemyUnitLimitAbilityCode;
        if (!used.TryGetValue(actor.unitVOBase.id, out var codes))
            return;
        codes.Add(skill.code);
        uiManager!.OnUseUnitSpecialSkill();
    }

    private void onUIFade(SpecialActionInfo special)
    {
        var user = special.user;
        // Whoever has no line for this skill has one for all.
        if (user != null && !Speaks(VoiceOf(special)))
            Speaks(VoiceMasterVO.KIND_ENUM.SKILL_EX);
        // Fades those who have no part in the skill; the same call with false brings them back
        // once the effect has been felt.
        unitManager!.FadeUnrelatedSpecialSkillUnit(special.specialAbilityMaster, special.view, special.targets, true);
        effectManager!.ApproachCaster(
            EffectOf(special.specialAbilityMaster),
            special.view.Chip,
            Struck(special).ConvertAll(static target => target.Chip)
        );

        bool Speaks(VoiceMasterVO.KIND_ENUM kind) => BattleSounds.Speak(kind, user.unitVO.unit_code, user.isMetamorphosis);
    }

    private static FigureSheet? EffectOf(ActiveAbilityMasterVO skill) =>
        BattleAssets.Instance.GetAsset<FigureSheet>(skill.large_effect_path);

    private static VoiceMasterVO.KIND_ENUM VoiceOf(SpecialActionInfo special)
    {
        var skill = special.specialAbilityMaster;
        // A known ability matches by its own code or by the one that follows it, so a skill used
        // in its next form keeps its place. No list or no match gives -1.
        int place = special.actionInfo.actor!.special_ability_info?.FindIndex(known =>
            known.code == skill.code || known.code == skill.next_active_ability_code
        ) ?? -1;
        // Place 0 gives SKILL_EX1 and place 2 SKILL_EX3; -1 or 3 and above fall back to the common
        // line.
        return place >= 0 && place < voices.Length ? voices[place] : VoiceMasterVO.KIND_ENUM.SKILL_EX;
    }

    private void Perform(SpecialActionInfo special)
    {
        // The cut-in's last callback leads here. Without managers no routine starts.
        DisposeWaitLoadSpecialSkillEnumerator();
        if (managers != null)
            waitloadSpecialSkillEnumerator = managers.StartRoutine(WaitLoadSpecialEffectOperation(special));
    }

    private IEnumerator<Wait> WaitLoadSpecialEffectOperation(SpecialActionInfo special)
    {
        var (skill, info) = (special.specialAbilityMaster, special.actionInfo);
        var order = (MOTION_ORDER_KINDS)skill.motion_order_kind;
        // The change of shape comes before the blow here and after it for
        // ABILITY_TO_METAMORPHOSIS. Whoever has changed already doesn't change again.
        if (order == MOTION_ORDER_KINDS.METAMORPHOSIS_TO_ABILITY && special.user != null && !special.user.isMetamorphosis)
            yield return managers!.StartRoutine(Metamorphosis(special.user, skill));
        if (special.user != null)
            special.user.SpecialAction(info);
        else
            special.pvpuser!.SpecialAction(info);
        yield return Wait.Seconds(untilBlow);
        if (EffectOf(skill) is { } sheet)
        {
            effectManager!.PlaySpecialSkillEffect(sheet, skill.effect_se_path, MiddleOf(special), pvpplayer: special.user == null);
            if (BattleAssets.Instance.GetAsset<FigureSheet>(skill.effect_path) is { } small)
                effectManager.PlayAround(small, MiddleOf(special), Struck(special).ConvertAll(static target => target.Chip.Middle));
            // The numbers come out of the brightest moment, not after it.
            yield return Wait.Seconds(effectManager.SecondsUntilFelt);
        }
        else
            effectManager!.OnEndChainEffect();
        uiManager!.HideLimitBreakName();
        unitManager!.FadeUnrelatedSpecialSkillUnit(skill, special.view, special.targets, false);
        // Settled before the branch, because both endings need it.
        bool isChanging = order == MOTION_ORDER_KINDS.ABILITY_TO_METAMORPHOSIS && special.user != null && !special.user.isMetamorphosis;
        if (info.final_attack)
        {
            // Cleared before the callback can reach StartSpecialSkill, which stops whatever
            // routine is kept here.
            waitloadSpecialSkillEnumerator = null;
            unitManager!.StartLastAttackEffect(special.view.Chip.Middle, MiddleOf(special), () =>
            {
                // There is no time left to watch it: the light of the blow hides the change.
                if (isChanging)
                    special.user!.MetamorphosisSD();
                ShowResults(special);
                onFinishSpecial(special);
            });
            // The callback shows the results and finishes the skill; running on would do both a
            // second time.
            yield break;
        }
        // The results are shown before the change of shape, so the numbers don't wait for it.
        ShowResults(special);
        if (isChanging)
            yield return managers!.StartRoutine(Metamorphosis(special.user!, skill));
        // onFinishSpecial may start the next skill, and that stops the kept routine. Without this
        // line it would stop the very routine that is calling it.
        waitloadSpecialSkillEnumerator = null;
        onFinishSpecial(special);
    }

    /// <summary>What the skill did to everybody is seen as soon as it is felt.</summary>
    private void ShowResults(SpecialActionInfo special)
    {
        special.view.ShowSpecialSkillEffects(special.actionInfo);
        setActionEffect(special.action, special.view);
    }

    /// <summary>Seconds that whoever casts draws back before anything happens.</summary>
    private const double untilBlow = 0.5;

    /// <summary>Those whom its main effect is for, whatever it does to others besides.</summary>
    private static List<BattleUnitBase> Struck(SpecialActionInfo special)
    {
        // Drops the targets that have no view.
        var targets = special.targets.OfType<BattleUnitBase>().ToList();
        bool isForFriends = special.specialAbilityMaster.isForFriends;
        // True if target and caster are on the same side for a friendly skill, or on opposite
        // sides for any other. A player's attack on an enemy: the sides differ, false, which
        // equals isForFriends, false, so the enemy is kept.
        var meant = targets.FindAll(target => target is PlayerBattleUnit == special.view is PlayerBattleUnit == isForFriends);
        // If nobody fits, all targets count, so the effect still has a place to go.
        return meant.Count > 0 ? meant : targets;
    }

    private static System.Numerics.Vector2 MiddleOf(SpecialActionInfo special)
    {
        var struck = Struck(special);
        // The average of their middles: (100, 40) and (300, 80) give (200, 60). With nobody struck
        // the caster's own middle is used, which also avoids dividing by zero.
        return struck.Count == 0
            ? special.view.Chip.Middle
            : struck.Aggregate(System.Numerics.Vector2.Zero, static (sum, target) => sum + target.Chip.Middle) / struck.Count;
    }

    /// <summary>The user takes on another shape, for the rest of the battle.</summary>
    private IEnumerator<Wait> Metamorphosis(PlayerBattleUnit user, ActiveAbilityMasterVO skill)
    {
        user.MetamorphosisAction(skill.transform_motion_name);
        user.PlayMetamorphosisVoice();
        BattleSounds.Play(skill.MetamorphosisSePath);
        yield return Wait.Seconds(untilBlow);
        // Without a sheet the shape changes right after the first wait.
        if (BattleAssets.Instance.GetAsset<FigureSheet>(skill.MetamorphosisEffectPath) is { } sheet)
        {
            effectManager!.PlayMetamorphosisEffect(sheet, user.Chip.Middle);
            yield return Wait.Seconds(effectManager.SecondsUntilFelt);
        }
        // The shape is swapped at the moment the effect is felt, while the effect still covers the
        // unit.
        user.MetamorphosisSD();
        if (!string.IsNullOrEmpty(skill.MetamorphosisBackGroundPath))
            uiManager!.MetamorphosisBackGroud(skill.MetamorphosisBackGroundPath);
        // Music that plays already isn't started afresh, and an empty name leaves it as it is.
        if (!string.IsNullOrEmpty(skill.transform_bgm) && skill.transform_bgm != currentBgmPath)
            PlayMetamorphosisBGM(skill.transform_bgm);
        // Looks once a frame until the effect has gone; only then is the change closed.
        while (effectManager!.HasChainEffectController)
            yield return Wait.Frame;
        user.MetamorphosisFinish();
    }

    private void onFinishSpecial(SpecialActionInfo special)
    {
        var (user, info) = (special.user, special.actionInfo);
        // speedx2 here means that SlowDownForSpecialSkill lowered the clock. Setting it back to
        // normal lets that method do the same for the next skill.
        if (!record.IsRaidBattle && keepTimeSpeed == BattleSpeed.speedx2)
        {
            keepTimeSpeed = BattleSpeed.normal;
            // The last blow has stopped the time.
            if (!unitManager!.isLastAttackEffect)
                Stage.Current.Clock.Scale = BattleSpeed.speedx2;
            uiManager!.SetBattleSpeedToggle(true);
        }
        if (info.cross_burst is { } burst && user != null)
            XBurstNextBonusSet(burst, user.unitVO, special.specialAbilityMaster);
        // Must come before StartSpecialSkill, or the same skill would begin again.
        stackSpecialActionInfos.Remove(special);
        // Those that still wait have been paid for.
        uiManager!.SetReservedFCCount(0);
        // Either the next skill begins, with the battle still paused, or the battle resumes.
        if (!StartSpecialSkill())
            GoOn();
        uiManager.ReturnFace(user != null ? user.unitVO : special.pvpuser!.unitVO);
        Stage.Current.Timers.Delay(1, () =>
        {
            // Asked again because the UI may be gone by the time the timer fires.
            if (uiManager != null)
                uiManager.CheckTutorial();
        });
    }

    /// <summary>No special skill is left: the battle goes on.</summary>
    private void GoOn()
    {
        // With isFlarecast off, OnEnterFrame goes through Step again.
        uiManager!.isFlarecast = IsSpecialSkill = false;
        if (record.IsOwner)
            _realtimeBattleProxy?.FinishSpecialAbilityCmd();
        // Lifts the pause that StartSpecialSkill set, unless a wave event needs the battle to stay
        // paused.
        PauseBattle(unitManager!.isWaveEvent);
    }

    /// <summary>
    /// May be called when nothing runs.
    /// </summary>
    private void DisposeWaitLoadSpecialSkillEnumerator()
    {
        waitloadSpecialSkillEnumerator?.Stop();
        waitloadSpecialSkillEnumerator = null;
    }
}
