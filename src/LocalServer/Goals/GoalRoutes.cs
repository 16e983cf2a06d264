using LocalServer.Bounties;
using LocalServer.Events;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.Goals;

/// <summary>The player's goals, and what they bring.</summary>
public sealed class GoalRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Get("achievements", call => new { Achievements = Progress.Of(call), DisplayableBounties = BountyBoard.Of(call) });
        routes.Get("achievements/book", call =>
            Progress.Of(call).Where(goal => RowOf(call, goal).Number("category") == (int)GoalCategory.Book)
        );
        routes.Post("achievements/{}/complete", CompleteOne);
        routes.Post("achievements/complete_all", call => CompleteAll(call, "category"));
        routes.Post("achievements/complete_all_by_group", call => CompleteAll(call, "group_code"));
        routes.Post("achievements/complete_all_with", call => CompleteAll(call, "kind"));
        routes.Post("achievements/complete_books", call => CompleteAll(call, "kind"));
        // Nobody is given a bingo card, so that none has brought anything.
        routes.Read("bingos", _ => new
        {
            Bingos = Array.Empty<object>(),
            RewardItems = Array.Empty<object>(),
            NextBingoBadge = false,
        });
    }

    public override object OfPlayer(Call call) => new { Achievements = Progress.Of(call) };

    public override void Arrive(Call call)
    {
        Observation.LookBack(call);
        Progress.CloseRounds(call);
        // Some goals bring a title that they did not bring yet when the player took their reward: he has earned it all the same.
        var titles = call
            .Records.Of<Goal>(call.Player.Id)
            .Where(static goal => goal.Status == GoalStatus.Rewarded)
            .SelectMany(goal => RowOf(call, goal).Parts("reward_item_masters"))
            .Select(static item => item.Text("item_code"))
            .Where(code => (ItemKind)Inventory.Row(call.Masters, code).Number("kind") == ItemKind.Title);
        foreach (var title in titles.Where(title => Inventory.Count(call, title) == 0).ToList())
            Rewarding.Give(call, title, 1);
    }

    public override void AfterVictory(Call call, IReadOnlyList<string> enemyGroups, int times) =>
        Observation.CountBeaten(call, enemyGroups, times);

    /// <summary>Gives what was earned with a goal that was reached.</summary>
    public static List<Reward> Pay(Call call, Goal goal)
    {
        (goal.Status, goal.CountedAt) = (GoalStatus.Rewarded, call.Now);
        return Rewarding.Give(call, RowOf(call, goal).Parts("reward_item_masters"));
    }

    private static object CompleteOne(Call call)
    {
        var goal = Progress.Of(call).Find(goal => goal.Id == call.Id);
        if (goal is null || !IsWaiting(call, goal))
            throw new Refusal("このミッションの報酬は、まだ受け取れません。");
        return Reward(call, [goal]);
    }

    /// <summary>All that were reached among those with the same value in their row.</summary>
    private static object CompleteAll(Call call, string field)
    {
        var value = call.Values.Text(field);
        var reached = Progress.Of(call).FindAll(goal => IsWaiting(call, goal) && ValueOf(goal) == value);
        return Reward(call, reached);

        string ValueOf(Goal goal) => RowOf(call, goal).Text(field) is { Length: > 0 } own ? own : "0";
    }

    /// <summary>What was reached in an event has to be fetched while it lasts.</summary>
    private static bool IsWaiting(Call call, Goal goal) => goal.Status == GoalStatus.Reached && RowOf(call, goal).IsOpen(call.Now);

    private static object Reward(Call call, List<Goal> goals)
    {
        var (rewards, ofEvents) = EventRound.Tell(call, () => goals.SelectMany(goal => Pay(call, goal)).ToList());
        return new
        {
            UpdatedAchievements = Progress.Moved(call),
            AchievementCodes = goals.ConvertAll(goal => goal.AchievementCode),
            RewardItems = rewards,
            EventRewards = ofEvents,
            call.Player.Rank,
            call.Player.RankExp,
            NextChallengeAchievement = (object?)null,
        };
    }

    private static Row RowOf(Call call, Goal goal) => call.Masters.Find("achievement_masters", goal.AchievementCode) ?? Row.Of();
}
