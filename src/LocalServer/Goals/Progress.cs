using System.Globalization;
using LocalServer.BattlePasses;
using LocalServer.Cards;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Quests;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;
using LocalServer.Units;
using Rules.Lessons;

namespace LocalServer.Goals;

/// <summary>Counts what a player does towards his goals. Whoever adds something that can be done says so here.</summary>
public static class Progress
{
    /// <param name="code">What it was done with, for goals that ask for one thing.</param>
    public static void Count(Call call, GoalKind kind, int amount = 1, string code = "")
    {
        var goals = call.Masters.Made(static masters => new GoalRows(masters));
        foreach (var row in code.Length == 0 ? goals.For(kind) : goals.For(kind).Concat(goals.For(kind, code)))
            if (IsOpen(call, row) && !FollowsFighters(row))
                Move(call, row, amount);
    }

    public static void CountQuest(Call call, Row quest, int times = 1)
    {
        Count(call, GoalKind.Quests, times);
        var kind = (QuestKind)quest.Number("kind");
        // All that the areas of the map have to offer, those of events too: their lists tell beginners that these are free quests.
        if (kind is QuestKind.Free or QuestKind.Event or QuestKind.Challenge or QuestKind.Collect)
            Count(call, GoalKind.FreeQuests, times);
        CountKind(kind);
        // Others have conditions, too, and show them alike.
        if (kind != QuestKind.Challenge && Missions.AreIn(quest))
            CountKind(QuestKind.Challenge);

        void CountKind(QuestKind counted) =>
            Count(call, GoalKind.QuestsOfKind, times, ((int)counted).ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>All that the player has begun, as it stands now.</summary>
    public static List<Goal> Of(Call call)
    {
        // Read all at once: what follows asks for nearly every one of them.
        call.Records.Of<Goal>(call.Player.Id);
        LookAtFighters(call);
        LookAtQuests(call);
        LookAtCards(call);
        var goals = call.Records.Of<Goal>(call.Player.Id);
        // Goals that have moved today were begun anew with it already.
        var today = call.Masters.LastReset(call.Now);
        foreach (var goal in goals)
            if (goal.CountedAt < today && call.Masters.Find("achievement_masters", goal.AchievementCode) is { } row)
                BeginAnew(call, goal, row);
        return goals;
    }

    /// <summary>What was reached in a round that is over, and not fetched while it lasted, waits among the player's presents.</summary>
    public static void CloseRounds(Call call)
    {
        foreach (var goal in Of(call).Where(static goal => goal.Status == GoalStatus.Reached))
            if (call.Masters.Find("achievement_masters", goal.AchievementCode) is { } row && row.Time("end_at") < call.Now)
                SendForgotten(call, goal, row);
    }

    /// <summary>What this request has moved, for clients that keep count.</summary>
    public static List<Goal> Moved(Call call) => Of(call).FindAll(goal => goal.CountedAt == call.Now);

    /// <summary>The reply to a request that brings nothing else with it.</summary>
    public static object Tell(Call call) => new { UpdatedAchievements = Moved(call) };

    /// <summary>The reply to a request that is answered with a list: what all of it has moved goes with its last.</summary>
    public static IEnumerable<object> TellWith(Call call, List<Reward> given) =>
        given.SkipLast(1).Append<object>(Json.Join(given[^1], Tell(call)));

    private static void LookAtFighters(Call call)
    {
        var units = call.Records.Of<Unit>(call.Player.Id);
        Reach(call, GoalKind.Fighters, units.Count);
        Reach(call, GoalKind.FighterLevel, units.Select(unit => unit.JobLevel).DefaultIfEmpty().Max());
        foreach (var unit in units)
        foreach (var row in call.Masters.With("achievement_masters", "unit_code", unit.UnitCode))
            if ((GoalKind)row.Number("kind") == GoalKind.SoulRankOf && IsOpen(call, row))
                MoveTo(call, row, Growth.SoulRank(unit, call.Masters));
        var (rank, masters) = (call.Player.Rank, call.Masters);
        LookAtSteps(call, GoalKind.FighterLevels, units, 0, unit => unit.JobLevel < Growth.MaxLevel(unit, rank, masters));
        LookAtSteps(call, GoalKind.SoulRanks, units, units.Sum(unit => Growth.SoulRank(unit, masters)), unit =>
            Growth.SoulRankRow(unit.UnitCode, Growth.SoulRank(unit, masters) + 1, masters) is not null
        );
        LookAtSteps(call, GoalKind.GiftsToFighters, units, units.Sum(static unit => unit.Grade - 1), unit =>
            Growth.PresentRow(unit, unit.Grade + 1, masters) is not null
        );
    }

    /// <summary>
    /// Whoever has raised all his fighters has done what days and weeks ask for. Before he can raise any of them, battles have brought them there.
    /// </summary>
    /// <param name="taken">How many steps they have taken together, for goals that follow them.</param>
    private static void LookAtSteps(Call call, GoalKind kind, List<Unit> units, int taken, Predicate<Unit> canGoOn)
    {
        var isDone = new Journey(call).HasCleared(LessonBattle.Fifth) && !units.Exists(canGoOn);
        foreach (var row in RowsOf(call, kind))
            if (FollowsFighters(row))
                MoveTo(call, row, taken);
            else if (isDone && (GoalCategory)row.Number("category") is GoalCategory.Daily or GoalCategory.Weekly)
                MoveTo(call, row, row.Number("kind_amount"));
    }

    /// <summary>Souls and affection rise in several ways, and several steps at once: goals that last ask what has come of it.</summary>
    private static bool FollowsFighters(Row row) =>
        (GoalKind)row.Number("kind") is GoalKind.SoulRanks or GoalKind.GiftsToFighters
        && (GoalCategory)row.Number("category") == GoalCategory.Total;

    private static void LookAtQuests(Call call)
    {
        var journey = new Journey(call);
        // Both kinds can ask for one quest; only the second leads the player there.
        foreach (var row in RowsOf(call, GoalKind.QuestCleared).Concat(RowsOf(call, GoalKind.Quests)))
            if (row.Text("kind_code") is { Length: > 0 } quest && journey.HasCleared(quest))
                MoveTo(call, row, 1);
    }

    private static void LookAtCards(Call call)
    {
        var cards = Album.Of(call);
        foreach (var row in RowsOf(call, GoalKind.Cards))
            MoveTo(
                call,
                row,
                row.Text("kind_code") is { Length: > 0 } code ? cards.Find(card => card.MemorialCardCode == code)?.Count ?? 0 : cards.Count
            );
    }

    private static void Reach(Call call, GoalKind kind, int amount)
    {
        foreach (var row in RowsOf(call, kind))
            MoveTo(call, row, amount);
    }

    private static IEnumerable<Row> RowsOf(Call call, GoalKind kind) =>
        call.Masters.With("achievement_masters", "kind", (int)kind).Where(row => IsOpen(call, row));

    /// <summary>Some open only with the golden cover of the season's pass.</summary>
    private static bool IsOpen(Call call, Row row) => call.IsOpen(row) && (row.Number("requirement_kind") == 0 || Pass.IsGolden(call));

    private static void Move(Call call, Row row, int amount) => MoveTo(call, row, Current(call, row)?.KindAmount + amount ?? amount);

    private static void MoveTo(Call call, Row row, int amount)
    {
        if (amount == 0)
            return;
        var goal = Current(call, row);
        var needed = row.Number("kind_amount");
        amount = Math.Min(amount, needed);
        // It may have asked for more when he came so far.
        if (amount <= (goal?.KindAmount ?? 0) && (amount < needed || goal?.Status != GoalStatus.Open))
            return;
        goal ??= call.Records.Add(
            new Goal
            {
                PlayerId = call.Player.Id,
                AchievementCode = row.Text("code"),
                CountedAt = call.Now,
            }
        );
        // A battle that has lasted beyond its day goes on with what that day has counted.
        var isOfEarlierDay = goal.KindAmount > 0 && goal.CountedAt < BeginOf(call, row, call.Now);
        (goal.KindAmount, goal.CountedAt) = (amount, isOfEarlierDay ? call.CountsFor : call.Now);
        if (goal.Status != GoalStatus.Open || amount < needed)
            return;
        goal.Status = GoalStatus.Reached;
        if ((GoalCategory)row.Number("category") == GoalCategory.Daily && (GoalKind)row.Number("kind") != GoalKind.AllOfToday)
            Count(call, GoalKind.AllOfToday);
    }

    private static Goal? Current(Call call, Row row)
    {
        if (call.Records.Find<Goal>(call.Player.Id, row.Text("code")) is not { } goal)
            return null;
        BeginAnew(call, goal, row);
        return goal;
    }

    /// <summary>
    /// A new day, week or round has no memory of the last, and what was reached and not fetched comes as a present. A round ends as soon as its next
    /// time is told, long before that: until then clients would count what was reached as waiting.
    /// </summary>
    private static void BeginAnew(Call call, Goal goal, Row row)
    {
        if (goal.CountedAt >= BeginOf(call, row, call.CountsFor) || goal is { Status: GoalStatus.Open, KindAmount: 0 })
            return;
        if (goal.Status == GoalStatus.Reached)
            SendForgotten(call, goal, row);
        (goal.KindAmount, goal.Status, goal.CountedAt) = (0, GoalStatus.Open, call.Now);
    }

    /// <summary>When the day, the week or the round of that moment began.</summary>
    private static DateTime BeginOf(Call call, Row row, DateTime moment) =>
        (GoalCategory)row.Number("category") switch
        {
            GoalCategory.Daily or GoalCategory.DailyOfEvent => call.Masters.LastReset(moment),
            GoalCategory.Weekly => call.Masters.LastWeeklyReset(moment),
            _ => row.Time("beginning_at") ?? DateTime.MinValue,
        };

    private static void SendForgotten(Call call, Goal goal, Row row)
    {
        // The name alone: behind it, in brackets, stands what the goal asks for.
        PresentBox.PutForgotten(call, row.Text("name").Split('（')[0], row.Parts("reward_item_masters"));
        (goal.Status, goal.CountedAt) = (GoalStatus.Rewarded, call.Now);
    }
}
