/*
 * Plays simulated battles with the sample masters and holds the share of victories and the length
 * to ranges. Play repeats a battle with the seeds 1 to 20, and Sensible and Careless use the same
 * seed for choosing the party and for the fight. Duels, sieges and the worth of fighters come from
 * their own simulations, which are averaged in the same way. The last test fights nothing and
 * reads the masters alone.
 */
using static BattleServer.PassiveAbilityConst;

namespace LocalServer.Tests.Battles;

/// <summary>What the numbers of the first chapter promise, with wide margins; <c>./bench balance</c> measures them exactly.</summary>
public class BalanceTests
{
    /// <summary>
    /// One battle weighs 5 percent, so the limits below are best kept to multiples of that.
    /// </summary>
    private const int Battles = 20;
    private const string Chapter = "code_quest_main_0101_";

    private readonly SimulatedBattle battle = new(Samples.Masters);
    private readonly SampleParties parties = new(Samples.Masters);

    [Fact]
    public void Anyone_wins_the_first_battle_quickly()
    {
        const string quest = Chapter + "10";
        // Forty battles, twenty of each kind of party, and a single loss or a single slow one
        // fails the test.
        Assert.All(Sensible(quest).Concat(Careless(quest)), outcome => Assert.True(outcome is { Won: true, Seconds: < 90 }, $"{outcome}"));
    }

    [Fact]
    public void The_parties_of_the_lessons_win_them()
    {
        foreach (var quest in Samples.Masters.All("quest_masters").Where(quest => quest.Has("tutorial_party_id")))
        {
            string code = quest.Text("code");
            // One fixed seed, so each lesson is fought once with the party that it lends.
            var outcome = battle.Play(code, [parties.Lent(code)], careful: true, seed: 1);
            Assert.True(outcome is { Won: true, Seconds: < 60 }, $"{code}: {outcome}");
        }
    }

    [Fact]
    public void Of_the_three_rivals_on_offer_one_is_easier_and_one_harder()
    {
        // A victory counts 1 and a defeat 0, so the average of an offer is its share of victories.
        var won = new ResidentBattles(Samples.Masters)
            .PlaySeason(days: 1)
            .GroupBy(static duel => duel.Offer)
            .ToDictionary(static offer => offer.Key, static offer => offer.Average(static duel => duel.Outcome.Won ? 1.0 : 0));
        // Offer 0 is the hardest and offer 2 the easiest. Neighbouring ranges overlap a little, so
        // this checks each offer by itself and not their order.
        Assert.InRange(won[0], 0, 0.4);
        Assert.InRange(won[1], 0.35, 0.75);
        Assert.InRange(won[2], 0.65, 1);
    }

    [Fact]
    public void A_guardian_lasts_for_two_parties_or_hardly_longer()
    {
        var attacks = new ResidentBattles(Samples.Masters).Besiege(fromRank: 20, toRank: 60, times: 2);
        // Both are averages over the attacks: a single attack may lie outside.
        Assert.InRange(attacks.Average(static attack => attack.Battles), 1.7, 2);
        Assert.InRange(attacks.Average(static attack => attack.Left), 0, 0.3);
    }

    [Fact]
    public void The_world_boss_leaves_everybody_his_share_and_nobody_stands_against_it_for_long()
    {
        foreach (var enemy in Samples.Masters.All("world_boss_enemy_masters"))
        {
            // Average seconds over twenty battles, for a low rank, the recommended one and a high
            // one. The ranges overlap, since strong players too should need a while.
            Assert.InRange(Length(15), 60, 150);
            Assert.InRange(Length(enemy.Number("recommended_rank")), 105, 195);
            Assert.InRange(Length(75), 120, 240);

            double Length(int rank) =>
                Play(seed => battle.Hunt(enemy, parties.Hunters(enemy, rank, seed), seed)).Average(static outcome => outcome.Seconds);
        }
    }

    [Fact]
    public void Whoever_comes_to_the_lesson_on_several_parties_can_pay_for_more_than_one() =>
        Assert.All(Enumerable.Range(1, Battles), seed => Assert.True(parties.Recommended(Chapter + "40", seed).Count > 1));

    [Theory]
    [InlineData("20", 85)]
    [InlineData("30", 85)]
    [InlineData("40", 75)]
    [InlineData("50", 55)]
    public void A_sensible_party_wins_in_half_a_minute_to_two(string quest, int percent)
    {
        var outcomes = Sensible(Chapter + quest);
        // Whole percent of twenty battles: 17 victories are exactly 85 and pass, 16 are 80 and
        // fail.
        Assert.InRange(outcomes.Count(outcome => outcome.Won) * 100 / Battles, percent, 100);
        // Lost battles count towards the length as well.
        Assert.InRange(outcomes.Average(outcome => outcome.Seconds), 30, 150);
    }

    /// <summary>
    /// At least 13 of 20, as the division drops the fraction. The party is the same for each seed,
    /// so only the course of the battle varies.
    /// </summary>
    [Theory]
    [InlineData("30")]
    [InlineData("40")]
    [InlineData("50")]
    public void Whoever_only_follows_the_story_wins_it_with_the_fighters_he_began_with(string quest) =>
        Assert.InRange(
            Play(seed => battle.Play(Chapter + quest, [parties.Newcomer(Chapter + quest)], careful: true, seed))
                .Count(outcome => outcome.Won),
            Battles * 2 / 3,
            Battles
        );

    /// <summary>
    /// At most 5 victories of 20.
    /// </summary>
    [Theory]
    [InlineData("30")]
    [InlineData("40")]
    [InlineData("50")]
    public void A_careless_party_loses_from_the_middle_of_the_chapter_on(string quest) =>
        Assert.InRange(Careless(Chapter + quest).Count(outcome => outcome.Won), 0, Battles / 4);

    [Fact]
    public void No_fighter_is_useless_or_twice_as_good_as_its_equals()
    {
        // Fighters are compared within their rarity alone. If the best has a total of 2.4, the
        // others need more than 1.2; if it has less than 1.6, the fixed limit of 0.8 is the
        // stricter one.
        foreach (var equals in new FighterWorth(Samples.Masters, battles: 6).Measure().GroupBy(worth => worth.Rarity))
        {
            var best = equals.MaxBy(worth => worth.Total);
            Assert.All(equals, worth => Assert.True(worth.Total > 0.8 && worth.Total * 2 > best.Total, $"{worth} against {best}"));
        }
    }

    /// <summary>Battles count in whole seconds and points: a share that comes to less than one does nothing.</summary>
    [Fact]
    public void A_shorter_wait_and_a_fuller_gauge_are_felt_by_everybody()
    {
        var masters = Samples.Masters;
        var fighters = masters.All("unit_masters").ToList();
        // Takes in each record that shares a group with a fighter's first skills, not just the one
        // he begins with, since a shorter wait has to be felt there too.
        var skills = fighters
            .SelectMany(static unit => unit.Texts("initial_active_ability_codes"))
            .SelectMany(code =>
                masters.With("active_ability_masters", "group_code", masters.Get("active_ability_masters", code).Text("group_code"))
            )
            .Select(static skill => skill.Number("recast_sec"))
            .ToList();
        var points = fighters.SelectMany(static unit =>
            (int[])[unit.Number("special_point_normal_attack"), unit.Number("special_point_by_damage")]
        );
        // The ratio counts in thousandths. A wait of 20 seconds with a ratio of 50 comes to 1000,
        // one whole second, and passes; 19 seconds come to 950 and would lose nothing. Waits are
        // checked against recast, gauge points against sp_ratio.
        foreach (var passive in masters.All("passive_ability_masters"))
        foreach (var effect in passive.Parts("effects"))
            if ((EFFECT_KINDS)effect.Number("kind") is var kind and (EFFECT_KINDS.recast or EFFECT_KINDS.sp_ratio))
                Assert.All(kind == EFFECT_KINDS.recast ? skills : points, value =>
                    Assert.True(value * effect.Number("ratio") >= 1000, $"{passive.Text("code")} does nothing for {value}")
                );
    }

    private List<Outcome> Sensible(string quest) => Play(seed => battle.Play(quest, [parties.Sensible(quest, seed)], careful: true, seed));

    private List<Outcome> Careless(string quest) => Play(seed => battle.Play(quest, [parties.Careless(quest, seed)], careful: false, seed));

    /// <summary>
    /// The seeds begin at 1 and are the same in each run, so a changed result points to changed
    /// numbers or rules.
    /// </summary>
    private static List<Outcome> Play(Func<int, Outcome> play) => [.. Enumerable.Range(1, Battles).Select(play)];
}
