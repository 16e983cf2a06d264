using System.Text.Json.Nodes;
using LocalServer.Battles;
using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Quests;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;
using Newtonsoft.Json.Linq;

namespace LocalServer.ScoreAttacks;

/// <summary>A battle for points.</summary>
public sealed class ScoreEncounter : Encounter
{
    private const int Normal = 1;

    public override bool IsInHall(Call call, Order order) => true;

    public override JObject Begin(Call call, Order order, StoredBattle battle)
    {
        var (row, term) = Rows(call, order.Code);
        if (!term.IsOpen(call.Now))
            throw new Refusal("イベント期間が終了しました");
        if (call.Masters.Get("score_attack_masters", term.Text("score_attack_code")).Number("kind") != Normal)
            throw new Refusal("特別ことば比べは、まだ開いていません。");
        var quest = call.Masters.Get("quest_masters", row.Text("quest_code"));
        var options = new ScoreOptions(call, term, order.OptionCodes);
        var parties = Expedition.Choose(
            call,
            order.UnitIds,
            Math.Max(1, quest.Number("party_count_limit")),
            Math.Min(options.CostLimit, Expedition.CostLimit(call))
        );
        options.Check(parties);
        Inventory.Take(call, quest.Text("required_item_code"), quest.Number("required_item_num"));
        var participant = Expedition.Lead(call, order.UnitIds, order.PartyKind);
        return new BattleStart(call.Masters).OfQuest(quest.Text("code"), participant, battle.Id, call.Now);
    }

    public override void End(Call call, StoredBattle battle, Outcome outcome, JsonObject reply)
    {
        Progress.Count(call, GoalKind.ScoreAttacks);
        if (!outcome.Won)
            return;
        var (row, term) = Rows(call, battle.Code);
        var quest = call.Masters.Get("quest_masters", row.Text("quest_code"));
        new Spoils(call, quest).Write(battle, outcome, reply);
        var snapshot = call.Records.Find<HallBattle>(battle.HallId)!.Snapshot;
        var score = Score.Of(
            outcome,
            (int)snapshot["battle"]!["limit_time"]!,
            row.Number("clear_point"),
            row.Number("time_point_rate"),
            new ScoreOptions(call, term, battle.OptionCodes).Rate,
            [.. snapshot["player_data"]!["party_units"]!.Select(unit => (int)unit["max_hp"]!)]
        );
        var member = Of(call, term);
        var isBest = score.Final > member.Score;
        member.Score = Math.Max(member.Score, score.Final);
        member.MaxDifficulty = Math.Max(member.MaxDifficulty, row.Number("difficulty"));
        var coins = score.Final / Math.Max(1, term.Number("coin_rate"));
        List<Reward> rewards = coins == 0 ? [] : [Rewarding.Give(call, term.Text("coin_item_code"), coins)];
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
                TotalScore = member.Score,
                RewardItems = rewards,
                CompletedQuests = Array.Empty<object>(),
            }
        );
        // The one name that clients spell otherwise.
        result["updatedPoint"] = isBest;
        reply["score_attack_result"] = result;
    }

    /// <summary>The player in the term that is open now; none between two terms.</summary>
    public static ScoreMember? Current(Call call)
    {
        var term = call
            .Masters.All("score_attack_term_masters")
            .FirstOrDefault(term =>
                term.IsOpen(call.Now) && call.Masters.Get("score_attack_masters", term.Text("score_attack_code")).Number("kind") == Normal
            );
        return term is null ? null : Of(call, term);
    }

    private static ScoreMember Of(Call call, JObject term)
    {
        var name = $"{term.Text("code")} {term.Text("beginning_at")}";
        return call.Records.Find<ScoreMember>($"{call.Player.Id} {name}")
            ?? call.Records.Add(new ScoreMember { PlayerId = call.Player.Id, Term = name });
    }

    private static (JObject Battle, JObject Term) Rows(Call call, string code)
    {
        var row = call.Masters.Find("score_attack_battle_masters", code) ?? throw Refusal.Unreadable("code");
        return (row, call.Masters.Get("score_attack_term_masters", row.Text("score_attack_term_code")));
    }
}
