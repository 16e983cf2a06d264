using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Units;
using Rules.Protocol;

namespace LocalServer.Tests.Battles;

/// <summary>The parties that players bring: their fighters are as far as most are at the rank that a quest recommends.</summary>
public sealed class SampleParties(MasterRows masters)
{
    private const int Front = 1;
    private const int Back = 3;
    private const int HuntersParties = 3;
    private const int HighestLevel = 200;
    private const int RanksForBeginnersStep = 5;
    private const int MostInFirstDraw = 10;
    private const string FirstDraw = "code_gacha_0000_0001";
    private const string LastBeforeFirstDraw = "code_quest_main_0101_30";

    /// <summary>By then most have looked at the page of skills, where the lesson brings a teaching of its own.</summary>
    private const string LastBeforeSkills = "code_quest_main_0102_40";
    private const string LessonsTeaching = "code_item_0100_0000_03";

    /// <summary>Up to it nobody wears a weapon.</summary>
    private const string LastWithoutWeapons = "code_quest_main_0102_50";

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

    private readonly IReadOnlyList<Row> units = masters.All("unit_masters");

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
    public IReadOnlyList<Party> Recommended(string questCode, int seed) =>
        Recommended(
            Enemies(questCode),
            Rank(questCode),
            Math.Max(1, masters.Get("quest_masters", questCode).Number("party_count_limit")),
            seed
        );

    /// <summary>The three whom the game sends against a beast that many strike.</summary>
    public IReadOnlyList<Party> Hunters(Row beast, int rank, int seed) =>
        Recommended([.. EnemiesOf(beast.Text("enemy_group_code"))], rank, HuntersParties, seed);

    private IReadOnlyList<Party> Recommended(List<Row> enemies, int rank, int partyCount, int seed)
    {
        var random = new System.Random(seed);
        var owned =
            rank <= Rank(LastBeforeFirstDraw) ? [.. FirstFighters.Select(static unit => unit.Row)]
            : rank <= Rank(LastWithoutWeapons) ? [.. FirstFighters.Select(static unit => unit.Row).Union(DrawFirst(random))]
            : Draw(random, partyCount == 1 ? Owned : [.. Owned, .. OwnedByCollectors], _ => true);
        var best = owned.MaxBy(unit => Effect(unit, enemies))!.Number("attribute_kind");
        var units = owned.Select(unit =>
        {
            var fighter = Raise(unit, 0, GrowthAt(rank));
            return Fighters.New(masters, fighter.Code, default, 0, fighter.Level, fighter.Grade, fighter.SoulRank);
        });
        var cost = masters.All("player_rank_masters").First(row => row.Number("rank") == rank).Number("max_unit_cost");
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
        var parties = Drafts(new System.Random(seed)).Take(2).Select(draft => WithAllSpecialSkills(Raise(draft, rank))).ToList();
        return (parties[0], new([.. parties[1].Fighters.Select(fighter => fighter with { Id = fighter.Id + 100 })]));
    }

    private Party WithAllSpecialSkills(Party party) =>
        party with
        {
            Fighters =
            [
                .. party.Fighters.Select(fighter =>
                    fighter with
                    {
                        SpecialSkillCodes = [.. masters.Get("unit_masters", fighter.Code).Texts("initial_special_ability_codes")],
                    }
                ),
            ],
        };

    /// <summary>Fighters of one element, the one that the enemies mind least, and nobody who heals.</summary>
    public Party Careless(string questCode, int seed)
    {
        var random = new System.Random(seed);
        var enemies = Enemies(questCode);
        var worst = units.GroupBy(unit => unit.Number("attribute_kind")).MinBy(element => Effect(element.First(), enemies))!.Key;
        var others = units.Where(unit => !Heals(unit)).OrderBy(_ => random.Next());
        return Raise([.. others.OrderBy(unit => unit.Number("attribute_kind") == worst ? 0 : 1).Take(4)], Rank(questCode));
    }

    /// <summary>
    /// The fighters with which everybody begins, as far as the quests before have brought them: whoever only follows the story has drawn and
    /// raised nobody yet. To a quest outside the story he comes with the rank that it recommends.
    /// </summary>
    public Party Newcomer(string questCode)
    {
        var isOfStory = masters.Get("quest_masters", questCode).Has("chapter_code");
        var rank = isOfStory ? RankAtQuest(questCode) : Rank(questCode);
        return Led(FirstFighters.Select(unit => (unit.Row, new Growth(rank, unit.Grade, SoulRank: 0, SkillLevel: 1, WeaponLevel: 0))));
    }

    /// <summary>
    /// The same player after the first chapter: the rarest of his first draw has the place of the weakest. He has won each quest of the story once and
    /// hardly more, reads what it gives him, and does for his fighters now and then what the lessons have shown him.
    /// </summary>
    /// <param name="readsTeachings">False for somebody who has never looked at the page of skills.</param>
    public Party Beginner(string questCode, int seed, bool readsTeachings = true)
    {
        var drawn = DrawFirst(new System.Random(seed))[^1];
        var first = FirstFighters.OrderByDescending(static unit => unit.Row.Number("rarity")).SkipLast(1);
        List<(Row Row, int Grade)> units = [.. first, (drawn, 1)];
        var rank = RankAtQuest(questCode);
        var steps = rank / RanksForBeginnersStep;
        var skills = SkillLevels([.. units.Select(static unit => unit.Row)], questCode);
        return Led(
            units.Select(unit =>
                (
                    unit.Row,
                    new Growth(
                        rank,
                        Math.Max(unit.Grade, 1 + steps),
                        steps,
                        readsTeachings ? skills[unit.Row.Text("code")] : 1,
                        WeaponLevel: 0
                    )
                )
            )
        );
    }

    /// <summary>The draw to which everybody is led: the last of it is always one of the rarest.</summary>
    private List<Row> DrawFirst(System.Random random)
    {
        var certain = masters.All("gacha_step_masters").First(IsFirst).Parts("gacha_item_masters_sub").ToList();
        var others = masters.All("gacha_item_masters").Where(IsFirst).ToList();
        return [.. Enumerable.Range(1, MostInFirstDraw - 1).Select(_ => Drawn(others)), Drawn(certain)];

        static bool IsFirst(Row row) => row.Text("gacha_code") == FirstDraw;
        Row Drawn(List<Row> rows) =>
            masters.Get("unit_masters", masters.Get("item_masters", rows[random.Next(rows.Count)].Text("item_code")).Text("kind_code"));
    }

    /// <summary>Those with whom a new player sets out. Another one waits at home.</summary>
    private IEnumerable<(Row Row, int Grade)> FirstFighters =>
        masters
            .Get("ready_player_masters", "fresh")
            .Parts("units")
            .Take(GameLimits.PartyPlaces)
            .Select(unit => (masters.Get("unit_masters", unit.Text("code")), Math.Max(1, unit.Number("grade"))));

    /// <summary>How far the skills have come when each teaching that the story has brought is read by whoever is behind.</summary>
    private Dictionary<string, int> SkillLevels(IReadOnlyList<Row> units, string questCode)
    {
        var levels = units.ToDictionary(static unit => unit.Text("code"), static _ => 1);
        var books = StoryBefore(questCode)
            .SelectMany(static quest =>
                quest
                    .Parts("first_time_reward_masters")
                    .SelectMany(static reward => Enumerable.Repeat(reward.Text("reward_code"), reward.Number("reward_amount")))
                    .Concat(quest.Text("code") == LastBeforeSkills ? [LessonsTeaching] : [])
            )
            .Select(item => masters.Find("active_ability_masters", masters.Find("item_masters", item)?.Text("kind_code") ?? ""))
            .OfType<Row>();
        foreach (var book in books)
        {
            var readers = levels.Keys.Where(code => Skills.IsTeachingFor(book, new Unit { UnitCode = code }, masters)).ToList();
            if (readers.Count > 0)
                levels[readers.MinBy(code => levels[code])!]++;
        }
        return levels;
    }

    /// <summary>Whom a quest that teaches lends to everybody.</summary>
    public Party Lent(string questCode) =>
        new([
            .. Lessons
                .Units(masters, masters.Get("quest_masters", questCode).Number("tutorial_party_id"), default, 0)
                .Select(new Equipment(masters, []).ForBattle),
        ]);

    /// <summary>
    /// The rank of somebody who has won what the story has before that quest, each once; outside the story, what it has up to that place.
    /// </summary>
    private int RankAtQuest(string questCode)
    {
        var experience = StoryBefore(questCode).Sum(static quest => quest.Number("exp"));
        return masters.All("player_rank_masters").Last(row => row.Number("total_required_exp") <= experience).Number("rank");
    }

    private IEnumerable<Row> StoryBefore(string questCode)
    {
        var asked = masters.Get("quest_masters", questCode);
        return masters
            .All("quest_masters")
            .Where(static quest => quest.Has("chapter_code"))
            .TakeWhile(quest =>
                asked.Has("chapter_code")
                    ? quest.Text("code") != questCode
                    : string.CompareOrdinal(quest.Text("area_code"), asked.Text("area_code")) <= 0
            );
    }

    /// <summary>Any fighters at the given rank.</summary>
    public Party Of(IEnumerable<string> unitCodes, int rank) =>
        Raise([.. unitCodes.Select(code => masters.Get("unit_masters", code))], rank);

    private IEnumerable<List<Row>> Drafts(System.Random random)
    {
        while (true)
        {
            var draft = Draw(random, Rarities[random.Next(Rarities.Length)], _ => true);
            if (draft.Exists(unit => Role(unit) == Front) && draft.Exists(Heals))
                yield return draft;
        }
    }

    private static List<Row> Shuffled(System.Random random, IEnumerable<Row> units) => [.. units.OrderBy(_ => random.Next())];

    private List<Row> Draw(System.Random random, int[] rarities, Func<Row, bool> allowed)
    {
        var left = Shuffled(random, units.Where(allowed));
        var drawn = new List<Row>();
        foreach (var rarity in rarities)
        {
            var next = left.First(unit => unit.Number("rarity") == rarity);
            left.Remove(next);
            drawn.Add(next);
        }
        return [.. drawn.OrderBy(Role)];
    }

    private Party Raise(List<Row> units, int rank) => Led(units.Select(unit => (unit, GrowthAt(rank))));

    /// <summary>Whoever stands in front lends his comrades what he can.</summary>
    private Party Led(IEnumerable<(Row Row, Growth Growth)> units)
    {
        List<Fighter> fighters =
        [
            .. units.OrderBy(static unit => Role(unit.Row)).Select((unit, place) => Raise(unit.Row, place, unit.Growth)),
        ];
        var leader = fighters[0];
        var grades = masters.Get("unit_masters", leader.Code).Text("unit_grade_attribute_group_code");
        return new(fighters, 0, masters.OfLevel("unit_grade_attribute_masters", grades, leader.Grade).Text("passive_ability_code"));
    }

    /// <param name="WeaponLevel">0 without a weapon.</param>
    private readonly record struct Growth(int Level, int Grade, int SoulRank, int SkillLevel, int WeaponLevel);

    private Growth GrowthAt(int rank) =>
        new(rank, 1 + rank / 2, rank / 4, SkillLevel(rank), rank > Rank(LastWithoutWeapons) ? Math.Min(10, 1 + rank / 6) : 0);

    private Fighter Raise(Row unit, int place, Growth growth)
    {
        var code = unit.Text("code");
        var settings = masters.Settings;
        var slots = new[] { "first", "second", "third" }.Count(slot => growth.Grade >= settings.Number(slot + "_ability_unlocked_grade"));
        return new Fighter(101 + place, code)
        {
            Level = Math.Min(HighestLevel, growth.Level),
            Grade = Math.Min(growth.Grade, masters.All("unit_grade_attribute_masters").Count(row => SameGroup(row, unit))),
            SoulRank = Math.Min(18, growth.SoulRank),
            Weapons = growth.WeaponLevel == 0 ? [] : [new CarriedWeapon(code.Replace("unit", "weapon"), growth.WeaponLevel, [])],
            SkillCodes = [.. unit.Texts("initial_active_ability_codes").Take(slots).Select(skill => AtLevel(skill, growth.SkillLevel))],
            SpecialSkillCodes = [.. unit.Texts("initial_special_ability_codes").Take(1)],
        };
    }

    /// <summary>Skills rise with teachings and with fighters who come again: <c>./bench month</c> tells how fast.</summary>
    private static int SkillLevel(int rank) =>
        rank switch
        {
            < 8 => 1,
            < 16 => 2,
            < 23 => 3,
            < 28 => 4,
            _ => 5,
        };

    private string AtLevel(string skill, int level) =>
        Skills.AtLevel(masters, masters.Get("active_ability_masters", skill).Text("group_code"), level)!;

    private static bool SameGroup(Row grade, Row unit) => grade.Text("group_code") == unit.Text("unit_grade_attribute_group_code");

    private int Rank(string questCode) => masters.Get("quest_masters", questCode).Number("recommended_rank");

    private List<Row> Enemies(string questCode) => [.. masters.Get("quest_masters", questCode).Texts("target_codes").SelectMany(EnemiesOf)];

    private IEnumerable<Row> EnemiesOf(string groupCode) =>
        masters.Get("enemy_group_masters", groupCode).Texts("enemy_unit_codes").Select(enemy => masters.Get("enemy_unit_masters", enemy));

    /// <summary>How well the fighter's element works on the enemies, each by its HP.</summary>
    private static double Effect(Row unit, List<Row> enemies) =>
        enemies.Sum(enemy => (enemy.Ratio($"total_resistance_attr{unit.Number("attribute_kind")}") ?? 1000) * enemy.Number("max_hp"))
        / enemies.Sum(enemy => (double)enemy.Number("max_hp"));

    private static int Role(Row unit) => unit.Numbers("additional_roles").FirstOrDefault(Back);

    private bool Heals(Row unit) => Fighters.Heals(unit.Texts("initial_active_ability_codes"), masters);
}
