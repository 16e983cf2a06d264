/*
 * Carries a battle for points from its start to its place in the rankings. Begin, in the subclass
 * for the contest of the year, refuses an order that breaks the term, the options or the rules,
 * and returns the battle with its enemies strengthened. End turns a victory into a score and hands
 * it as a Run to the abstract Count, which updates the contest's own records and can use Rank to
 * keep the best. Begin and End both find their master rows through Rows and build ScoreOptions
 * anew from the option codes.
 */
using System.Text.Json.Nodes;
using LocalServer.Battles;
using LocalServer.Goals;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Quests;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;
using LocalServer.Units;

namespace LocalServer.ScoreAttacks;

/// <summary>A battle for points: how it is counted, whatever contest it belongs to.</summary>
public abstract class BattleForPoints : Encounter
{
    /// <summary>
    /// End reads the time limit and the full HP from the snapshot of the HallBattle, and takes for
    /// granted that there is one.
    /// </summary>
    public override bool IsInHall(Call call, Order order) => true;

    public override void End(Call call, StoredBattle battle, Outcome outcome, Fields reply)
    {
        // Counted before the outcome is looked at, so a defeat moves this goal too, though it
        // brings nothing else.
        Progress.Count(call, GoalKind.ScoreAttacks);
        if (!outcome.Won)
            return;
        var (row, term) = Rows(call, battle.Code);
        var quest = call.Masters.Get("quest_masters", row.Text("quest_code"));
        // The journey is seen from the moment the battle began, so one that runs into a new day is
        // still judged by the day of its start.
        var then = new Journey(call.Records, call.Masters, call.Player.Id, battle.StartedAt);
        var isFirstOfDay = then.Find(quest.Text("code")) is not { } known || then.ClearedToday(known) == 0;
        var spoils = new Spoils(call, quest);
        // Finds are left out here because they are given only for the first victory of the day;
        // they go into RewardItems below.
        var cleared = spoils.Write(battle, outcome, reply, withFinds: false);
        List<Reward> finds = isFirstOfDay ? [.. spoils.Find(battle.UnitIds)] : [];
        var snapshot = call.Records.Find<HallBattle>(battle.HallId)!.Snapshot;
        // Fighters and full HP are paired by position, so both must be in party order. With a
        // limit of 600000 ms and 474500 ms used, 125 whole seconds are left, shown as 2:05; at a
        // time rate of 10 they bring 1250 points.
        var score = Score.Of(
            outcome,
            (int)snapshot["battle"]!["limit_time"]!,
            row.Number("clear_point"),
            row.Number("time_point_rate"),
            new ScoreOptions(call, term, battle.OptionCodes).Rate,
            [.. snapshot["player_data"]!["party_units"]!.Select(unit => (int)unit["max_hp"]!)]
        );
        var run = new Run(quest.Text("code"), score.Final, outcome.TotalTime, score.OptionRate, call.Now);
        var result = Json.Join(
            new
            {
                RemainTimeStr = $"{score.SecondsLeft / 60}:{score.SecondsLeft % 60:00}",
                score.ClearPoint,
                score.TimePoint,
                AliveUnitCount = score.Alive,
                DeathPenaltyRankStr = score.DeathRank,
                score.DeathPenalty,
                ResthpRateAve = score.HpPercent,
                ResthpPenaltyRankStr = score.HpRank,
                ResthpPenalty = score.HpPenalty,
                TotalScoreRate = score.OptionRate,
                FinalScore = score.Final,
                RewardItems = finds,
                CompletedQuests = new[] { cleared.Quest },
            },
            Count(call, battle, row, run, reply)
        );
        // The one name that clients spell otherwise.
        result["updatedPoint"] = result["updated_point"];
        result.Remove("updated_point");
        reply["score_attack_result"] = result;
    }

    /// <summary>Adds a victory to what the player has reached.</summary>
    /// <returns>What the result tells of it beside the score.</returns>
    protected abstract object Count(Call call, StoredBattle battle, Row row, Run run, Fields reply);

    /// <summary>Keeps the best on its board, with those who won it.</summary>
    protected static void Rank(Call call, string board, Run run, JsonObject party)
    {
        // An equal score changes nothing: the earlier run stays, and with it its party. Standing
        // and BestRun are written together, so the details shown belong to the score that is
        // ranked.
        if (Standing.Find(call, call.Player, board) is { } standing && standing.Value >= run.Score)
            return;
        Standing.Raise(call, board, run.Score);
        var best = call.Records.Find<BestRun>(call.Player.Id, board)
            ?? call.Records.Add(new BestRun { PlayerId = call.Player.Id, Board = board });
        (best.QuestCode, best.Time, best.Rate, best.Party) = (run.QuestCode, run.Time, run.Rate, party);
    }

    protected static (Row Battle, Row Term) Rows(Call call, string code)
    {
        var row = call.Masters.Find("score_attack_battle_masters", code) ?? throw Refusal.Unreadable("code");
        return (row, call.Masters.Get("score_attack_term_masters", row.Text("score_attack_term_code")));
    }
}

/// <summary>A battle of the contest that runs all year.</summary>
public sealed class ScoreEncounter : BattleForPoints
{
    /// <summary>The term's rule and what the player's rank allows both count.</summary>
    public override PartyRules RulesOf(Call call, string code) =>
        new(call, ScoreTerm.Open(call)?.Rule?.Text("code") ?? "", Expedition.CostLimit(call));

    /// <summary>
    /// The checks of term, quest, options and party all come before Spend, so an order that they
    /// refuse costs no item.
    /// </summary>
    public override StartedBattle Begin(Call call, Order order, StoredBattle battle)
    {
        var (row, term) = Rows(call, order.Code);
        if (ScoreTerm.Open(call) is not { } open || open.Row != term)
            throw Refusal.EventIsOver();
        // Called for its effect alone: Count later expects to find a ScoreMember whose term had
        // begun when the battle started.
        _ = open.Member();
        var quest = call.Masters.Get("quest_masters", row.Text("quest_code"));
        new Journey(call).Admit(quest);
        var options = new ScoreOptions(call, term, order.OptionCodes);
        // A quest without a party limit still gets one party. The lower of the two cost limits
        // holds; without a cost option that is the one of the player's rank.
        var parties = Expedition.Choose(
            call,
            order.UnitIds,
            Math.Max(1, quest.Number("party_count_limit")),
            Math.Min(options.CostLimit, Expedition.CostLimit(call))
        );
        options.Check(parties);
        CheckRule(call, open, parties);
        Spend(call, battle, quest.Text("required_item_code"), quest.Number("required_item_num"));
        var participant = Expedition.Lead(call, order.UnitIds, order.PartyKind);
        var started = new BattleStart(call.Masters).OfQuest(quest.Text("code"), participant, battle.Id, call.Now);
        options.Strengthen(started);
        return started;
    }

    protected override object Count(Call call, StoredBattle battle, Row row, Run run, Fields reply)
    {
        // The term may have ended meanwhile: what was begun in it counts until its end has been told.
        var member = call
            .Records.Of<ScoreMember>(call.Player.Id)
            .FindLast(member => ScoreTerm.Of(call, member).Beginning <= battle.StartedAt)!;
        // Once the player has been told his result, a late victory changes neither his score nor
        // the board.
        if (member.ToldAt is not null)
            return new { TotalScore = member.Score, UpdatedPoint = false };
        // Compared before the score is raised, since afterwards no run could exceed it. With 5000
        // reached, a run of 5200 gives true, and one of 5000 gives false.
        var isBest = run.Score > member.Score;
        member.Score = Math.Max(member.Score, run.Score);
        // Rises even when the score doesn't, because it decides up to which difficulty quests can
        // be skipped.
        member.MaxDifficulty = Math.Max(member.MaxDifficulty, row.Number("difficulty"));
        var party = RankedParty.AsFought(call, battle, fighter => call.Records.Find<Unit>((int)fighter["id"]!));
        Rank(call, ScoreTerm.Of(call, member).Ranking(member.Grade).Board, run, party);
        return new { TotalScore = member.Score, UpdatedPoint = isBest };
    }

    private static void CheckRule(Call call, ScoreTerm term, List<List<Unit>> parties)
    {
        if (term.Rule is not { } rule)
            return;
        var rules = term.Rules;
        // The cost is summed over all parties together, not for each one.
        if (parties.Sum(party => party.Sum(unit => Fighters.Cost(unit, call.Masters))) > rules.MostCost || !rules.Allow(parties))
            throw new Refusal($"今期は、{rule.Text("rule_description")}");
    }
}
