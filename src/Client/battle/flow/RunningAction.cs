using Orvane.Battle.BattleInfo;
using Orvane.Battle.Unit;

namespace Orvane.Battle;

/// <summary>An action on its way from the engine's message to the moment in which it is seen to land.</summary>
internal sealed class RunningAction(ActionInfo info)
{
    public ActionInfo Info => info;

    /// <summary>A fighter's: monsters stop nobody with theirs.</summary>
    public bool IsSpecialSkill { get; init; }

    /// <summary>The motion runs, or the special skill waits for its turn.</summary>
    public bool HasBegun { get; set; }

    /// <summary>What it brings to its targets, and gives back to whoever acts, has been told already and shows when it lands.</summary>
    public void TakeNews(BattleUnitManager units)
    {
        foreach (var target in info.targets)
        {
            var view = units.GetBattleUnit(target);
            if (view != null)
                view.TakeHeldNews(news);
        }
        var actor = units.GetBattleUnit(info.actor);
        if (actor != null && actor.TakeHeldGains(news))
            gaining = actor;
    }

    /// <summary>Those whom it will strike stand until it does.</summary>
    public void Announce(BattleUnitManager units)
    {
        if (awaited is not null)
            return;
        awaited = [];
        foreach (var target in info.targets)
        {
            var view = units.GetBattleUnit(target);
            if (view != null)
                Await(view);
        }
        if (gaining != null)
            Await(gaining);

        void Await(BattleUnitBase view)
        {
            view.SetAttackWaitCount(true);
            awaited.Add(view);
        }
    }

    /// <summary>Shows what the blow has changed: it has landed, or never will.</summary>
    public void Settle()
    {
        foreach (var view in awaited ?? [])
            if (view != null)
                view.SetAttackWaitCount(false);
        awaited = [];
        news.ForEach(static told => told());
        news.Clear();
    }

    /// <summary>Whether this is the answer to that blow.</summary>
    public bool Answers(ActionInfo blow) =>
        blow.actor is { } striker
        && info.actor is { } answering
        && blow.targets.Exists(IsSame(answering))
        && info.targets.Exists(IsSame(striker));

    private readonly List<Action> news = [];
    private List<BattleUnitBase>? awaited;

    /// <summary>Whoever acts, if it heals him: his HP stand until then, too.</summary>
    private BattleUnitBase? gaining;

    private static Predicate<BattleInfo.Unit> IsSame(BattleInfo.Unit unit) =>
        other => other.unit_type == unit.unit_type && other.battle_index == unit.battle_index;
}
