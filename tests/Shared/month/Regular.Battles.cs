using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Quests;
using LocalServer.Tests.Battles;
using LocalServer.Units;
using LocalServer.Weapons;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Month;

// The evening's battles: the story as far as it goes, one place where he has never been, then by turns for experience and for what his
// fighters need.
public sealed partial class Regular
{
    private const int BattlesAnEvening = 18;
    private const int SecondsForBattle = 100;

    /// <summary>By how many soul ranks the next rarity is worth the trouble of beginning anew.</summary>
    private const int SoulRanksForRarity = 3;
    private const int Story = 1;
    private const int Free = 2;
    private const int OfEvent = 3;
    private const int OfFighter = 4;
    private const int OfWeekday = 7;
    private const int Challenge = 6;
    private const int AgainstEnemies = 1;

    private readonly HashSet<string> cleared = [];

    /// <summary>The codes of the quests that were too hard, with the rank at which he tries again.</summary>
    private readonly Dictionary<string, int> tooHard = [];

    private int[] party = [];

    /// <summary>How many quests he had won when the evening's battles began.</summary>
    private int known;

    private static bool IsStory(Row quest) => quest.Number("kind") == Story;

    private async Task FightForHalfAnHour()
    {
        known = cleared.Count;
        for (var fought = 0; fought < BattlesAnEvening; fought++)
        {
            // By tomorrow he would have as much to eat without what the day's missions bring.
            if (fought == BattlesAnEvening / 2)
            {
                await TakeRewards();
                await OpenPresents();
            }
            var wanted = (fought % 4) switch
            {
                1 => Wanted(NextSoul),
                3 => Wanted(NextPresent),
                _ => [],
            };
            var quest = await NextQuest(wanted);
            if (quest is null)
            {
                // The day's missions bring more to eat.
                await TakeRewards();
                await OpenPresents();
                quest = await NextQuest(wanted);
            }
            if (quest is null)
                return;
            await Fight(quest);
        }
    }

    private async Task<Row?> NextQuest(Dictionary<string, int> wanted)
    {
        var (open, onTheWay) = await test.Act(Client, call =>
        {
            var journey = new Journey(call);
            var winnable = call
                .Masters.All("quest_masters")
                .Where(quest =>
                    quest.Number("target_kind") == AgainstEnemies
                    && quest.Number("kind") is Story or Free or OfEvent or OfFighter or OfWeekday or Challenge
                    && quest.Number("required_item_num") <= Own[Books.Food]
                    && quest.Number("recommended_rank") <= call.Player.Rank + 1
                    && tooHard.GetValueOrDefault(quest.Text("code")) <= call.Player.Rank
                )
                .ToList();
            return (
                winnable.FindAll(quest => journey.Obstacle(quest) is null),
                winnable.Where(quest => IsOfEvent(quest) && IsNew(quest)).SelectMany(quest => Before(quest)).ToHashSet()
            );

            IEnumerable<string> Before(Row quest) =>
                quest
                    .Texts("required_quest_codes")
                    .Where(code => !journey.HasCleared(code))
                    .SelectMany(code => Before(call.Masters.Get("quest_masters", code)).Append(code));
        });
        var fresh = open.FindAll(IsNew);
        if (fresh.Find(IsStory) is { } story)
            return story;
        // Events end, and forget with each round what was won: what is new there comes first, and the way to it.
        var next =
            cleared.Count > known
                ? null
                : Easiest(fresh.Where(IsOfEvent)) ?? Easiest(open.Where(quest => onTheWay.Contains(quest.Text("code")))) ?? Easiest(fresh);
        return next ?? open.MaxBy(quest => (Finds(quest, wanted), (double)quest.Number("exp") / Price(quest)));

        static Row? Easiest(IEnumerable<Row> quests) => quests.MinBy(static quest => quest.Number("recommended_rank"));
    }

    private static bool IsOfEvent(Row quest) => quest.Number("kind") == OfEvent;

    private bool IsNew(Row quest) => !cleared.Contains(quest.Text("code"));

    private static int Price(Row quest) => Math.Max(1, quest.Number("required_item_num"));

    /// <summary>How much of what is missing he finds there for a meal, as a share of it.</summary>
    private static double Finds(Row quest, Dictionary<string, int> wanted) =>
        quest
            .Parts("drop_item_masters")
            .Select(static drop => (Code: drop.Text("item_code"), Amount: drop.Number("drop_num") * drop.Number("drop_ratio") / 1000.0))
            .Append((Code: MoneyItem, Amount: quest.Number("money")))
            .Sum(find => wanted.TryGetValue(find.Code, out var missing) ? Math.Min(1, find.Amount / missing) : 0) / Price(quest);

    /// <summary>The rarest go furthest, but nobody whom he has raised makes room for a beginner who is hardly better; and somebody heals.</summary>
    private async Task FormParty()
    {
        var party = await test.Act(Client, call =>
            Recommendation
                .Choose(
                    call.Masters,
                    call.Records.Of<Unit>(call.Player.Id),
                    call.Records.Of<Weapon>(call.Player.Id),
                    unit =>
                        SoulRanksForRarity * call.Masters.Get("unit_masters", unit.UnitCode).Number("rarity")
                        + Growth.SoulRank(unit, call.Masters),
                    Expedition.CostLimit(call),
                    partyCount: 1
                )
                .Single()
        );
        this.party = [.. party.Units.Select(static unit => unit?.Id ?? 0)];
        await Post(
            "parties/set_parties",
            new
            {
                kind = 0,
                groups = this.party,
                leaders = new[] { new { leader_index = party.Leader } },
            }
        );
        await Post("weapons/recommend", new { unit_ids = this.party.Where(static id => id > 0) });
    }

    /// <summary>Several parties, and those for which only some forces may go, he lets the game put together.</summary>
    private async Task<int[]> PartiesFor(string questCode)
    {
        var parties = await Post(
            "parties/recommend",
            new
            {
                kind = 0,
                kind_code = questCode,
                main_attribute_kind = -1,
                group_kind = -1,
                is_special_effect = false,
            }
        );
        return
        [
            .. parties.SelectMany(static party =>
                Enumerable
                    .Range(0, Layout.Places)
                    .Select(place => (int?)party["party_units"]!.FirstOrDefault(unit => (int)unit["unit_index"]! == place)?["unit_id"] ?? 0)
            ),
        ];
    }

    private async Task Fight(Row quest)
    {
        var code = quest.Text("code");
        var isLesson = quest.Number("tutorial_party_id") > 0;
        var order = new
        {
            code,
            party_kind = 0,
            unit_ids = isLesson ? []
            : quest.Number("party_count_limit") > 1 || quest.Numbers("allowed_groups").Any() ? await PartiesFor(code)
            : party,
        };
        var start = await Post("battles/start", order);
        var battle = new SimulatedBattle(Rows).Run(
            (JObject)start["local_battle"]!,
            careful: true,
            chance.Next(),
            salts: test.Server.World.Tags.Salts
        );
        test.Time.Advance(SecondsForBattle);
        var reply = await Post("battles/finish", new { from_client = battle.instance.report!.ToJObject(), rival_rank = -1 });
        Own.Pay(quest.Text("required_item_code"), quest.Number("required_item_num"));
        if (!(bool)reply["won"]!)
        {
            tooHard[code] = Rank + 1;
            return;
        }
        cleared.Add(code);
        Own[Books.Money] += (int)reply["reward"]!["money"]!;
        Own[Books.Experience] += (int)reply["reward"]!["exp"]!;
        Own.Enter(reply);
    }
}
