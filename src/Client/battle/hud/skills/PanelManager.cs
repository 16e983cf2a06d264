using Orvane.Battle.BattleInfo;
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>From the tap on a skill to the order: it opens the skills of a unit, then the glasses over its targets.</summary>
public sealed class PanelManager : Component
{
    public ActionPanel actionPanel => _actionPanel;

    public TargetCursorManager targetCursorManager => _targetCursorManager;

    /// <summary>The skills do not recover meanwhile.</summary>
    public bool stop { get; set; }

    public void Init()
    {
        _actionPanel.Init(OnClickActionButton);
        _targetCursorManager.Init(
            onReturn: () =>
            {
                _actionPanel.Node.Active = false;
                _skillDescription.Node.Active = false;
            },
            onDecide: Release
        );
    }

    /// <param name="selected">None closes the skills.</param>
    public void UpdateSelectedUnit(PlayerBattleUnitInfo? selected)
    {
        _skillDescription.Node.Active = false;
        _targetCursorManager.Hide();
        unit = selected;
        _actionPanel.Node.Active = selected is not null && !uiManager.record.IsDuel;
        if (selected is not null)
            _actionPanel.UpdateUnitInfo(selected);
    }

    /// <summary>The order is out, or none will come: the unit is the game's again.</summary>
    public void Release()
    {
        if (unit is null)
            return;
        App.core.currentBattle!.SetManualCmd(unit.battle_index, false);
        uiManager.HideActionPanel(unit.id);
    }

    /// <summary>One of the chosen unit's skills; null beyond them.</summary>
    public ActionButton? GetActionButton(int place) => _actionPanel.actionButtonList.ElementAtOrDefault(place);

    /// <summary>The glass that a lesson points at; null when nobody carries one.</summary>
    public TargetCursor? GetTutorialTargetCursor() => _targetCursorManager.GetTutorialTargetCursor();

    /// <summary>Gives the order without a certain target, as if the player had tapped.</summary>
    public void OnClickTutorialTargetCursor() => _targetCursorManager.OnClickCursor();

    public void OnDefeat(BattleUnitBase view) => _targetCursorManager.OnDefeat(view);

    public void OnGush(BattleUnitBase view) => _targetCursorManager.OnGush(view);

    public void OnReraise(BattleUnitBase view) => _targetCursorManager.OnReraise(view);

    /// <summary>Heals of the unit reach its whole party from now on, or no longer.</summary>
    public void OnStartOrEndHealAllBuff(BattleUnitBase view)
    {
        if (view is PlayerBattleUnit player)
            _targetCursorManager.OnStartOrEndBuffHealAll(player.info);
    }

    public void OnStartOrEndBuffAttackAll(BattleUnitBase view)
    {
        if (view is PlayerBattleUnit player)
            _targetCursorManager.OnStartOrEndBuffAttackAll(player.info);
    }

    /// <summary>A skill may have become another one while its unit's are open.</summary>
    public void ReloadSkills()
    {
        if (unit is not null)
            _actionPanel.UpdateUnitInfo(unit);
    }

    /// <inheritdoc cref="ActionPanel.ChangeToSpecialSkill"/>
    public void ChangeToSpecialSkill() => _actionPanel.ChangeToSpecialSkill();

    public void ReturnToNormalSkill() => _actionPanel.ReturnToNormalSkill();

    /// <summary>A fighter's own gauge is full: his skills take their special forms.</summary>
    public void ChangeToUnitSpecialSkill()
    {
        if (_actionPanel.unitVO is { unit_special_point: >= UnitVO.FullGauge } charged)
            _actionPanel.ChangeToUnitSpecialSkill(charged.id);
    }

    /// <summary>It is spent, or one of them has been used: they are themselves again, unless the player's gauge is full.</summary>
    public void ReturnToUnitNormalSkill()
    {
        if (_actionPanel.unitVO is { } shown)
            _actionPanel.ReturnToUnitNormalSkill(shown.id);
    }

    /// <summary>Statuses change what skills bring.</summary>
    public void OnUIUpdateBuff(Buff buff)
    {
        if (_actionPanel.Node.Active && unit?.battle_index == buff.actor?.battle_index)
            _actionPanel.RefreshActionButtons();
    }

    /// <summary>The skills recover, some only while the party fights and some only while it rests.</summary>
    public void UpdateRestMSec()
    {
        if (stop || BattlePartyVO.FindMyParty() is not { } party)
            return;
        var elsewhere = party.inBattle ? ActiveAbilityMasterVO.ChargeTypes.Waiting : ActiveAbilityMasterVO.ChargeTypes.InBattle;
        foreach (var member in party.unitVOs)
        foreach (var skill in member.settedActiveAbilityVOs)
            if (skill.charge_type != (int)elsewhere)
                skill.UpdateLeftMSec();
    }

    protected override void OnUpdate()
    {
        ShowWhetherInBattle();
        FollowChosenSkill();
        UpdateRestMSec();
    }

    [Bound]
    private ActionPanel _actionPanel = null!;

    /// <summary>In battles with others: the own party has left the field, or is down.</summary>
    [Bound]
    private Node _notInBattlePanel = null!;

    [Bound]
    private Node _escape = null!;

    [Bound]
    private Node _dead = null!;

    [Bound]
    private SkillDescription _skillDescription = null!;

    [Bound]
    private TargetCursorManager _targetCursorManager = null!;

    private PlayerBattleUnitInfo? unit;

    /// <summary>The skill that waits for its target.</summary>
    private ActionButton? chosen;

    private static BattleUIManager uiManager => App.core.currentBattle!.uiManager!;

    /// <summary>A special skill goes out at once; any other waits for its target.</summary>
    private void OnClickActionButton(ActionButton button, PlayerBattleUnitInfo? user)
    {
        var skill = button.Form!;
        if (skill.special)
        {
            unit = user ?? unit;
            SkillOrders.Give(unit!, skill);
            Release();
            return;
        }
        uiManager.faceManager.FindFace(unit!.unit_vo)!.OnSkillChosen();
        chosen = button;
        _actionPanel.Node.Active = false;
        AskForTarget(skill);
    }

    private void AskForTarget(ActiveAbilityMasterVO skill)
    {
        _targetCursorManager.Show(unit!, skill);
        _skillDescription.Show(unit!, skill);
    }

    /// <summary>
    /// While a target is chosen, a full gauge or an earlier order may turn the skill into another one. Where its user has lost what it takes, the
    /// engine would drop the order without a word: the skills come back and tell why.
    /// </summary>
    private void FollowChosenSkill()
    {
        if (_targetCursorManager.Chosen is not { } skill)
            return;
        if (chosen!.IsBeyondItsUser)
        {
            _targetCursorManager.Hide();
            _skillDescription.Node.Active = false;
            _actionPanel.Node.Active = true;
        }
        else if (chosen.Form is { } form && form != skill)
        {
            AskForTarget(form);
        }
    }

    private void ShowWhetherInBattle()
    {
        if (App.core.currentBattle is not { record.battleType: BattleVO.BattleType.RAID } battle || battle.uiManager == null)
            return;
        _notInBattlePanel.Active = !uiManager.inBattle;
        _dead.Active = uiManager.isDestruction;
        _escape.Active = !uiManager.isDestruction;
    }
}
