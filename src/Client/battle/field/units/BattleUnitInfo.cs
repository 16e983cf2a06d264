/*
 * Answers the display's questions about a unit by reading its view and the record behind it at
 * each call, so nothing computed is kept here. The base class holds the view until Dispose drops
 * it; from then on alive is false and whatever goes through Record throws. The derived class adds
 * what a fighter's own record tells, and a time gauge that exists for a PlayerBattleUnit alone.
 * For a skill, FormOf first picks the form that holds now, and that master is what GainOf,
 * CheckBuffAmount and EnableTargetKind take, while CostOf works on the skill itself.
 */
using Orvane.Battle.BattleInfo;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle.Unit;

/// <summary>What the display reads of a unit.</summary>
public class BattleUnitInfo(BattleUnitBase view)
{
    /// <summary>Hears of every status that starts or ends.</summary>
    public Action<Buff>? OnBuffNotify;

    public BattleUnitBase? GetUnitBase => battleUnitBase;

    public int id => Record.id;

    public int battle_index => Record.NumberInBattle;

    public int battle_real_hp => Record.battle_real_hp;

    /// <summary>
    /// Unlike the values read through Record, this one can be asked after Dispose: a dropped view
    /// or a missing record counts as not alive.
    /// </summary>
    public bool alive => battleUnitBase != null && battleUnitBase.unitVOBase is { alive: true };

    public bool hasStun => Record.hasStun;

    public bool hasPoision => Record.hasPoison;

    public bool hasHealAll => battleUnitBase!.HasBuff(BuffKinds.HealAll);

    public bool hasAttackAll => battleUnitBase!.HasBuff(BuffKinds.AttackAll);

    public float mpUpRatio => battleUnitBase!.mpUpRatio;

    public float specialUpRatio => battleUnitBase!.specialUpRatio;

    public virtual void Dispose()
    {
        battleUnitBase = null;
        DisposeAction();
    }

    public void DisposeAction() => OnBuffNotify = null;

    private BattleUnitBase? battleUnitBase = view;

    private UnitVOBase Record => battleUnitBase!.unitVOBase;
}

/// <summary>What the display reads of a fighter: one of the player's side, or the rival's in a duel, whose turns nobody sees.</summary>
public sealed class PlayerBattleUnitInfo(PartyBattleUnit view) : BattleUnitInfo(view)
{
    public PlayerBattleUnit? playerBattleUnit => GetUnitBase as PlayerBattleUnit;

    public PvPEnemyBattleUnit? pvpRivalBattleUnit => GetUnitBase as PvPEnemyBattleUnit;

    public bool isPlayer => playerBattleUnit != null;

    public UnitVO unit_vo => Fighter.unitVO;

    public int max_hp => unit_vo.max_hp;

    public int max_mp => unit_vo.max_mp;

    public int real_hp => unit_vo.real_hp;

    public int real_mp => unit_vo.real_mp;

    public double unit_special_point => unit_vo.unit_special_point;

    public List<ActiveAbilityVO> activeAbilityVOList => unit_vo.settedActiveAbilityVOs;

    public float nowATBPercent => Gauge?.nowPer ?? 0;

    /// <summary>
    /// Without a gauge this is 0, as nowATBPercent is too, so the two add up to 1 for a unit that
    /// has a gauge and to 0 for others.
    /// </summary>
    public float leftATBPercent => Gauge is { } gauge ? 1 - gauge.nowPer : 0;

    /// <summary>
    /// A share of 0.99995 already counts as full, so rounding in the float cannot hold a skill
    /// back. A unit without a gauge is full as well, although nowATBPercent gives 0 for it.
    /// </summary>
    public bool isAtbMax => Gauge is not { } gauge || gauge.nowPer > 0.9999f;

    public float nowATBSec => Gauge?.nowSec ?? 0;

    /// <summary>
    /// The total is in milliseconds and the gauge in seconds: 8000 in total with 3 seconds gone
    /// leaves 5.
    /// </summary>
    public float leftATBSec => Gauge is { } gauge ? unit_vo.atb_total_msec / 1000 - gauge.nowSec : 0;

    public PassiveAbilityMasterVO? LeaderPassive => Fighter.GetPassiveAbilityMaster();

    public List<Buff> buffList => GetUnitBase!.buffList;

    /// <summary>What the skill is now: some have another form for as long as there is a full gauge, special ones until they are used.</summary>
    public ActiveAbilityMasterVO FormOf(ActiveAbilityVO skill)
    {
        var own = skill.master!;
        // The other form needs all three: a place in the first party with a full gauge, a code
        // that is not empty, and no earlier use of that code. If one fails, the skill's own master
        // is returned.
        return
            unit_vo is { in_first_order_party: true, HasFullGauge: true }
            && own.special_ability_code is { Length: > 0 } code
            && !HasUsed(code)
            ? MasterVO.Instance.ActiveAbilityMasterDic[code]
            : own;
    }

    /// <summary>What the skill costs now, in whole points: as the engine tells, or as its user's weapons make it.</summary>
    public int CostOf(ActiveAbilityVO skill) => skill.real_time_mp ?? (int)(skill.mp * mpUpRatio);

    /// <summary>The special points that the skill brings now.</summary>
    public int GainOf(ActiveAbilityMasterVO skill) =>
        (int)(skill.special_point * specialUpRatio * unit_vo.GetLPBonusRatio(skill.group_code));

    /// <summary>Some skills need statuses of their user, each so many times or all together.</summary>
    public bool CheckBuffAmount(ActiveAbilityMasterVO skill)
    {
        // Skills that name no statuses pass uncounted, and so do those with isStackEffectUp,
        // whatever amount they name.
        if (skill.required_buff_codes is not { Count: > 0 } || skill.isStackEffectUp)
            return true;
        int total = 0;
        bool hasEach = true;
        foreach (string code in skill.required_buff_codes)
        {
            // One pass gathers both answers. With an amount of 3, two of A and one of B make a
            // total of 3, which is enough if the total decides; if each decides it fails, as A has
            // only 2.
            int count = CountOf(code);
            total += count;
            hasEach &= count >= skill.required_buff_amount;
        }
        return skill.required_buff_is_total ? total >= skill.required_buff_amount : hasEach;
    }

    /// <summary>Some skills reach only the fallen: while all stand they are wasted.</summary>
    public bool EnableTargetKind(ActiveAbilityMasterVO skill)
    {
        var battle = App.core.currentBattle!.record;
        // The first effect alone decides for the whole skill; a skill without effects is treated
        // as aimed at one enemy.
        var kind = (TargetKinds)(skill.effects.FirstOrDefault()?.target_kind ?? (int)TargetKinds.EnemyOne);
        switch (kind)
        {
            case TargetKinds.AllyOne or TargetKinds.AllyParty or TargetKinds.AllyAll or TargetKinds.AllySelf:
                return battle.active_unitVOs.Count > 0;
            case TargetKinds.AllyDead or TargetKinds.AllyAllDead:
                return battle.active_unitVOs.Exists(isDown);
            case TargetKinds.AllyPartyDead:
                // Looks for the fallen in the user's own party only; if no party is found, the
                // skill has no target.
                return battle.GetBattlePartyVO(unit_vo)?.unitVOs.Exists(isDown) ?? false;
            case TargetKinds.EnemyOne or TargetKinds.EnemyParty or TargetKinds.EnemyAll or TargetKinds.EnemyRandom:
                // In a duel the rival counts as a target even while the list of enemies is empty.
                return battle.enemy_unitVOs.Count > 0 || battle.pvpRivalVO is not null;
            default:
                Utils.LogError("存在しないターゲットタイプです。");
                return false;
        }
    }

    /// <summary>
    /// Goes by real_hp, which may trail battle_real_hp until the blows have been shown, so a
    /// fighter counts as fallen only once the display has caught up.
    /// </summary>
    private static readonly Predicate<UnitVO> isDown = static unit => unit.real_hp < 1;

    private int CountOf(string code)
    {
        int count = 0;
        // A stacking status adds its stack and any other adds 1 per entry: one entry with a stack
        // of 3 gives 3, two plain entries give 2. Entries without a master are passed over.
        foreach (var buff in buffList)
            if (buff.buffMaster is { } status && status.code == code)
                count += status.IsStack ? buff.stack : 1;
        return count;
    }

    private bool HasUsed(string special)
    {
        // A code is used up if any of three records has it: the battle's own list, the list of
        // this side, which matters in duels only, or that of this unit. A unit without an entry
        // has used nothing.
        var battle = App.core.currentBattle!;
        var bySide = isPlayer ? battle.pvpPlayerLimitAbilityCode : battle.pvpEnemyLimitAbilityCode;
        var byUnit = isPlayer ? battle.usedUnitLimitAbilityCode : battle.usedEnemyUnitLimitAbilityCode;
        return battle.usedLimitAbilityCode.Contains(special)
            || (battle.record.IsDuel && bySide.Contains(special))
            || (byUnit.TryGetValue(id, out var codes) && codes.Contains(special));
    }

    /// <summary>
    /// The cast holds because the constructor takes only a PartyBattleUnit.
    /// </summary>
    private PartyBattleUnit Fighter => (PartyBattleUnit)GetUnitBase!;

    private BattleATB? Gauge => playerBattleUnit != null ? playerBattleUnit.battleATB : null;
}
