using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Units;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Battles;

/// <summary>The parties that players bring: their fighters are as far as most are at the rank that a quest recommends.</summary>
public sealed class SampleParties(MasterRows masters)
{
    private const int Front = 1;
    private const int Back = 3;
    private const int HighestLevel = 200;

    /// <summary>What the first draws bring: at best one fighter of the highest rarity, and few of the next.</summary>
    private static readonly int[][] Rarities =
    [
        [5, 4, 3, 3],
        [4, 4, 3, 3],
        [5, 3, 3, 2],
        [4, 3, 3, 3],
    ];

    /// <summary>The rarities of those whom somebody has after some evenings, and of those who join them until he needs several parties.</summary>
    private static readonly int[] Owned = [5, 4, 4, 3, 3, 3, 3, 3, 2, 2];
    private static readonly int[] OwnedByCollectors = [5, 4, 4, 3, 3, 3, 1];

    private readonly IReadOnlyList<JObject> _units = masters.All("unit_masters");

    /// <summary>Someone in front, someone who heals, and of a few such parties the one whose elements suit the enemies best.</summary>
    public Party Sensible(string questCode, int seed)
    {
        var enemies = Enemies(questCode);
        var drafts = Drafts(new System.Random(seed)).Take(4);
        return Raise(drafts.MaxBy(draft => draft.Sum(unit => Effect(unit, enemies)))!, Rank(questCode));
    }

    /// <summary>
    /// Whom the game itself sends, of those whom somebody of that rank has, when he asks for the element that works best: as many parties as
    /// the quest allows. He has raised four, and those who stand behind them are a third as far.
    /// </summary>
    public IReadOnlyList<Party> Recommended(string questCode, int seed)
    {
        var enemies = Enemies(questCode);
        var rank = Rank(questCode);
        var partyCount = Math.Max(1, masters.Get("quest_masters", questCode).Number("party_count_limit"));
        var owned = Draw(new System.Random(seed), partyCount == 1 ? Owned : [.. Owned, .. OwnedByCollectors], _ => true);
        var best = owned.MaxBy(unit => Effect(unit, enemies))!["attribute_kind"];
        var units = owned.Select(unit =>
        {
            var fighter = Raise(unit, rank, 0);
            return Fighters.New(masters, fighter.Code, default, 0, fighter.Level, fighter.Grade, fighter.SoulRank);
        });
        var cost = (int)masters.All("player_rank_masters").First(row => (int)row["rank"]! == rank)["max_unit_cost"]!;
        var parties = Recommendation.Choose(
            masters,
            units,
            [],
            static _ => 0,
            cost,
            partyCount,
            isAskedFor: unit => masters.Get("unit_masters", unit.UnitCode).Number("attribute_kind") == (int)best!
        );
        return
        [
            .. parties
                .Select(static party => party.Units.OfType<Unit>().Select(static unit => unit.UnitCode).ToList())
                .TakeWhile(static codes => codes.Count > 0)
                .Select((codes, index) => Behind(Of(codes, index == 0 ? rank : Math.Max(1, rank / 3)), index)),
        ];
    }

    /// <summary>The same fighters with numbers of their own, for a party that goes along with others.</summary>
    private static Party Behind(Party party, int index) =>
        party with
        {
            Fighters = [.. party.Fighters.Select(fighter => fighter with { Id = fighter.Id + 10 * index })],
        };

    /// <summary>Two parties that somebody of that rank may have, for a duel.</summary>
    public (Party Own, Party Rival) Duelists(int rank, int seed)
    {
        var parties = Drafts(new System.Random(seed)).Take(2).Select(draft => Raise(draft, rank)).ToList();
        return (parties[0], new([.. parties[1].Fighters.Select(fighter => fighter with { Id = fighter.Id + 100 })]));
    }

    /// <summary>Fighters of one element, the one that the enemies mind least, and nobody who heals.</summary>
    public Party Careless(string questCode, int seed)
    {
        var random = new System.Random(seed);
        var enemies = Enemies(questCode);
        var worst = _units.GroupBy(unit => (int)unit["attribute_kind"]!).MinBy(element => Effect(element.First(), enemies))!.Key;
        var others = _units.Where(unit => !Heals(unit)).OrderBy(_ => random.Next());
        return Raise([.. others.OrderBy(unit => (int)unit["attribute_kind"]! == worst ? 0 : 1).Take(4)], Rank(questCode));
    }

    /// <summary>
    /// The fighters with which everybody begins, as far as the quests before have brought them: whoever only follows the story has drawn and
    /// raised nobody yet. To a quest outside the story he comes with the rank that it recommends.
    /// </summary>
    public Party Newcomer(string questCode)
    {
        var isOfStory = masters.Get("quest_masters", questCode)["chapter_code"] != null;
        var rank = isOfStory ? RankAtQuest(questCode) : Rank(questCode);
        var units = masters.Get("ready_player_masters", "fresh")["units"]!.Select(unit =>
            (Row: masters.Get("unit_masters", (string)unit["code"]!), Grade: (int?)unit["grade"] ?? 1)
        );
        return Led([
            .. units
                .OrderBy(static unit => Role(unit.Row))
                .Select((unit, place) => Raise(unit.Row, 1, place, unit.Grade) with { Level = rank }),
        ]);
    }

    /// <summary>Whom a quest that teaches lends to everybody.</summary>
    public Party Lent(string questCode)
    {
        var lesson = masters.Get("tutorial_party_masters", $"{masters.Get("quest_masters", questCode)["tutorial_party_id"]}");
        return new([
            .. lesson["unit_codes"]!.Select(
                (code, place) =>
                {
                    var unit = Fighters.New(masters, (string)code!, default, 0, (int)lesson["level"]!);
                    unit.Id = 101 + place;
                    return Fighters.ForBattle(unit, [], masters);
                }
            ),
        ]);
    }

    /// <summary>The rank of somebody who has won what the story has before that quest, each once.</summary>
    private int RankAtQuest(string questCode)
    {
        var experience = masters
            .All("quest_masters")
            .Where(quest => quest["chapter_code"] != null)
            .TakeWhile(quest => (string?)quest["code"] != questCode)
            .Sum(quest => (int)quest["exp"]!);
        return (int)masters.All("player_rank_masters").Last(row => (int)row["total_required_exp"]! <= experience)["rank"]!;
    }

    /// <summary>Any fighters at the given rank.</summary>
    public Party Of(IEnumerable<string> unitCodes, int rank) =>
        Raise([.. unitCodes.Select(code => masters.Get("unit_masters", code))], rank);

    private IEnumerable<List<JObject>> Drafts(System.Random random)
    {
        while (true)
        {
            var draft = Draw(random, Rarities[random.Next(Rarities.Length)], _ => true);
            if (draft.Exists(unit => Role(unit) == Front) && draft.Exists(Heals))
                yield return draft;
        }
    }

    private static List<JObject> Shuffled(System.Random random, IEnumerable<JObject> units) => [.. units.OrderBy(_ => random.Next())];

    private List<JObject> Draw(System.Random random, int[] rarities, Func<JObject, bool> allowed)
    {
        var left = Shuffled(random, _units.Where(allowed));
        var drawn = new List<JObject>();
        foreach (var rarity in rarities)
        {
            var next = left.First(unit => (int)unit["rarity"]! == rarity);
            left.Remove(next);
            drawn.Add(next);
        }
        return [.. drawn.OrderBy(Role)];
    }

    private Party Raise(List<JObject> units, int rank) => Led([.. units.OrderBy(Role).Select((unit, place) => Raise(unit, rank, place))]);

    /// <summary>Whoever stands in front lends his comrades what he can.</summary>
    private Party Led(IReadOnlyList<Fighter> fighters)
    {
        var leader = fighters[0];
        var grades = (string)masters.Get("unit_masters", leader.Code)["unit_grade_attribute_group_code"]!;
        return new(fighters, 0, (string)masters.OfLevel("unit_grade_attribute_masters", grades, leader.Grade)["passive_ability_code"]!);
    }

    private Fighter Raise(JObject unit, int rank, int place) => Raise(unit, rank, place, 1 + rank / 2);

    private Fighter Raise(JObject unit, int rank, int place, int grade)
    {
        var code = (string)unit["code"]!;
        var settings = masters.Settings;
        var slots = new[] { "first", "second", "third" }.Count(slot => grade >= (int)settings[slot + "_ability_unlocked_grade"]!);
        return new Fighter(101 + place, code)
        {
            Level = Math.Min(HighestLevel, rank),
            Grade = Math.Min(grade, masters.All("unit_grade_attribute_masters").Count(row => SameGroup(row, unit))),
            SoulRank = Math.Min(18, rank / 4),
            Weapons = rank < 3 ? [] : [new Weapon(code.Replace("unit", "weapon"), Math.Min(10, 1 + rank / 6), [])],
            SkillCodes = [.. unit["initial_active_ability_codes"]!.Take(slots).Select(skill => AtLevel((string)skill!, SkillLevel(rank)))],
            SpecialSkillCodes = [.. unit["initial_special_ability_codes"]!.Take(1).Select(skill => (string)skill!)],
        };
    }

    /// <summary>Fighters learn by fighting, and from books: in the first evening most come to the third level, and few to the last.</summary>
    private static int SkillLevel(int rank) =>
        rank switch
        {
            < 5 => 1,
            < 8 => 2,
            < 20 => 3,
            _ => 4,
        };

    private string AtLevel(string skill, int level) =>
        Skills.AtLevel(masters, masters.Get("active_ability_masters", skill).Text("group_code"), level)!;

    private static bool SameGroup(JObject grade, JObject unit) =>
        (string?)grade["group_code"] == (string?)unit["unit_grade_attribute_group_code"];

    private int Rank(string questCode) => (int)masters.Get("quest_masters", questCode)["recommended_rank"]!;

    private List<JObject> Enemies(string questCode) =>
        [
            .. masters.Get("quest_masters", questCode)["target_codes"]!
                .SelectMany(group => masters.Get("enemy_group_masters", (string)group!)["enemy_unit_codes"]!)
                .Select(enemy => masters.Get("enemy_unit_masters", (string)enemy!)),
        ];

    /// <summary>How well the fighter's element works on the enemies, each by its HP.</summary>
    private static double Effect(JObject unit, List<JObject> enemies) =>
        enemies.Sum(enemy => (double)(enemy[$"resistance_attr{unit["attribute_kind"]}"] ?? 1000) * (int)enemy["max_hp"]!)
        / enemies.Sum(enemy => (double)enemy["max_hp"]!);

    private static int Role(JObject unit) => (int?)unit["additional_roles"]?[0] ?? Back;

    private bool Heals(JObject unit) => Fighters.Heals(unit["initial_active_ability_codes"]!.Select(skill => (string)skill!), masters);
}
