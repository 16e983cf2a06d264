/*
 * Keeps a player-side fighter's record in step with what the engine tells, and plays its actions.
 * Initialize binds the record and builds the figure; after that AbilityInfo takes over recast
 * times, while Action and SpecialAction show a deed and then end the order through
 * TakeNextAbility. A skill may turn into another form, either with an action or through
 * CatchUpWith, and both ways go through Swap. OwnBattleUnit adds the turn timer, which the base
 * class skips when there is none.
 */
using Orvane.Battle.BattleInfo;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Battle.Unit;

/// <summary>A fighter on the player's side: his own, or one of those who fight beside him.</summary>
public partial class PlayerBattleUnit : PartyBattleUnit
{
    /// <summary>Only the player's own have one.</summary>
    public BattleATB? battleATB { get; protected set; }

    public bool IsLeader => party_unit_index == battlePartyVO.leader_index;

    public override string? unitCode => unitVO.unit_code;

    public override string unitName => string.IsNullOrEmpty(unitVO.name) ? unitVO.unitMaster.name : unitVO.name;

    /// <summary>
    /// The fields are set first because the special level and the chip path are both read from
    /// unitVO.
    /// </summary>
    public virtual void Initialize(Node parent, UnitVO unitVO, BattlePartyVO battlePartyVO)
    {
        (this.parent, this.unitVO, this.battlePartyVO) = (parent, unitVO, battlePartyVO);
        unitVOBase = unitVO;
        TakeSpecialLevel();
        InitializeUnitChip(ChipOf(unitVO.chip_path), Priority, ispvpunit: false, facesRight: true);
    }

    public static bool HasAttack(ActiveAbilityEffectMasterVO effect) =>
        Enum.IsDefined((ActiveAbilityEffectMasterVO.AttackKinds)effect.kind);

    public override void AbilityInfo(List<Ability>? abilities)
    {
        foreach (var told in abilities ?? [])
        {
            // A code that is neither known nor a later form of a known skill is passed over.
            if ((FindAbility(told.code) ?? CatchUpWith(told.code, abilities!)) is not { } ability)
                continue;
            if (told.max_recast_msec > 0)
                ability.real_time_max_recast = told.max_recast_msec;
            // Zero stays zero: with MessageWay added, a skill with nothing left to wait for would
            // seem to be waiting still.
            ability.left_msec = told.left_msec == 0 ? 0 : told.left_msec + MessageWay;
            TakeCost(ability, told);
        }
    }

    public override void Action(ActionInfo a_info, Action a_actionEffect)
    {
        base.Action(a_info, a_actionEffect);
        TakeNextAbility(a_info);
    }

    /// <summary>What it does in the presentation of its special skill.</summary>
    public void SpecialAction(ActionInfo a_info)
    {
        PrepareSpecialAction(a_info);
        // The attack is tested before the magic flag, so an action with both plays as an attack.
        if (a_info.action.action == "attack")
            Attack();
        else if (a_info.action.magic_flg)
            Magic(a_info);
        else
            Ability();
        // Comes after the motion, because the voice depends on the place of the skill's code in
        // active_abilities, which a swap can change; a code not found there speaks as SKILL_BIG.
        TakeNextAbility(a_info);
        Hud.ReloadSpecialSkill();
        _abilityName = "";
    }

    public void SetStopATB(bool stop)
    {
        if (battleATB is not null)
            battleATB.stop = stop;
    }

    protected override void TakeRecord(BattleInfo.Unit record)
    {
        base.TakeRecord(record);
        battleATB?.SyncATBTimer();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Units != null)
            battleATB?.UpdateATBTimer();
    }

    protected override bool IsOrdered => unitVO.action_inquiry;

    private static FigureSheet? ChipOf(string path) => BattleAssets.Instance.GetAsset<FigureSheet>(path);

    private void TakeNextAbility(ActionInfo info)
    {
        // The order ends even when no next skill is named; a null or empty code only leaves out
        // the swap.
        unitVO.action_inquiry = false;
        if (info.next_ability_code is { Length: > 0 } next)
            Swap(info.action.code, next, info.passive_recast_ratio);
    }

    /// <summary>One of the unit's own skills has turned into this one while nobody here looked.</summary>
    private ActiveAbilityVO? CatchUpWith(string code, List<Ability> all)
    {
        // If A is the earlier form of B and only B is told, A becomes B. If both are told, B
        // replaces nothing and null is returned.
        if (unitVO.FindEarlierForm(code) is not { active_ability_code: var earlier } || all.Exists(other => other.code == earlier))
            return null;
        Swap(earlier, code, 0);
        return FindAbility(code);
    }

    private void Swap(string before, string after, int passiveRecastRatio)
    {
        // The record changes before the icons are reloaded, so that they are drawn from the new
        // skill. A battle must be current.
        unitVO.SwapActiveAbilityVO(before, after, passiveRecastRatio);
        App.core.currentBattle!.ReloadSkillIcons(unitVO.battle_index);
    }

    /// <summary>The special level belongs to the unit as its owner chose it for this battle.</summary>
    private void TakeSpecialLevel()
    {
        var core = App.core;
        // A score attack matches by unit_code alone, other battles by id and owner together.
        // Without a match, or at level 0, the record keeps its level.
        var chosen = core.IsSelectedPartySpScoreAttack
            ? core
                .selectedPartyVOs.SelectMany(static party => party.GetSpScoreAttackUnitVOs())
                .FirstOrDefault(unit => unit?.unit_code == unitVO.unit_code)
            : core
                .selectedPartyVOs.SelectMany(static party => party.unitVOs)
                .FirstOrDefault(unit => unit?.id == unitVO.id && unit.player_id == unitVO.player_id);
        if (chosen?.SpecialLevelGroupVO is { level: not 0 } level)
            unitVO.SetSpecialLevelGroupVO(level, upBeforeLevel: true);
    }
}

/// <summary>One of the player's own: he sees how long it takes until its turn.</summary>
public sealed class OwnBattleUnit : PlayerBattleUnit
{
    public override void Initialize(Node parent, UnitVO unitVO, BattlePartyVO battlePartyVO)
    {
        base.Initialize(parent, unitVO, battlePartyVO);
        battleATB ??= new BattleATB(unitVO);
    }

    public override void BuffNotify(Buff a_info)
    {
        base.BuffNotify(a_info);
        // Only the start of a stun drops the order; its end and other buffs leave the flag alone.
        if (a_info is { start: true, kind: (int)ActiveAbilityEffectMasterVO.BuffKinds.Stun })
            unitVO.action_inquiry = false;
    }

    public override void Destructor()
    {
        base.Destructor();
        battleATB?.Dispose();
    }
}
