/*
 * Handles the requests that raise a fighter in level, soul rank and grade, give him presents, and
 * change his clothes or favourite mark. Handlers find the fighter through Own, which refuses those
 * of other players, take the price from the inventory or purse, and then change the Unit record.
 * Growth reads the limits and prices from the master rows. Handlers that count towards goals do so
 * through Progress and answer with Progress.Tell. Presents share a daily count, which BeginDay
 * clears and CountPresent raises.
 */
using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.Units;

/// <summary>Raises fighters. What it takes stands in the rows; clients only name how far.</summary>
public sealed class UnitRoutes : Subject
{
    /// <summary>
    /// Bounds the count in requests for soul ranks and grades; levels bought with money are bounded
    /// by the fighter's limit instead.
    /// </summary>
    private const int MostLevelsAtOnce = 50;

    public override void Add(Routes routes)
    {
        routes.Post("units/{}/level_up_with_money", LevelUp);
        routes.Post("units/{}/present", Present);
        routes.Post("units/{}/update_burst_break", ShowBreak);
        routes.Post("units/{}/favorite", call => Mark(call, true));
        routes.Post("units/{}/unfavorite", call => Mark(call, false));
        routes.Post("unit_grade_rewards/receive_reward_items", ReceiveGradeRewards);
        // The number in this path is the fighter's own id, since EnhancementId is the same as Id.
        routes.Post("enhancements/{}", RaiseSoul);
        routes.Post("enhancements/{}/update_by_item", RaiseSoulByTicket);
        routes.Post("evolves", RaiseGrade);
    }

    public override object AtLogin(Call call)
    {
        var units = call.Records.Of<Unit>(call.Player.Id);
        foreach (var unit in units)
        {
            // Clears a count left from an earlier day, so that the units sent below show what he
            // has taken today.
            BeginDay(call, unit);
            // How many weapons a soul carries stands in the rows, which may say more than on the day when he reached his rank.
            Growth.SetSoulRank(unit, Growth.SoulRank(unit, call.Masters), call.Masters);
        }
        return new { Units = units };
    }

    /// <summary>
    /// OfType drops the nulls, so fighters without such a group are left out of the list.
    /// </summary>
    public override object OfPlayer(Call call) =>
        new
        {
            SpecialLevelGroups = call
                .Records.Of<Unit>(call.Player.Id)
                .Select(unit => Fighters.SpecialLevelGroup(unit, call.Masters))
                .OfType<object>(),
        };

    /// <summary>The player's own fighter of that number.</summary>
    public static Unit Own(Call call, int id) =>
        call.Records.Find<Unit>(id) is { } unit && unit.PlayerId == call.Player.Id ? unit : throw new Refusal("この闘士は、いません。");

    private static object LevelUp(Call call)
    {
        var unit = Own(call, call.Id);
        var offered = call.Values.Count("money", int.MaxValue);
        var limit = Growth.MaxLevel(unit, call.Player.Rank, call.Masters);
        // The cost starts below zero by the experience he already has. With 30 experience and
        // steps of 100 and 150 it runs from -30 to 70 to 220: an offer of 70 buys one level, 220
        // buys two, and 100 is refused because the walk passes it.
        var (level, cost) = (unit.JobLevel, -unit.Exp);
        while (level < limit && cost < offered)
            cost += Growth.ToNextLevel(level++, call.Masters);
        // Money buys whole levels.
        if (cost != offered || level == unit.JobLevel)
            throw new Refusal("レベルアップに必要な氣力が合いません。");
        Purse.Pay(call.Player, cost);
        // Counts the levels gained, so it must run while JobLevel still holds the old level.
        Progress.Count(call, GoalKind.FighterLevels, level - unit.JobLevel);
        (unit.JobLevel, unit.Exp) = (level, 0);
        return Progress.Tell(call);
    }

    /// <summary>
    /// Takes the items that the next grade would ask for, but leaves the grade as it is: he gives
    /// one piece of his soul in return, and RaiseGrade can spend those pieces later.
    /// </summary>
    private static object Present(Call call)
    {
        var unit = Own(call, call.Id);
        CountPresent(call, unit);
        TakeAll(call, Growth.PresentRow(unit, unit.Grade + 1, call.Masters) ?? throw new Refusal("親愛Lvが最大になりました"), 1);
        Rewarding.Give(call, SoulOf(unit, call.Masters), 1);
        Progress.Count(call, GoalKind.GiftsToFighters);
        return Progress.Tell(call);
    }

    private static object? ShowBreak(Call call)
    {
        var unit = Own(call, call.Id);
        var chosen = call.Values.Number("num");
        // 0 is the first set of clothes, and the highest number is what Breaks allows. At grade 12
        // he has passed 5 and 10, so up to 2 may be chosen if his row has that many.
        unit.BreakNum =
            chosen >= 0 && chosen <= Growth.Breaks(unit, call.Masters) ? chosen : throw new Refusal("この衣装は、まだ着られません。");
        return null;
    }

    private static object? Mark(Call call, bool favorite)
    {
        Own(call, call.Id).Favorited = favorite;
        return null;
    }

    private static object? ReceiveGradeRewards(Call call)
    {
        var code = call.Values.Text("unit_code");
        // The request names a unit code, not an id, so the fighter is looked up among the player's
        // own. When no new grade has been reached, the list of rewards is empty.
        GiveGradeRewards(
            call,
            call.Records.Of<Unit>(call.Player.Id).Find(unit => unit.UnitCode == code) ?? throw new Refusal("この闘士は、いません。")
        );
        return null;
    }

    /// <summary>What the grades bring that he has reached since the last time.</summary>
    private static void GiveGradeRewards(Call call, Unit unit)
    {
        // With RewardedGrade 3 and Grade 5 these are the rows of 4 and 5. ToList must run the
        // query here: read later, it would see the new RewardedGrade and find nothing.
        var earned = Growth
            .Grades(unit, call.Masters)
            .Where(row => row.Number("level") > unit.RewardedGrade && row.Number("level") <= unit.Grade)
            .ToList();
        unit.RewardedGrade = unit.Grade;
        Rewarding.Give(call, earned.SelectMany(row => row.Parts("reward_item_masters")));
    }

    private static object RaiseSoul(Call call)
    {
        var unit = Own(call, call.Id);
        var count = call.Values.Count("count", MostLevelsAtOnce);
        var rank = Growth.SoulRank(unit, call.Masters);
        // Each rank on the way is paid by its own row: from rank 3 with a count of 2, the rows of
        // 4 and 5 are taken. The rank itself is set once, after the last payment.
        for (var next = rank + 1; next <= rank + count; next++)
        {
            var row = Growth.SoulRankRow(unit.UnitCode, next, call.Masters) ?? throw new Refusal("魂レベルが最大になりました");
            TakeAll(call, row, 1);
            Purse.Pay(call.Player, row.Number("required_money"));
        }
        Growth.SetSoulRank(unit, rank + count, call.Masters);
        Progress.Count(call, GoalKind.SoulRanks, count);
        return Progress.Tell(call);
    }

    /// <summary>A golden bookmark leads straight to the first golden rank, from any below.</summary>
    private static object RaiseSoulByTicket(Call call)
    {
        var unit = Own(call, call.Id);
        var code = call.Values.Text("item_code");
        var ticket = Inventory.Row(call.Masters, code);
        var rarity = call.Masters.Get("unit_masters", unit.UnitCode).Number("rarity");
        var rows = call.Masters.All("enhancement_grade_masters");
        var rank = Growth.SoulRank(unit, call.Masters);
        // The colour belongs to the present rank, and a fighter beyond silver is refused, so the
        // ticket cannot lower a rank or be spent on one already golden.
        var colour = rows.First(row => row.Number("level") == rank).Number("grade");
        if (
            (ItemKind)ticket.Number("kind") != ItemKind.GoldTicket
            || ticket.Text("kind_code") != $"{rarity}"
            || colour > (int)SoulColour.Silver
        )
            throw new Refusal("この闘士には、使えません。");
        Inventory.Take(call, code, 1);
        var gold = rows.First(row => (SoulColour)row.Number("grade") == SoulColour.Gold).Number("level");
        Growth.SetSoulRank(unit, gold, call.Masters);
        // The whole jump counts towards the goal: from rank 4 to a golden rank at 11 it would be
        // 7.
        Progress.Count(call, GoalKind.SoulRanks, gold - rank);
        return Progress.Tell(call);
    }

    /// <summary>Fondness grows with presents, or when enough of his soul has been gathered.</summary>
    private static object RaiseGrade(Call call)
    {
        var unit = Own(call, call.Values.Number("id"));
        var count = call.Values.Count("count", MostLevelsAtOnce);
        var highest = Growth.Grades(unit, call.Masters).Max(row => row.Number("level"));
        // Checked before anything is taken, so asking for too many grades costs nothing.
        if (unit.Grade + count > highest)
            throw new Refusal("親愛Lvが最大になりました");
        var soul = SoulOf(unit, call.Masters);
        var points = call.Masters.All("unit_grade_masters").First(row => row.Number("level") == unit.Grade).Number("required_exp");
        // Soul pieces pay for a single grade only, and go first when there are enough of them.
        // This way uses up none of the day's presents and does not count as a gift.
        if (count == 1 && Inventory.Count(call, soul) >= points)
        {
            Inventory.Take(call, soul, points);
        }
        else
        {
            // Counts as one present however many grades are asked for. From grade 4 with a count
            // of 3, the presents of 5, 6 and 7 are taken, but the daily count and the goal rise by
            // one.
            CountPresent(call, unit);
            for (var grade = unit.Grade + 1; grade <= unit.Grade + count; grade++)
                TakeAll(call, Growth.PresentRow(unit, grade, call.Masters) ?? throw new Refusal("贈り物だけでは、ここまでです。"), 1);
            Progress.Count(call, GoalKind.GiftsToFighters);
        }
        Growth.SetGrade(unit, unit.Grade + count, call.Masters);
        // Must follow SetGrade, because the rewards are chosen up to the grade that the unit has
        // now.
        GiveGradeRewards(call, unit);
        return Progress.Tell(call);
    }

    /// <summary>Each day he takes a few presents, however much lies in them.</summary>
    private static void CountPresent(Call call, Unit unit)
    {
        // Comes before the limit is tested, or a full count from an earlier day would still refuse
        // him.
        BeginDay(call, unit);
        if (unit.PresentCount >= call.Masters.Settings.Number("max_present_count_to_unit"))
            throw new Refusal("今はもう、贈り物を受け取れません。");
        unit.PresentCount++;
        unit.PresentedAt = call.Now;
    }

    private static void BeginDay(Call call, Unit unit)
    {
        // A present counts until the next reset: if the last one was at 04:00, a count from 03:50
        // is cleared and one from 04:10 stays. PresentedAt is left alone, since only a new present
        // moves it.
        if (unit.PresentCount > 0 && unit.PresentedAt < call.Masters.LastReset(call.Now))
            unit.PresentCount = 0;
    }

    private static void TakeAll(Call call, Row row, int times)
    {
        foreach (var item in row.Parts("required_item_masters"))
            Inventory.Take(call, item.Text("item_code"), item.Number("quantity") * times);
    }

    /// <summary>
    /// The soul item carries the fighter's unit code in kind_code. First throws if no row matches,
    /// so each fighter who reaches this needs such an item.
    /// </summary>
    private static string SoulOf(Unit unit, MasterRows masters) =>
        masters
            .All("item_masters")
            .First(row => (ItemKind)row.Number("kind") == ItemKind.Soul && row.Text("kind_code") == unit.UnitCode)
            .Text("code");
}
