using System.Text.Json.Nodes;
using LocalServer.Masters;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Rewards;
using LocalServer.Storage;

namespace LocalServer.DamageRaces;

/// <summary>A quest in which only the greatest damage of a single battle counts: it is ranked, and pays for each mark that it passes.</summary>
/// <param name="quest">The code of the beast's row in <c>hunting_masters</c>.</param>
public sealed class DamageRace(Call call, Row quest)
{
    /// <summary>How often residents come, for each step of their energy, and what one of rank 1 deals.</summary>
    private const double TriesPerDay = 0.4;
    private const int FirstRankDamage = 4_000;

    public string Code => quest.Text("code");

    public Ranking Ranking => new RoundRanking(call, quest, Name, BestOf);

    private string Name => $"damage {Code}";

    /// <summary>Notes a battle of the player's. Each mark is paid once, with the first battle that passes it.</summary>
    /// <returns>What each of them has brought.</returns>
    public List<List<Reward>> Note(long damage, Func<JsonObject> party)
    {
        var best = RoundRecord.Of<BestBattle>(call, quest);
        if (damage <= best.Damage)
            return [];
        var passed = call
            .Masters.All("total_damage_ranking_reward_masters")
            .Where(row =>
                row.Text("quest_code") == Code && row.LargeNumber("total_damage") is var mark && best.Damage < mark && mark <= damage
            )
            .OrderBy(row => row.LargeNumber("total_damage"))
            .ToList();
        (best.Damage, best.Party) = (damage, party());
        Standing.Raise(call, RoundRanking.Board(quest, Name), damage);
        return passed.ConvertAll(ItemsOf);
    }

    /// <summary>With whom a place was won.</summary>
    public JsonObject PartyOf(Place place) =>
        call.Records.Find<BestBattle>(place.Player.Id, Code)?.Party ?? RankedParty.Usual(call, place.Player) ?? [];

    private List<Reward> ItemsOf(Row mark) =>
        Rewarding.Give(
            call,
            call.Masters.All("total_damage_ranking_reward_item_masters")
                .Where(item => item.Text("total_damage_ranking_reward_code") == mark.Text("code"))
        );

    /// <summary>The more often he has tried, the better was his best day.</summary>
    private long BestOf(Resident resident, DateTime from, DateTime until)
    {
        var its = call.Masters.Get("resident_masters", resident.Code);
        var tries = Pastime.Done(resident.PlayerId, its, from, until, TriesPerDay * (1 + its.Number("event")));
        var luck = Pastime.Luck(resident.PlayerId, from);
        var form = Enumerable.Range(0, tries).Select(_ => 0.6 + 0.8 * luck.NextDouble()).DefaultIfEmpty(0).Max();
        return (long)(FirstRankDamage * its.Number("rank") * form);
    }
}
