using Newtonsoft.Json.Linq;
using Orvane.Battle.BattleInfo;
using Orvane.Battle.Unit;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle;

// Who does what when. The actions of one unit are seen one after the other, those of several at the same time.
public abstract partial class BaseBattle
{
    public virtual void Action(ActionInfo info)
    {
        if (unitManager == null || uiManager == null)
            return;
        // Whoever wins by an answer is told before the enemy's blow, which ends the battle as well.
        if (info.final_attack && unitManager.GetBattleUnit(info.actor) is PlayerBattleUnit winner)
            winUnit = winner;
        var special = SpecialSkillOf(info) is null ? null : unitManager.GetBattleUnit(info.actor);
        // Its points are spent by now, however long it waits to be seen: what is left is free for the next one.
        if (special is OwnBattleUnit)
            uiManager.UpdateReservedFCCount(false);
        var action = new RunningAction(info) { IsSpecialSkill = special is PlayerBattleUnit or PvPEnemyBattleUnit };
        action.TakeNews(unitManager);
        if (info.IsCounter)
        {
            // The engine tells of the answer before it tells of the blow.
            action.Announce(unitManager);
            heldCounters.Add((action, Stage.Current.Clock.Game));
        }
        else
        {
            Enqueue(action);
        }
    }

    /// <summary>An order was refused.</summary>
    public virtual void FaildCommand(JObject info)
    {
        Utils.Log("Failed Command -> " + info.ToString(Newtonsoft.Json.Formatting.None));
        if (uiManager == null)
            return;
        if ((string?)info["rejected_cmd"] is "ability_enemy" or "ability_player")
        {
            // While a rival's is shown the flag is off, and stays so.
            uiManager.isFlarecast &= IsSpecialSkill;
            EndOrder(unitManager!.GetBattleUnit(InfoReader.ReadUnit(info["actor"])));
        }
        else if (uiManager.isFlarecast)
            Utils.LogError("[ErrorCheckFC] BaseBattle.FaildCommand, isFlarecast == true");
    }

    /// <summary>Nothing came of what the player told the unit to do: it takes orders again.</summary>
    private static void EndOrder(BattleUnitBase? view)
    {
        if (view is PlayerBattleUnit user)
            user.unitVO.action_inquiry = false;
    }

    /// <summary>All that waits to be seen is taken over at once, but for a special skill that is being shown.</summary>
    protected void SettleActions()
    {
        if (unitManager == null)
            return;
        var shown = stackSpecialActionInfos.FirstOrDefault()?.action;
        stackSpecialActionInfos.RemoveAll(special => special.action != shown);
        var waiting = heldCounters.ConvertAll(static counter => counter.Action);
        heldCounters.Clear();
        foreach (var queue in runningActionDic.Values)
        {
            if (queue.TryPeek(out var head) && head != shown && unitManager.GetBattleUnit(head.Info.actor) is var actor && actor != null)
                actor.ForceInvolkeActionEffect();
            waiting.AddRange(queue.Where(action => action != shown));
            bool isShown = queue.TryPeek(out var first) && first == shown;
            queue.Clear();
            if (isShown)
                queue.Enqueue(first!);
        }
        foreach (var action in waiting)
            setActionEffect(action, null);
        BattlePartyVO.DisableActionInquiry();
    }

    /// <summary>
    /// The engine's time stands: from its word of a special skill, which may have to wait for the fighter's last blow, until that is seen, and
    /// from its last word on.
    /// </summary>
    public bool HasEngineStopped
    {
        get
        {
            if (IsBattleServerFinished)
                return true;
            foreach (var queue in runningActionDic.Values)
            foreach (var action in queue)
                if (action.IsSpecialSkill)
                    return true;
            return false;
        }
    }

    /// <summary>Everything that has happened has been seen.</summary>
    internal bool IsCalm =>
        !IsSpecialSkill
        && heldCounters.Count == 0
        && runningActionDic.Values.All(static queue => queue.Count == 0)
        && !unitManager!.playerBattleUnitList.Exists(static view => view.IsAwaitingBlow)
        && !unitManager.enemyBattleUnitList.Exists(static view => view.IsAwaitingBlow);

    /// <summary>By side and number: a fighter and an enemy may have the same one.</summary>
    private readonly Dictionary<(int Side, int Index), Queue<RunningAction>> runningActionDic = [];

    private readonly List<(RunningAction Action, double Since)> heldCounters = [];

    /// <summary>An answer whose blow never comes is given all the same.</summary>
    private const double longestHold = 1.5;

    private void Enqueue(RunningAction action)
    {
        var key = KeyOf(action.Info);
        if (!runningActionDic.TryGetValue(key, out var queue))
            runningActionDic[key] = queue = [];
        queue.Enqueue(action);
        if (queue.Count == 1)
            Begin(action);
        else if (unitManager!.GetBattleUnit(action.Info.actor) is var actor && actor != null)
            actor.Hurry();
    }

    private void Begin(RunningAction action)
    {
        var info = action.Info;
        action.HasBegun = true;
        var actor = unitManager!.GetBattleUnit(info.actor);
        if (actor == null)
        {
            if (info.actor is null)
                Utils.LogError("BaseBattle.Action actor == null");
            else
                Utils.LogWarning(
                    $"BaseBattle.Action actorUnit == null, unit_type:{info.actor.unit_type}battle_index:{info.actor.battle_index}"
                );
            setActionEffect(action, null);
            return;
        }
        action.Announce(unitManager);
        actor.SyncUnit(info.actor!, null);
        if (SpecialSkillOf(info) is { } skill)
            Stack(action, actor, skill);
        else
            actor.Action(info, () => setActionEffect(action, actor));
    }

    /// <summary>The blow is seen to land: its targets take over what the engine has long known.</summary>
    private void setActionEffect(RunningAction action, BattleUnitBase? actor)
    {
        var info = action.Info;
        action.Settle();
        foreach (var target in info.targets)
        {
            var view = unitManager!.GetBattleUnit(target);
            if (view == null)
            {
                Utils.LogWarning($"BaseBattle.Action targetUnit == null, unit_type:{target.unit_type}battle_index:{target.battle_index}");
                continue;
            }
            if (actor is PlayerBattleUnit or PvPEnemyBattleUnit && !MasterVO.Instance.ActiveAbilityMasterDic.ContainsKey(info.action.code))
                BattleSounds.PlayNormalAttack(((UnitVO)actor.unitVOBase).unitMaster.kind);
            view.SyncUnit(target, null);
            view.SeeBlow(target.real_hp);
            view.BuffCheck();
        }
        Release(action);
        AnswerBlow(info);
    }

    /// <summary>The next action of the same unit begins in the next frame.</summary>
    private void Release(RunningAction action)
    {
        if (!runningActionDic.TryGetValue(KeyOf(action.Info), out var queue) || !queue.TryPeek(out var head) || head != action)
            return;
        queue.Dequeue();
        if (queue.Count > 0)
            Stage.Current.Timers.NextFrame(() =>
            {
                if (managers != null && queue.TryPeek(out var next) && !next.HasBegun)
                    Begin(next);
            });
    }

    private void AnswerBlow(ActionInfo blow)
    {
        for (int i = 0; i < heldCounters.Count; i++)
            if (heldCounters[i].Action is var counter && counter.Answers(blow))
            {
                heldCounters.RemoveAt(i--);
                Enqueue(counter);
            }
    }

    private void GiveLateAnswers()
    {
        double now = Stage.Current.Clock.Game;
        while (heldCounters.Count > 0 && now - heldCounters[0].Since > longestHold && !IsBlowComing(heldCounters[0].Action))
        {
            var counter = heldCounters[0].Action;
            heldCounters.RemoveAt(0);
            Enqueue(counter);
        }
    }

    private bool IsBlowComing(RunningAction counter)
    {
        foreach (var queue in runningActionDic.Values)
        foreach (var action in queue)
            if (counter.Answers(action.Info))
                return true;
        return false;
    }

    private static (int, int) KeyOf(ActionInfo info) => (info.actor?.unit_type ?? 0, info.actor?.battle_index ?? 0);
}
