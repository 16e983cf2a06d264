/*
 * Applies the engine's messages to the field: the state of units, their places, the target, timers
 * and the outcome. A handler usually finds the unit's view through unitManager, syncs it and then
 * has the manager place the units again; OnField and FindEnemy cover the case that there is no
 * manager. Some changes are handed to a view's Hold or HoldGain as an action instead of being run
 * here. SyncAll, BattleFinished and BattleResult steer the battle only through flags and the mode,
 * which Step reads on a later frame.
 */
using Orvane.Battle.BattleInfo;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle;

// What the engine says, message by message.
public abstract partial class BaseBattle
{
    /// <summary>The first message tells how far the two clocks are apart.</summary>
    public void SyncUnixTimOffset(double serverTime)
    {
        // Zero means that nothing has been measured yet, so later messages leave a known offset
        // alone. It is local time minus server time: 1005 here and 1000 there give 5.
        if (unixTimeOffset == 0)
            unixTimeOffset = Utils.UnixTime() - serverTime;
    }

    /// <summary>
    /// Brings one unit up to date and ends its order. The enemies are placed again afterwards,
    /// because the new state may change who stands where.
    /// </summary>
    public void SyncUnit(BattleInfo.Unit unit)
    {
        if (unitManager == null)
            return;
        var view = unitManager.GetBattleUnit(unit);
        if (view == null)
        {
            Utils.LogError($"[BaseBattle::Syncunit] battleUnit == null, unit_type:{unit.unit_type} battle_index:{unit.battle_index}");
            return;
        }
        view.SyncUnit(unit, null);
        EndOrder(view);
        unitManager.InitPositionUnitEnemy();
    }

    /// <summary>
    /// The full state, for which AwaitState waits before the battle loop may begin. Without both
    /// managers it returns before syncAllPross is set, so that wait goes on.
    /// </summary>
    public void SyncAll(List<PlayerDetail> players)
    {
        if (unitManager == null || uiManager == null)
            return;
        foreach (var player in players)
        {
            SyncAllUnits(player.units);
            // Units are synced for every player in the list, but the target and the special points
            // are taken from this player's own entry alone.
            if (player.player_id != App.core.playerVO.id)
                continue;
            SetTargetButtonSelect(player.target_index);
            uiManager.UpdateSpecialPoint((float)player.special_point);
        }
        record.FromBattleServerSyncAll(players);
        unitManager.SetPositionUnitPlayer();
        // Lets AwaitState leave SYNC_ALL_WAIT. It comes after the units and the record are filled,
        // since the HP is then shown as it stands.
        syncAllPross = true;
        unitManager.InitPositionUnitEnemy();
    }

    /// <param name="passed">Milliseconds of the battle's time; below 0 while it is still to begin.</param>
    public void SyncTime(long passed)
    {
        // A battle in the client goes by the engine's time anyway.
        if (record.battleType == BattleVO.BattleType.RAID && uiManager != null)
            uiManager.SyncBattleTimer(passed);
    }

    public void NextAutoTarget(NextAutoTargetInfo info) => SetTargetButtonSelect(info.target_index);

    /// <summary>
    /// The record takes in the players before the units are placed and synced. Unlike SyncAll, this
    /// leaves the target, the special points and syncAllPross as they are.
    /// </summary>
    public void ChangeMode(List<PlayerDetail> players)
    {
        if (unitManager == null)
            return;
        players.ForEach(record.FromBattleServerPlayer);
        BattlePartyVO.DisableActionInquiry();
        unitManager.SetPositionUnitPlayer();
        foreach (var player in players)
            SyncAllUnits(player.units);
    }

    public void KnockBack(PlayerDetail player)
    {
        if (unitManager == null)
            return;
        record.FromBattleServerPlayer(player);
        // Goes through SyncUnit, so each unit's order ends too and an unknown unit is logged;
        // SyncAllUnits does neither.
        player.units.ForEach(SyncUnit);
        unitManager.SetPositionUnitPlayer();
    }

    /// <summary>Enemies turn into others: those that are gone make room.</summary>
    public void MutateEnemy(List<BattleInfo.Unit> units)
    {
        if (unitManager == null)
            return;
        foreach (var unit in units)
        {
            var view = unitManager.GetUnitEnemy(unit.battle_index);
            // An entry of another unit type is skipped even if an enemy has the same battle_index.
            if (unit.unit_type != BattleVO.UNIT_TYPE_ENEMY || view == null)
                continue;
            view.SyncUnit(unit, null);
            if (unit.real_hp == 0)
                view.HideForMutate();
        }
        // Placed once after the loop, when all changed and hidden enemies are known.
        unitManager.InitPositionUnitEnemy();
    }

    /// <summary>An enemy enters the field.</summary>
    public void GushEnemy(BattleInfo.Unit unit)
    {
        if (unit.unit_type != BattleVO.UNIT_TYPE_ENEMY || unitManager == null)
            return;
        var view = unitManager.GetUnitEnemy(unit.battle_index);
        if (view == null)
        {
            Utils.LogError("[BaseBattle#GushEnemy] EnemyUnit not found!");
            return;
        }
        BattleSounds.PlayEnemyPop();
        view.SyncUnit(unit, null);
        unitManager.InitPositionUnitEnemy();
        // The position is read after the sync. At 0 or below the enemy is up to date but gets no
        // entrance.
        if (view.enemyUnitVO.pos <= 0)
            return;
        view.FadeIn();
        view.ViewEnemy();
        view.Enter();
        uiManager!.OnReraise(view);
        uiManager.OnGush(view);
    }

    public void SyncHate(List<BattleInfo.Unit> units)
    {
        // Only the hated unit's id is copied; an entry without a matching enemy is passed over.
        foreach (var unit in units)
            if (unitManager is var manager && manager != null && manager.GetUnitEnemy(unit.battle_index) is var view && view != null)
                view.enemyUnitVO.hate_unit_id = unit.hate_unit_id;
    }

    public void BuffNotify(Buff buff)
    {
        if (unitManager == null)
            return;
        var view = unitManager.GetBattleUnit(buff.actor);
        // State and buff travel together in one held action, so the view takes them in at the same
        // moment.
        if (view != null)
            view.Hold(() => view.SyncUnit(buff.actor, buff));
    }

    public void PrepareStance(StancePrepareInfo info)
    {
        if (FindEnemy(info.battle_index) is var enemy && enemy != null)
            enemy.PrepareStance(info);
    }

    public void PreventStance(StancePreventInfo info)
    {
        // Held, whereas PrepareStance reaches the enemy at once.
        if (FindEnemy(info.battle_index) is var enemy && enemy != null)
            enemy.Hold(() => enemy.PreventStance(info));
    }

    public void BreakAbilityBarrier(int battle_index)
    {
        if (FindEnemy(battle_index) is var enemy && enemy != null)
            enemy.BreakAbilityBarrier();
        else
            Utils.LogError("[BaseBattle#BreakAbilityBarrier] EnemyUnit not found!");
    }

    /// <summary>
    /// Releases FINISH_LOOP, which then loads the result. It is a separate flag from
    /// IsBattleServerFinished, which BattleResult sets.
    /// </summary>
    public void BattleFinished() => isBattleFinished = true;

    public void BattleResult(bool won, bool isTutorialWon)
    {
        // The server tells it again to whoever may have missed it.
        if (IsBattleServerFinished)
            return;
        // Ends double speed or slow motion before the closing modes begin.
        Stage.Current.Clock.Scale = BattleSpeed.normal;
        // A race for damage runs its time: only who gives up has lost it.
        this.won = won || (record.questKind == (int)QuestMasterVO.KIND.DAMAGERACE && !isBattleSurrender);
        // Defeat is tested first, on the corrected value: a damage race reported as lost, without
        // surrender, still goes to WON_UNIT_START_WAIT. A tutorial win goes straight to FINISH and
        // skips both waits for the units.
        _mode =
            !this.won ? BattleMode.LOST
            : isTutorialWon && isTutorial ? BattleMode.FINISH
            : BattleMode.WON_UNIT_START_WAIT;
        IsBattleServerFinished = true;
        // Won before its time: nobody is left standing.
        if (_mode == BattleMode.FINISH && unitManager != null)
            unitManager.FellEnemies();
    }

    public void NotifyStamp(Stamp stamp)
    {
        if (uiManager != null)
            uiManager.NotifyStamp(stamp);
    }

    public void SetBattleTimer(double startUnixTime)
    {
        if (uiManager != null)
            uiManager.SetBattleTimer(startUnixTime);
    }

    /// <summary>Somebody heals by himself, by the blow that he strikes, or rises from one that has felled him.</summary>
    public void HpHot(HotDotInfo info) =>
        OnField(units =>
        {
            var view = units.GetBattleUnit(info.actor);
            if (view == null)
                return;
            // Healing without an ability code goes to HoldGain, healing by an ability to Hold. An
            // actor without a view has been dropped above.
            if (string.IsNullOrEmpty(info.ability_code))
                view.HoldGain(() => units.HpHot(info));
            else
                view.Hold(() => units.HpHot(info));
        });

    public void MpHot(HotDotInfo info) => OnField(units => units.MpHot(info));

    /// <summary>
    /// Dot and Bleeding share one path and differ only in the two flags.
    /// </summary>
    public void Dot(HotDotInfo info) => OnField(units => units.AddAnomalyDamage(info, isBleeding: false, isDot: true));

    public void Bleeding(HotDotInfo info) => OnField(units => units.AddAnomalyDamage(info, isBleeding: true, isDot: false));

    public void HpBurst(HpBurstInfo info) =>
        OnField(units =>
        {
            var view = units.GetBattleUnit(info.actor);
            if (view != null)
                view.Hold(() => units.HpBurst(info));
        });

    public void DelayDamage(HotDotInfo info) => OnField(units => units.DelayDamage(info));

    public void DelayDamageTime(BattleInfo.Unit actor, int time) => OnField(units => units.DelayDamageTime(actor, time));

    public void InstantDeath(BattleInfo.Unit actor, string? ability_code) => OnField(units => units.InstantDeath(actor, ability_code));

    /// <summary>Whom the player's units strike by themselves.</summary>
    public void SetTargetButtonSelect(int target_index) =>
        OnField(units =>
        {
            // Every enemy is written, so the old mark goes as the new one is set. If the index
            // belongs to a fallen enemy, nobody is marked.
            foreach (var enemy in units.enemyBattleUnitList)
                enemy.enemyUnitVO.targeted = enemy.enemyUnitVO.alive && enemy.enemyUnitVO.battle_index == target_index;
        });

    /// <summary>
    /// Callers must have checked unitManager. Units without a view are skipped silently, and
    /// placing is left to the caller.
    /// </summary>
    private void SyncAllUnits(List<BattleInfo.Unit> units)
    {
        foreach (var unit in units)
        {
            var view = unitManager!.GetBattleUnit(unit);
            if (view == null)
                continue;
            view.SyncUnit(unit, null);
            view.EndUntoldStatuses(unit);
        }
    }

    private Unit.EnemyBattleUnit? FindEnemy(int battle_index) => unitManager == null ? null : unitManager.GetUnitEnemy(battle_index);

    /// <summary>
    /// Drops the message when there is no manager; otherwise the action receives one that is not
    /// null.
    /// </summary>
    private void OnField(Action<Unit.BattleUnitManager> tell)
    {
        if (unitManager != null)
            tell(unitManager);
    }
}
