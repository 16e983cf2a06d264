/*
 * Turns the results of one action into numbers, bursts and staggering on the units they concern.
 * ShowSkillEffects walks the results in order, sorts each to the main or the second effect,
 * decides whether it bursts and is heard, and hands it to ShowSkillEffect. That one pops the
 * numbers and sends bursts through ShowEffectOf to PlayEffect, which picks the picture and its
 * direction by the target's side. What earlier results showed decides what later ones do, so their
 * order matters.
 */
using Orvane.VO;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle.Unit;

// What an action did to its targets, made visible: numbers, effects, staggering.
public sealed partial class BattleUnitManager
{
    /// <param name="actionResults">One for each target and effect; emptied here.</param>
    /// <param name="isSpecial">A special skill, whose main effect has been shown already.</param>
    public void ShowSkillEffects(List<ActionResultVO> actionResults, bool isSpecial)
    {
        if (actionResults.Count == 0)
            return;
        // The copy has to come before the clearing, which empties the caller's own list.
        var results = actionResults.ToArray();
        actionResults.Clear();
        // The first result's code stands for the whole list; a plain blow finds no ability here
        // and takes the main path below.
        var ability = MasterVO.Instance.ActiveAbilityMasterDic.GetValueOrDefault(results[0].ability_code ?? "");
        bool isForAll = ability?.effect_type == (int)ActiveAbilityMasterVO.EffectTypes.All;
        bool isOtherForAll = ability?.another_effect_type == (int)ActiveAbilityMasterVO.EffectTypes.All;
        // Everybody shows what happens to him, but an effect for the whole group is heard once.
        bool isMainHeard = false;
        bool isOtherHeard = false;
        for (int i = 0; i < results.Length; i++)
        {
            var result = results[i];
            // A target bursts once. Of two hits on A and one on B, the second on A shows only its
            // numbers; had the first on A missed, the second would burst.
            bool isShown = !results.Take(i).Any(earlier => !earlier.miss && IsSameTarget(earlier, result));
            // Results on the side the second effect is aimed at use that effect's picture and its
            // own sound flag, and skip the main path.
            if (ability is not null && !string.IsNullOrEmpty(ability.another_effect) && LiesOnOtherSide(ability, result))
            {
                ShowSkillEffect(result, isSpecial, isShown, isSilent: isOtherForAll && isOtherHeard, isAnotherEffect: true);
                isOtherHeard |= !result.miss;
                continue;
            }
            // With a draining ability, a result that has the actor's battle_index still pops its
            // numbers but does not burst.
            isShown &= !(ability is not null && DrainsForItself(ability, result));
            ShowSkillEffect(result, isSpecial, isShown, isSilent: isForAll && isMainHeard, isAnotherEffect: false);
            // A miss or a hidden burst does not count as heard, so the next one that shows still
            // brings the sound.
            isMainHeard |= isShown && !result.miss;
        }
    }

    /// <summary>Whom the second effect is for: the first kind of targets that differs from the main effect's.</summary>
    public static int GetAnotherEffectUnitKind(ActiveAbilityMasterVO ability) =>
        (ability.effects.Find(effect => effect.target_kind != ability.effects[0].target_kind) ?? ability.effects[0]).target_kind;

    /// <summary>The attribute of the blow finds some resistance, but not all of it.</summary>
    public bool JudgeResist(ActionResultVO result, BattleUnitBase target)
    {
        if (result.ability_attributes is not { } attributes)
            return false;
        // An empty list of attributes is judged as attribute 0, while a missing one has ended the
        // check above.
        int attribute = attributes.Count > 0 ? attributes[0] : 0;
        int status = (target.buffList.Find(buff => buff.attr == attribute)?.value ?? 0) * 10;
        // Resistance and ten times the buff's value must add up to 500 to 999. A resistance of 300
        // with a buff of 30 makes 600 and is true; 1000 is false.
        return Resistances.Of(target, attribute) + status - 500 is >= 0 and < 500;
    }

    /// <param name="showAll">
    /// In the middle of the field for all who are there, or in that of a party. So far everybody who is hit shows it himself.
    /// </param>
    public void PlayEffect(
        string? abilityCode,
        int unitType,
        BattleUnitBase targetUnit,
        bool showAll,
        bool isAnotherEffect,
        bool isSilent = false
    )
    {
        if (!MasterVO.Instance.ActiveAbilityMasterDic.TryGetValue(abilityCode ?? "", out var ability))
            return;
        string effect = isAnotherEffect ? ability.another_effect : ability.effect;
        if (isAnotherEffect && string.IsNullOrEmpty(effect))
            return;
        bool isFlipped = isAnotherEffect ? ability.another_effect_flip : ability.effect_flip;
        bool isOwnSide = unitType == BattleVO.UNIT_TYPE_PLAYER;
        // Only player targets take the flipped package, and only if the ability has one; without
        // it their picture is mirrored by isReverse instead. Thus the two never apply together.
        string flipPath =
            isOwnSide && isFlipped
                ? isAnotherEffect
                    ? ability.another_effect_flip_path
                    : ability.effect_flip_path
                : "";
        bool isReverse = isOwnSide && !isFlipped;
        if (showAll && IsForParty(ability, isAnotherEffect))
        {
            targetUnit.ShowEffect(effect, Ground.InPicture(targetUnit.posAndScalePartyEffect.pos), isReverse, ability, flipPath);
            return;
        }
        // The comparison relies on the order of TargetKinds: values below EnemyOne are taken as
        // meant for the actor's own side.
        bool isHelp = isAnotherEffect ? (TargetKinds)GetAnotherEffectUnitKind(ability) < TargetKinds.EnemyOne : ability.isForFriends;
        targetUnit.ShowEffect(effect, showAll, isReverse, ability, flipPath, isSilent: isSilent, isHelp: isHelp);
    }

    /// <summary>
    /// The second effect is judged by the second entry when there is one, otherwise by the first;
    /// an ability without effects gives null and so false.
    /// </summary>
    private static bool IsForParty(ActiveAbilityMasterVO ability, bool isAnotherEffect) =>
        (TargetKinds?)ability.effects.ElementAtOrDefault(isAnotherEffect && ability.effects.Count > 1 ? 1 : 0)?.target_kind
            is TargetKinds.AllyParty
                or TargetKinds.AllyPartyDead
                or TargetKinds.EnemyParty;

    private void ShowSkillEffect(ActionResultVO result, bool isSpecial, bool showEffect, bool isSilent, bool isAnotherEffect)
    {
        // A result whose unit is not found is dropped whole, numbers included.
        var target = GetBattleUnit(result.unit_type, result.battle_index);
        if (target == null)
            return;
        if (result.hp_type == BattleVO.TYPE_PLUS)
            foreach (int value in result.hp_value)
                _popNumEmitter.PopRecoveryHP(value, target, result.isEcho);
        else if (result.hp_type == BattleVO.TYPE_MINUS)
        {
            // The resisted attribute is written into the result before the result goes to
            // SetDamageNums.
            if (JudgeResist(result, target))
                result.resist_attributes = result.ability_attributes is [var first, ..] ? first : 0;
            _popNumEmitter.SetDamageNums(result, target);
            if (!result.miss)
                target.MinusHPEffect();
        }
        foreach (int value in result.mp_value)
            if (result.mp_type == BattleVO.TYPE_MINUS)
                _popNumEmitter.PopDamageMP(value, target, result.isEcho);
            else if (result.mp_type == BattleVO.TYPE_PLUS)
                _popNumEmitter.PopRecoveryMP(value, target, result.isEcho);
        // A miss pops its own sign in place of a burst. A special skill's main effect is left out
        // here, but its second effect still plays.
        if (result.miss)
            _popNumEmitter.CreateMissAttackAttackEffect(target);
        else if (showEffect && (!isSpecial || isAnotherEffect))
            ShowEffectOf(result, target, isAnotherEffect, isSilent);
    }

    /// <summary>Plain blows have no ability; they burst all the same.</summary>
    private void ShowEffectOf(ActionResultVO result, BattleUnitBase target, bool isAnotherEffect, bool isSilent)
    {
        if (string.IsNullOrEmpty(result.ability_code))
            target.ShowEffect("", showAll: false, isReverse: false, null, "");
        else
            PlayEffect(result.ability_code, result.unit_type, target, showAll: false, isAnotherEffect, isSilent);
    }

    private static bool IsSameTarget(ActionResultVO one, ActionResultVO other) =>
        one.unit_type == other.unit_type && one.battle_index == other.battle_index;

    private static bool DrainsForItself(ActiveAbilityMasterVO ability, ActionResultVO result) =>
        result.battle_index == result.actor?.battle_index && ability.effects.Exists(static effect => effect.kind == (int)Kinds.Drain);

    /// <summary>Whoever acts does it to somebody of his own side.</summary>
    private static bool IsTeamUnit(ActionResultVO result) => result.actor?.unit_type == result.unit_type;

    private static bool IsNonTeamUnit(ActionResultVO result) => !IsTeamUnit(result);

    /// <summary>
    /// True when the result lies on the side the second effect is for, seen from the actor. If that
    /// effect helps allies, a result on the actor's own side gives true and one on a foe false. A
    /// result without an actor counts as the other side's.
    /// </summary>
    private static bool LiesOnOtherSide(ActiveAbilityMasterVO ability, ActionResultVO result)
    {
        bool isForFoes = (TargetKinds)GetAnotherEffectUnitKind(ability) >= TargetKinds.EnemyOne;
        return isForFoes ? IsNonTeamUnit(result) : IsTeamUnit(result);
    }
}
