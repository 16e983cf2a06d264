/*
 * Turns the battle's ticks of healing, late damage and sudden death into numbers and effects over
 * the figures. Nearly every handler first passes the actor through Sync, which finds its view and
 * brings it up to date, and only then shows something on that view. An actor without a view is
 * passed over silently. The numbers themselves come from the shared _popNumEmitter.
 */
using Orvane.Battle.BattleInfo;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle.Unit;

// What happens to units outside any action: they heal, bleed and burn by themselves.
public sealed partial class BattleUnitManager
{
    public void HpHot(HotDotInfo a_info)
    {
        var view = Sync(a_info.actor);
        if (view == null)
            return;
        _popNumEmitter.PopRecoveryHP(a_info.value, view);
        if (!string.IsNullOrEmpty(a_info.ability_code))
            PlayEffect(a_info.ability_code, a_info.actor.unit_type, view, showAll: false, isAnotherEffect: true);
    }

    public void MpHot(HotDotInfo a_info)
    {
        var view = Sync(a_info.actor);
        if (view == null)
            return;
        _popNumEmitter.PopRecoveryMP(a_info.value, view);
        Utils.Log($"MPリジェネ: {view.unitName}が{a_info.value} MP回復\n");
    }

    public void HpBurst(HpBurstInfo a_info)
    {
        // A rival in a duel is not even synced here: neither his view nor a number changes.
        var view = a_info.actor.unit_type == BattleVO.UNIT_TYPE_PVPENEMY ? null : Sync(a_info.actor);
        if (view != null)
            _popNumEmitter.PopRecoveryHP(a_info.value, view);
    }

    public void DelayDamage(HotDotInfo a_info)
    {
        var view = Sync(a_info.actor);
        if (view == null)
            return;
        // With both flags false the number looks like that of a usual blow, without the word for
        // poison or blood.
        _popNumEmitter.SetDamageNum(a_info, view, isDot: false, isBleeding: false);
        view.PlayDelayDamageEffect(a_info.ability_code);
        view.MinusHPEffect();
    }

    /// <summary>
    /// The flags stand here in the opposite order to SetDamageNum's; both are bools, so a swap
    /// would compile. If both are set, the word for bleeding wins.
    /// </summary>
    public void AddAnomalyDamage(HotDotInfo a_info, bool isBleeding, bool isDot)
    {
        var view = Sync(a_info.actor);
        if (view != null)
            _popNumEmitter.SetDamageNum(a_info, view, isDot, isBleeding);
    }

    public void DelayDamageTime(BattleInfo.Unit actor, int time)
    {
        var enemy = GetUnitEnemy(actor.battle_index);
        // The lookup goes by battle_index alone, so a player's unit with index 2 could find enemy
        // 2; the check of unit_type rules that out.
        if (actor.unit_type == BattleVO.UNIT_TYPE_ENEMY && enemy != null)
            enemy.SyncDelayDamageTime(time);
    }

    public void InstantDeath(BattleInfo.Unit actor, string? abilityCode)
    {
        var view = Sync(actor);
        if (view != null)
            view.PlayInstantDeathEffect(abilityCode);
    }

    /// <summary>The unit takes the record over; nobody when it has no figure here.</summary>
    private BattleUnitBase? Sync(BattleInfo.Unit actor)
    {
        var view = GetBattleUnit(actor);
        if (view == null)
            return null;
        view.SyncUnit(actor, null);
        view.BuffCheck();
        return view;
    }
}
