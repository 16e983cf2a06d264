/*
 * Keeps one bounty record for each player and category and renews it on demand: whoever asks goes
 * through Today, which returns the record while its day lasts and otherwise fills it anew. A mere
 * look can therefore write records and send a present. Count raises the three counts from 0 to the
 * numbers that the bounty's row wants, then sets Achieved; BountyRoutes pays and sets Completed.
 * AtLarge limits which rows can be hung out.
 */
using LocalServer.Events;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Quests;
using LocalServer.Raids;
using LocalServer.Requests;

namespace LocalServer.Bounties;

/// <summary>Hangs out a bounty of each category every day, and counts who is caught.</summary>
public static class BountyBoard
{
    /// <summary>Nobody can look at bounties for skills.</summary>
    private static readonly BountyCategory[] Categories = [BountyCategory.Enemies, BountyCategory.RaidEnemies];

    private static readonly string[] Targets = ["first", "second", "third"];

    /// <summary>The window of the bounty leads to none of these.</summary>
    private static readonly QuestKind[] NotLedTo =
    [
        QuestKind.Main,
        QuestKind.Side,
        QuestKind.Collect,
        QuestKind.DamageRace,
        QuestKind.ScoreAttack,
    ];

    public static List<Bounty> Of(Call call) => [.. Categories.Select(category => Today(call, category)).OfType<Bounty>()];

    /// <summary>All enemies of a battle are beaten when it is won, wherever it was fought.</summary>
    /// <param name="times">So many battles were skipped.</param>
    public static void CountBeaten(Call call, IEnumerable<string> groupCodes, int times) =>
        Count(call, BountyCategory.Enemies, groupCodes, times);

    public static void CountRaid(Call call, Row raid) => Count(call, BountyCategory.RaidEnemies, [raid.Text("enemy_group_code")], 1);

    private static void Count(Call call, BountyCategory category, IEnumerable<string> groups, int times)
    {
        // Today may renew an outdated bounty first, and then the catch counts for the new one. One
        // that is Achieved or Completed takes no more.
        if (Today(call, category) is not { Status: BountyStatus.Ordered } bounty)
            return;
        // Made a list because After goes through it three times.
        var caught = EnemiesIn(call, groups).ToList();
        var row = call.Masters.Get("bounty_masters", bounty.BountyCode);
        bounty.FirstCount = After(bounty.FirstCount, "first");
        bounty.SecondCount = After(bounty.SecondCount, "second");
        bounty.ThirdCount = After(bounty.ThirdCount, "third");
        if (IsDone(bounty.FirstCount, "first") && IsDone(bounty.SecondCount, "second") && IsDone(bounty.ThirdCount, "third"))
            bounty.Status = BountyStatus.Achieved;

        // Stops at the number wanted: with 3 wanted, 2 caught so far and 2 battles that each hold
        // the enemy twice, 2 + 2 * 2 = 6 becomes 3.
        int After(int count, string target) =>
            Math.Min(Wanted(target), count + times * caught.Count(enemy => enemy == row.Text(target + "_kind_code")));

        bool IsDone(int count, string target) => count >= Wanted(target);

        int Wanted(string target) => row.Number(target + "_kind_count");
    }

    /// <summary>
    /// Gives the name_group of each enemy, with which a bounty's kind codes are compared.
    /// Duplicates stay in, since Count needs them; a group code without a row adds nobody.
    /// </summary>
    private static IEnumerable<string> EnemiesIn(Call call, IEnumerable<string> groups) =>
        groups
            .SelectMany(code => call.Masters.Find("enemy_group_masters", code)?.Texts("enemy_unit_codes") ?? [])
            .Select(code => call.Masters.Get("enemy_unit_masters", code).Text("name_group"));

    /// <summary>
    /// Whom the player can go and meet now, as often as he likes. What he beats in the story, beside it or in a contest counts too.
    /// </summary>
    private static HashSet<string> AtLarge(Call call, BountyCategory category)
    {
        // Quests that can be won only once, are of a kind in NotLedTo or have an obstacle for this
        // player don't make an enemy available. That only limits what is hung out: Count asks for
        // none of it.
        var journey = new Journey(call);
        return
        [
            .. EnemiesIn(
                call,
                call.Masters.With(
                        "quest_masters",
                        "target_kind",
                        category == BountyCategory.Enemies ? (int)QuestTarget.Battle : (int)QuestTarget.Raid
                    )
                    .Where(quest =>
                        !quest.Flag("only_once") && !NotLedTo.Contains((QuestKind)quest.Number("kind")) && journey.Obstacle(quest) is null
                    )
                    .SelectMany(quest => category == BountyCategory.Enemies ? EventGuests.WithOwn(call, quest) : RaidedIn(call, quest))
            ),
        ];
    }

    private static IEnumerable<string> RaidedIn(Call call, Row quest) =>
        quest
            .Texts("target_codes")
            .Select(code => RaidEncounter.RaidOf(call, code))
            .Where(raid => !RaidEncounter.IsForAlliances(raid) && raid.Number("required_rank") <= call.Player.Rank)
            .Select(static raid => raid.Text("enemy_group_code"));

    /// <summary>The player's rank and way at the first look decide what he is trusted with; none when there is nothing for him.</summary>
    private static Bounty? Today(Call call, BountyCategory category)
    {
        var today = call.Masters.LastReset(call.Now);
        var known = call.Records.Find<Bounty>(Bounty.KeyOf(call.Player.Id, category));
        // The limit comes from CountsFor, not from Now: a call that counts for a time before the
        // reset still gets the bounty of that day.
        if (known is not null && known.OrderedAt >= call.Masters.LastReset(call.CountsFor))
            return known;
        var atLarge = AtLarge(call, category);
        // Both ends of the rank range are included. A target without a kind code holds no row
        // back.
        var open = call
            .Masters.All("bounty_masters")
            .Where(row =>
                (BountyCategory)row.Number("category") == category
                && row.Number("first_rank") <= call.Player.Rank
                && call.Player.Rank <= row.Number("last_rank")
                && Array.TrueForAll(Targets, target =>
                    row.Text(target + "_kind_code") is var wanted && (wanted.Length == 0 || atLarge.Contains(wanted))
                )
            )
            .ToList();
        // Has to come before the return below and before the record is overwritten: the reward is
        // found by the old BountyCode, and is owed even when nothing new can be hung out.
        if (known is { Status: BountyStatus.Achieved })
            SendForgotten(call, known);
        if (open.Count == 0)
            return null;
        // The key is made of player and category alone, so the old record is filled again instead
        // of adding a second.
        var bounty = known
            ?? call.Records.Add(
                new Bounty
                {
                    PlayerId = call.Player.Id,
                    Category = category,
                    BountyCode = "",
                    OrderedAt = call.Now,
                }
            );
        // Whole days choose the row in turn: with 3 rows open, day 739000 gives 739000 % 3 = 1,
        // the next day 2, the one after 0.
        bounty.BountyCode = open[(int)(today.Ticks / TimeSpan.TicksPerDay % open.Count)].Text("code");
        (bounty.Status, bounty.OrderedAt) = (BountyStatus.Ordered, call.Now);
        (bounty.FirstCount, bounty.SecondCount, bounty.ThirdCount) = (0, 0, 0);
        return bounty;
    }

    /// <summary>Who is caught late in the evening is paid all the same.</summary>
    private static void SendForgotten(Call call, Bounty bounty)
    {
        var row = call.Masters.Get("bounty_masters", bounty.BountyCode);
        string board = bounty.Category == BountyCategory.Enemies ? "討伐" : "レイド討伐";
        PresentBox.PutForgotten(call, board, row.Text("reward_item_code"), row.Number("reward_item_count"));
        // Keeps the next look from sending it again when no row is open and the old record stays.
        bounty.Status = BountyStatus.Completed;
    }
}
