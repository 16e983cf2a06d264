/*
 * Plays duels against a test server and checks who is offered as a rival, what a start costs or
 * refuses, what an ended duel does to the score, and what defenders are paid. The usual path leads
 * from Rivals, which fetches the list, through Order, which turns a row of it into a battles/start
 * request, to Report, which builds the battles/finish request from the answer; battles/surrender
 * ends a duel instead. What requests cannot set up or show goes through test.Act, and seasons pass
 * by test.Time.Advance, mostly with a login after it. Where a test needs a certain rival, it
 * writes his id into Duelist.RivalIds or asks for lists until he turns up.
 */
using LocalServer.Battles;
using LocalServer.Duels;
using LocalServer.Events;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Rewards;
using LocalServer.Tests.Battles;
using LocalServer.Units;
using LocalServer.Weapons;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;
using Rules.Formulas;

namespace LocalServer.Tests.Duels;

public class DuelTests
{
    /// <summary>
    /// Goes out as event_code with rival lists and duels, and as pvp_code at the gate. Report sends
    /// it even for a duel that was started in another season.
    /// </summary>
    private const string Contest = "code_pvp_0001";

    [Fact]
    public async Task A_rival_from_the_list_can_be_fought_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var list = await Rivals(client);
        var rival = list["rivals"]!["player3"]!;
        // The rivals are ranked: player1 is at least as strong as player3. Other tests lean on
        // this when they take player3 to win and player1 to lose.
        Assert.True((int)list["rivals"]!["player1"]!["power"]! >= (int)rival["power"]!);
        var start = await client.Post("battles/start", Order(client, rival));
        // client.Player still holds the points from before the start here, so the answer must show
        // one less.
        Assert.Equal((int)client.Player["bp"]! - 1, (int)start["bp"]!);
        Assert.Equal((string?)rival["name"], (string?)start["rival_info"]!["enemy_player"]!["name"]);
        Assert.Equal(4, start["rival_info"]!["party_units"]!.Count(static unit => (int)unit["party_index"]! == 0));
        var result = await client.Post("battles/finish", Report(test, start));
        // The outcome is left open. Either way there has to be a prize, under the key that fits
        // it.
        Assert.NotEmpty(result["reward"]![(bool)result["won"]! ? "win_items" : "lose_items"]!);
        // The very same row is ordered again. The start that worked above must now be refused,
        // because this rival has been fought.
        await client.Refused("battles/start", Order(client, rival));
    }

    [Fact]
    public async Task Others_are_on_offer_each_time()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var seen = new HashSet<string>();
        // The children of rivals are properties, so First steps from the name player1 to the rival
        // himself. The names are joined in their order, which means that the same three in another
        // order count as another offer. One entry after five looks would mean that nothing had
        // changed.
        for (var i = 0; i < 5; i++)
            seen.Add(string.Join(' ', (await Rivals(client))["rivals"]!.Select(static rival => (string?)rival.First!["name"])));
        Assert.True(seen.Count > 1);
    }

    /// <summary>The arena opens to players of the tenth rank, who wear no weapons yet. Not everybody has drawn well.</summary>
    [Fact]
    public async Task Whoever_has_just_come_to_the_arena_finds_somebody_weaker()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var own = await test.Act(client, call =>
        {
            // Unit 0 means that nobody wears the weapon, so that his power comes from the fighters
            // alone.
            foreach (var weapon in call.Records.Of<Weapon>(call.Player.Id))
                weapon.UnitId = 0;
            // The four of the lowest rarity stand for somebody who has drawn badly; that is the
            // hard case for finding a weaker rival.
            var fighters = call
                .Records.Of<Unit>(call.Player.Id)
                .OrderBy(fighter => call.Masters.Get("unit_masters", fighter.UnitCode).Number("rarity"))
                .Take(4)
                .ToList();
            foreach (var fighter in fighters)
            {
                fighter.JobLevel = 10;
                Growth.SetGrade(fighter, 3, call.Masters);
                Growth.SetSoulRank(fighter, 3, call.Masters);
            }
            var ids = fighters.ConvertAll(static fighter => fighter.Id);
            // Saved as his duel party, by which the rivals are chosen, and measured by the same
            // ids. Were the two to differ, the bound below would compare with a party that the
            // server had not looked at.
            LocalServer.Parties.Layout.Save(call.Records, call.Player.Id, PartyKind.Duel, 0, ids, 0, "");
            return LocalServer.Duels.Rivals.Power(call, call.Player, ids);
        });
        // The weakest rival may have at most nine tenths of his power: for an own power of 10,000
        // anything up to 9,000 will do.
        Assert.InRange((int)(await Rivals(client))["rivals"]!["player3"]!["power"]!, 0, own * 0.9);
    }

    [Fact]
    public async Task A_victory_counts_once_and_a_duel_that_is_left_ends_the_row()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call =>
        {
            // The row and its record start out equal, so that one victory must raise both to 5,
            // while the defeat later may lower only the row.
            var score = Season.Find(call, Contest)!.Score;
            (score.Points, score.WinCount, score.MaxWinCount) = (55, 4, 4);
        });
        var start = await client.Post("battles/start", Order(client, (await Rivals(client))["rivals"]!["player3"]!));
        var report = Report(test, start);
        // The same report goes out twice with the same last argument, as when an answer is lost
        // and the client asks again. The second answer must equal the first by content. Were the
        // victory counted again, the check below would find 79 points and a row of 6 instead of 67
        // and 5.
        var first = (await client.Ask("battles/finish", report, "the only one")).Expect();
        Assert.True((bool)first["won"]!);
        Assert.Equal(first, (await client.Ask("battles/finish", report, "the only one")).Expect(), JToken.EqualityComparer);
        // 12 points for the weakest: the first reward is due at 60.
        Assert.Single(first["reward"]!["event_rewards"]!);
        var known = await Known(client);
        Assert.Equal((67, 5, 5), ((int)known["point"]!, (int)known["win_count"]!, (int)known["max_win_count"]!));

        // His game ends in the middle of the next one.
        var rivals = await Rivals(client);
        start = await client.Post("battles/start", Order(client, rivals["rivals"]!["player1"]!));
        // This login is what ends the open duel. It counts as lost, so the report that comes
        // afterwards finds nothing to finish and is refused.
        await client.LogIn("device");
        await client.Refused("battles/finish", Report(test, start));
        known = await Known(client);
        // A defeat ends the row but takes neither points nor the record.
        Assert.Equal((67, 0, 5), ((int)known["point"]!, (int)known["win_count"]!, (int)known["max_win_count"]!));
        var rate = (int)(await Rivals(client))["player_rate"]!;
        Assert.True(rate < (int)rivals["player_rate"]!);
        await client.Post("battles/surrender");
        // The duel has already been charged to him at the login. Giving it up afterwards must not
        // lower his rate a second time.
        Assert.Equal(rate, (int)(await Rivals(client))["player_rate"]!);
    }

    [Fact]
    public async Task Whoever_comes_to_the_gate_is_remembered_and_held_off_for_one_reward()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var season = new { pvp_code = Contest, pvp_event_code = Contest };
        // The first visit pays nothing, but it has to come before the three days: from it on he is
        // known at the gate and can be attacked.
        Assert.Empty((await client.Post("pvp_events/check_defense_reward", season))["defense_rewards"]!);
        Assert.Empty(await client.Post("pvp_events/defense_history_list", season));
        test.Time.Advance(3 * 86400);
        await client.LogIn("device");

        var rate = await Rate();
        var held = await client.Post("pvp_events/check_defense_reward", season);
        Assert.Single(held["defense_rewards"]!);
        // Being attacked while away brings a reward and a history, yet his own rate has to stay
        // what it was before he collected it.
        Assert.Equal(rate, await Rate());
        Assert.Empty((await client.Post("pvp_events/check_defense_reward", season))["defense_rewards"]!);
        var history = await client.Post("pvp_events/defense_history_list", season);
        // The names of the entries are numbers written as text, so they are parsed before sorting;
        // as text, "10" would come before "2". In that order the times must already ascend.
        var times = history.Properties().OrderBy(static entry => int.Parse(entry.Name)).Select(TimeOf).ToList();
        Assert.InRange(times.Count, 5, 10);
        Assert.Equal(times.Order(), times);

        // The season comes back under the same code, and nobody has been there yet.
        test.Time.Advance(TimeSpan.FromDays(RelativeTime.RoundDays).TotalSeconds);
        await client.LogIn("device");
        Assert.Empty(await client.Post("pvp_events/defense_history_list", season));

        async Task<int> Rate() => (int)(await Rivals(client))["player_rate"]!;
        static string TimeOf(JProperty entry) => (string)entry.Value["units"]!["created_at"]!;
    }

    /// <summary>He has never been back, nor won a point himself.</summary>
    [Fact]
    public async Task What_the_guards_have_earned_comes_when_the_season_ends()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // This visit makes him known at the gate. He does nothing else in the season, so whatever
        // arrives later was earned by his defence.
        await client.Post("pvp_events/check_defense_reward", new { pvp_code = Contest });
        test.Time.Advance(TimeSpan.FromDays(21).TotalSeconds);
        await client.LogIn("device");
        await client.LogIn("device");

        // The presents are found by the start of their subject. Distinct keeps the first of each
        // code in the order of sending, so the coins must come before the money, and sent[0] below
        // is a present of coins.
        var sent = await test.Act(client, static call =>
            call.Records.Of<Present>(call.Player.Id).Where(static present => present.Subject.StartsWith("闘技場の防衛")).ToList()
        );
        // Four coins for each of some dozens, and five points, which bring more coins and money.
        Assert.Equal(["code_item_0010_0006", "code_item_0000_0001"], sent.Select(static present => present.AttachCode).Distinct());
        Assert.InRange(sent[0].AttachNum, 100, 500);
    }

    [Fact]
    public async Task Players_meet_each_other_in_the_arena()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn("device");
        using var friend = await test.LogIn("friend");
        // The name is one that the checks below can recognise, in the list as well as in the duel.
        await friend.Post("players/update_name", new { name = "となりの人" });
        var gate = new { pvp_code = Contest, pvp_event_code = Contest };
        await friend.Post("pvp_events/check_defense_reward", gate);
        // He awaits others with his usual party, whose leader lends it something elsewhere.
        await test.Act(friend, call =>
        {
            // The ability is stored and checked to be there, or the later check for an empty
            // passive_ability_code would pass even if the duel handed it on.
            var party = call.Records.Find<StoredParty>(StoredParty.KeyOf(friend.PlayerId, PartyKind.Main, 0))!;
            party.SelectedPassiveAbilityCode = Expedition.PassiveOf(call, party.UnitIds, party.LeaderIndex);
            Assert.NotEqual("", party.SelectedPassiveAbilityCode);
        });
        var rival = await Meet();
        Assert.Equal("となりの人", (string?)rival["name"]);
        var start = await client.Post("battles/start", Order(client, rival));
        Assert.Equal("となりの人", (string?)start["rival_info"]!["enemy_player"]!["name"]);
        Assert.All(start["rival_info"]!["party_units"]!, static unit => Assert.Equal("", (string?)unit["passive_ability_code"]));
        Assert.True((bool)(await client.Post("battles/finish", Report(test, start)))["won"]!);
        // He is met a second time, and this duel is given up. The friend thus has one defeat and
        // one successful defence, which the history and the reward below must tell apart.
        await client.Post("battles/start", Order(client, await Meet()));
        await client.Post("battles/surrender");

        // He finds both, and is paid for the one that he has withstood.
        var history = await friend.Post("pvp_events/defense_history_list", gate);
        Assert.Equal([1, 0], history.Properties().Select(static attack => (int)attack.Value["pvp"]!["win"]!));
        Assert.All(history.Properties(), attack => Assert.Equal((string?)client.Player["name"], (string?)attack.Value["name"]));
        Assert.Single((await friend.Post("pvp_events/check_defense_reward", gate))["defense_rewards"]!);

        // The list changes from look to look, so it is fetched until the friend is in it. The
        // limit of 100 looks turns a friend who is never offered into a failure instead of an
        // endless loop.
        async Task<JToken> Meet()
        {
            for (var looks = 0; looks < 100; looks++)
                if ((await Rivals(client))["rivals"]!.FirstOrDefault(rival => (int)rival.First!["id"]! == friend.PlayerId) is { } found)
                    return found.First!;
            throw new TimeoutException("They never meet");
        }
    }

    /// <summary>His client never tells that he has had the lesson.</summary>
    [Fact]
    public async Task Only_the_first_duel_is_free_and_only_until_the_first_victory_they_are_easy()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn("device");
        using var friend = await test.LogIn("friend");
        var gate = new { pvp_code = Contest };
        await friend.Post("pvp_events/check_defense_reward", gate);
        // Takes the lesson away again, so that his next duel is the free one. The client is not
        // told, just as the summary says.
        await test.Act(client, static call => call.Player.UnlockedTutorials.Remove((int)LessonKind.Duels));
        // Read once before any duel; Challenge compares with this number each time, and no time
        // passes that could bring points back.
        var points = (int)client.Player["bp"]!;

        // The argument is what he has paid in all, not for this duel. If he began with 5 points,
        // the four starts would show 5, 4, 3 and 2.
        await Challenge(0);
        await client.Post("battles/surrender");
        // A free duel that is given up earns the defender nothing. The next one, which has cost a
        // point, earns her one reward although it ended in the same way.
        Assert.Empty((await friend.Post("pvp_events/check_defense_reward", gate))["defense_rewards"]!);
        var easy = await Challenge(1);
        await client.Post("battles/surrender");
        Assert.Single((await friend.Post("pvp_events/check_defense_reward", gate))["defense_rewards"]!);
        await Challenge(2);
        // As if he had won it.
        await test.Act(client, static call => Duelist.Of(call.Records, call.Player.Id).HasWon = true);
        // Before the first victory his units strike four times as hard as after it. The range
        // leaves room for rounding in the single units.
        Assert.InRange(Offense(easy) / Offense(await Challenge(3)), 3.9, 4.1);

        async Task<JObject> Challenge(int paid)
        {
            // Puts the friend on offer directly, since a list might not contain him. It is done
            // anew for each duel because a rival can be fought only once per offer.
            await test.Act(client, call => Duelist.Of(call.Records, call.Player.Id).RivalIds = [friend.PlayerId, 0, 0]);
            var start = await client.Post("battles/start", Order(client, friend.Player));
            Assert.Equal(points - paid, (int)start["bp"]!);
            return start;
        }

        static double Offense(JObject start) =>
            start["local_battle"]!["player_data"]!["party_units"]!.Sum(static unit => (int)unit["total_offense"]!);
    }

    [Fact]
    public async Task The_season_before_is_the_one_that_has_just_ended()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn("device");
        // No season has ended yet, so the answer must hold no former one.
        Assert.Null(await Former(Contest));
        await test.Act(client, static call => Season.Find(call, Contest)!.Give("code_reward_pvp_0001_01"));
        test.Time.Advance(TimeSpan.FromDays(21).TotalSeconds);
        await client.LogIn("device");

        // Three weeks on, code_pvp_0003 is running, and the season before it must show where he
        // stood.
        var former = (await Former("code_pvp_0003"))!;
        Assert.True((int)former["self_ranking"]!["value"]! > 0);
        // Thirty days have passed by now. Asked for the season before code_pvp_0002, the server
        // must name the one that ended last, which its end date identifies.
        test.Time.Advance(TimeSpan.FromDays(9).TotalSeconds);
        await client.LogIn("device");
        Assert.Equal("2026/04/30 03:59:59", (string?)(await Former("code_pvp_0002"))!["end_at"]);

        // An empty object, a JSON null and a missing entry all fail the pattern and come back as
        // null, so that callers have one case to check.
        async Task<JToken?> Former(string running) =>
            (await client.Get($"rankings/multiple_ranking?kind=10&kind_code={running}&previous_kind_code=-1"))["previous"]
                is { HasValues: true } found
                ? found
                : null;
    }

    /// <summary>His client would begin the lesson anew, with a duel that he can neither command nor leave.</summary>
    [Fact]
    public async Task Whoever_left_the_lesson_after_his_victory_has_had_it_when_the_next_season_begins()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn("device");
        // The state of somebody who broke off between his victory and the end of the lesson: a
        // duel won, the lesson not marked.
        await test.Act(client, static call =>
        {
            call.Player.UnlockedTutorials.Remove((int)LessonKind.Duels);
            Duelist.Of(call.Records, call.Player.Id).HasWon = true;
            Season.Find(call, Contest)!.Score.WinCount = 1;
        });
        // While the season lasts, a login must leave the lesson open. Only the login after it has
        // ended marks it as had.
        Assert.False(await HasHadIt());
        test.Time.Advance(TimeSpan.FromDays(21).TotalSeconds);
        Assert.True(await HasHadIt());

        async Task<bool> HasHadIt() =>
            (await client.LogIn("device"))["player"]!["unlocked_tutorials"]!.Any(static lesson => (int)lesson == (int)LessonKind.Duels);
    }

    /// <summary>Whoever has posted nobody is met with his usual party, of which quests know more than one: nobody asked what they cost together.</summary>
    [Fact]
    public async Task One_party_meets_one()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn("device");
        using var friend = await test.LogIn("friend");
        // Gives the friend three full usual parties out of consecutive units: with four places
        // these are units 0 to 3, 4 to 7 and 8 to 11. GetRange throws if he owns fewer than that.
        await test.Act(friend, call =>
        {
            var ids = call.Records.Of<Unit>(friend.PlayerId).ConvertAll(static unit => unit.Id);
            for (var index = 0; index < 3; index++)
                LocalServer.Parties.Layout.Save(
                    call.Records,
                    friend.PlayerId,
                    PartyKind.Main,
                    index,
                    ids.GetRange(index * LocalServer.Parties.Layout.Places, LocalServer.Parties.Layout.Places),
                    0,
                    ""
                );
        });
        await test.Act(client, call => Duelist.Of(call.Records, call.Player.Id).RivalIds = [friend.PlayerId, 0, 0]);
        // Enough units for two parties, to be sent against a rival who meets him with one.
        var two = await test.Act(client, static call =>
            call.Records.Of<Unit>(call.Player.Id).ConvertAll(static unit => unit.Id)[..(2 * LocalServer.Parties.Layout.Places)]
        );

        // The refusal must be about the number of parties, since another reason would also refuse
        // the start and hide a missing check. The start below, with his own single party, shows
        // that the rival himself is no obstacle.
        Assert.Contains("パーティの数", await client.Refused("battles/start", Order(client, friend.Player, unitIds: two)));
        var start = await client.Post("battles/start", Order(client, friend.Player));

        // Of the friend's three parties only one may take part.
        Assert.Equal(LocalServer.Parties.Layout.Places, start["rival_info"]!["party_units"]!.Count());
    }

    /// <summary>Nobody is bound to the party by which his rivals were chosen.</summary>
    [Fact]
    public async Task Whoever_has_gone_with_his_best_is_measured_by_them()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // A duel party of a single unit, to make him look weak. The duel below is then fought with
        // his full party, because Order sends client.Party unless told otherwise.
        await client.Post("parties/set_parties", Layout(PartyKind.Duel, client.Party[0], 0, 0, 0));
        await client.Post("battles/start", Order(client, (await Rivals(client))["rivals"]!["player1"]!));
        await client.Post("battles/surrender");

        var rivals = (await Rivals(client))["rivals"]!;

        var own = await test.Act(client, call => LocalServer.Duels.Rivals.Power(call, call.Player, client.Party));
        // The list is fetched after that duel and must follow the party that fought. With an own
        // power of 10,000, player1 has to lie between 10,000 and 15,000; measured by the single
        // unit he could be far weaker.
        Assert.InRange((int)rivals["player1"]!["power"]!, own, own * 1.5);
    }

    /// <summary>His friend would get the reward for a strong one at once.</summary>
    [Fact]
    public async Task A_rival_who_has_made_himself_weak_since_he_was_offered_is_not_fought()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn("device");
        using var friend = await test.LogIn("friend");
        JToken? offered = null;
        for (var tries = 0; offered is null; tries++)
        {
            // Ends the search with a failure once tries passes 500, as the loop itself stops only
            // when the friend is found.
            Assert.InRange(tries, 0, 500);
            offered = (await Rivals(client))["rivals"]!.Values().FirstOrDefault(rival => (int)rival["id"]! == friend.PlayerId);
        }
        // Posts a single unit as his defence, after the offer and before the start; the offer
        // still shows his former power.
        await friend.Post("parties/set_parties", Layout(PartyKind.DuelDefence, friend.Party[0], 0, 0, 0));

        await client.Refused("battles/start", Order(client, offered));

        // With no unit posted, his usual party defends him again. He is as strong as he was when
        // offered, and the same offer can be fought.
        await friend.Post("parties/set_parties", Layout(PartyKind.DuelDefence, 0, 0, 0, 0));
        await client.Post("battles/start", Order(client, offered));
    }

    /// <summary>In the other he has never shown what he can do.</summary>
    [Fact]
    public async Task Nobody_takes_rivals_from_one_season_into_another()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var begin = await test.Act(client, static call =>
            Season.All(call).Where(static season => season.IsOfEvent).Min(static season => season.Row.Time("beginning_at")!.Value)
        );
        // An hour after the first event season begins. The next lookup needs one that is open, and
        // Row.IsOpen is asked with the advanced time.
        test.Time.Advance((begin - test.Server.World.Now).TotalSeconds + 3600);
        await client.LogIn("device");
        var other = await test.Act(client, static call =>
            Season.All(call).First(season => season.IsOfEvent && season.Row.IsOpen(call.Now)).Code
        );
        // One unit makes him look weak in the event alone, so its list holds weak rivals.
        await client.Post("parties/set_parties", Layout(PartyKind.EventDuel, client.Party[0], 0, 0, 0));
        var weak = (await client.Post("pvp_events/top", new { event_code = other }))["rivals"]!["player1"]!;

        // Order names Contest here, though the rival was offered in the event. The same rival is
        // accepted below once the event's code and party kind go with him, so it is the season
        // that makes the difference.
        await client.Refused("battles/start", Order(client, weak));

        await client.Post("battles/start", Order(client, weak, other, PartyKind.EventDuel));
    }

    /// <summary>He would be beaten at once, for the full reward.</summary>
    [Fact]
    public async Task A_rival_who_empties_his_parties_is_met_with_the_last()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn("device");
        using var friend = await test.LogIn("friend");
        await test.Act(client, call => Duelist.Of(call.Records, call.Player.Id).RivalIds = [friend.PlayerId, 0, 0]);
        // Both are emptied: with either of them filled he would still have units to defend him,
        // and the last ones would not be needed.
        foreach (var kind in (PartyKind[])[PartyKind.Main, PartyKind.DuelDefence])
            await friend.Post("parties/set_parties", Layout(kind, 0, 0, 0, 0));

        var start = await client.Post("battles/start", Order(client, friend.Player));

        var last = friend.Player["all_parties"]!.First(static party => (int)party["kind"]! == (int)PartyKind.Main)["party_units"]!;
        // Compared place by place, so the units have to come in the same order and not just be the
        // same ones.
        Assert.Equal(
            last.Select(static place => (int)place["unit_id"]!),
            start["rival_info"]!["party_units"]!.Select(static unit => (int)unit["id"]!)
        );
        // Older games have not kept it.
        await client.Post("battles/surrender");
        // Without the remembered units there is nobody left to meet, and the start must be
        // refused.
        await test.Act(friend, call => call.Records.Of<StoredParty>(friend.PlayerId).ForEach(static party => party.LastUnitIds = []));
        var points = (int)start["bp"]!;
        await client.Refused("battles/start", Order(client, friend.Player));
        // The refused start must not have cost a point: the login shows what the first start had
        // left.
        Assert.Equal(points, (int)(await client.LogIn("device"))["player"]!["bp"]!);
    }

    /// <summary>Whoever knew it could listen to what only he is told.</summary>
    [Fact]
    public async Task A_rival_s_own_channel_stays_his_secret()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var rival = (await Rivals(client))["rivals"]!["player1"]!;
        var channel = await test.Act(client, call => call.Records.Find<Player>((int)rival["id"]!)!.PlayerBattleCh);

        var start = await client.Post("battles/start", Order(client, rival));

        // Searches the whole answer as text, so the channel is found under whatever name or depth
        // it might appear.
        Assert.DoesNotContain(channel, $"{start}");
    }

    [Fact]
    public async Task An_event_has_its_own_battle_points_which_come_back_one_by_one()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var season = await test.Act(client, call => Season.All(call).Where(static season => season.IsOfEvent).Select(ToOpening).First());
        test.Time.Advance(season.In.TotalSeconds);
        await client.LogIn("device");
        var list = await client.Post("pvp_events/top", new { event_code = season.Code });
        var start = await client.Post("battles/start", Order(client, list["rivals"]!["player3"]!, season.Code, PartyKind.EventDuel));
        // The duel of an event takes its point from ebp, from 5 to 4, and leaves bp untouched.
        Assert.Equal((5, 4), ((int)start["bp"]!, (int)start["ebp"]!));

        var player = new Player
        {
            DisplayId = "",
            PlayerCh = "",
            PlayerBattleCh = "",
            PlayerPrivateChatCh = "",
        };
        var now = test.Server.World.Now;
        // The hours count from one fixed time, and the same player is carried through them, so
        // they must ascend. The results fit one point every three hours: 7 hours give 2, while 40
        // would give 13 and stop at 5.
        int[] held = [.. new[] { 0, 2, 3, 7, 40 }.Select(HeldAfter)];
        Assert.Equal([0, 0, 1, 2, 5], held);

        int HeldAfter(int hours)
        {
            Points.Recover(player, test.Server.World.Masters, now.AddHours(hours));
            return player.Ebp;
        }

        (string Code, TimeSpan In) ToOpening(Season of) =>
            (of.Code, DateTime.Parse(of.Row.Text("beginning_at")).AddHours(1) - test.Server.World.Now);
    }

    /// <summary>Its help promises points for the team, won or lost.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_duel_of_the_teams_event_counts_for_the_player_and_his_team(bool wins)
    {
        const string contest = "code_event_0003";
        const string point = "code_item_1033_0001";
        await using var test = await TestServer.Start();
        test.Time.Advance(TimeSpan.FromDays(14).TotalSeconds);
        using var client = await test.LogIn();
        // One short of the event's first reward.
        await test.Act(client, static call =>
            Rewarding.Give(call, point, 49 - EventRound.Of(call, call.Masters.Get("item_masters", point))!.Score.Points)
        );
        // Taken after the points were given above, so that the differences below come from the
        // duel alone.
        var before = await Standing();
        var presents = await Presents();
        var rivals = (await client.Post("pvp_events/top", new { event_code = contest }))["rivals"]!;
        // Four of them would cost too much there.
        int[] party = wins ? [.. client.Party.Take(3), 0] : [client.Party.First(), 0, 0, 0];
        // The outcome is arranged by strength: three units against the weakest rival for the
        // victory, one against the strongest for the defeat. Zeros are empty places.
        var start = await client.Post(
            "battles/start",
            Order(client, rivals[wins ? "player3" : "player1"]!, contest, PartyKind.EventDuel, party)
        );

        var result = await client.Post("battles/finish", Report(test, start));

        Assert.Equal(wins, (bool)result["won"]!);
        var won = (int)
            result["reward"]![wins ? "win_items" : "lose_items"]!
                .Select(static prize => prize["reward_item"]!["item"]!)
                .Single(static item => (string?)item["item_code"] == point)["num"]!;
        Assert.True(won > 0);
        // What the prize list names must reach his own points and the team's total alike, in the
        // same amount.
        Assert.Equal((before.Own + won, before.Team + won), await Standing());
        Assert.Single(result["reward"]!["event_rewards"]!);
        // The event reward is told in the result. The count of presents must not change, or he
        // would be sent something for it there as well.
        Assert.Equal(presents, await Presents());

        async Task<(int Own, int Team)> Standing()
        {
            var told = await client.Get("team_members?event_section_code=code_event_section_0003_01");
            var own = told["team_member"]!;
            // The team is looked up by the code in his own row, so the test need not know which
            // team he has joined.
            var team = told["teams"]!.Single(row => (string?)row["team_code"] == (string?)own["team_code"]);
            return ((int)own["point"]!, (int)team["total_point"]!);
        }

        Task<int> Presents() => test.Act(client, call => call.Records.Of<Present>(client.PlayerId).Count);
    }

    /// <summary>
    /// A repeating reward is due once at total_point and again for each full repeat_point beyond
    /// it. At 900 points the third gives 1 + (900 - 500) / 200 = 3 and the fourth 1 + (900 - 150) /
    /// 50 = 16. At 499 the fourth gives 1 + 349 / 50, cut to 7.
    /// </summary>
    [Theory]
    [InlineData(59, 0, 0, 0, 0)]
    [InlineData(60, 1, 0, 0, 0)]
    [InlineData(499, 1, 1, 0, 7)]
    [InlineData(500, 1, 1, 1, 8)]
    [InlineData(900, 1, 1, 3, 16)]
    public void Rewards_come_once_and_some_again_and_again(int points, params int[] times)
    {
        var score = new SeasonScore { Points = points };
        Row[] rewards =
        [
            Row.Of(("code", "first"), ("total_point", 60)),
            Row.Of(("code", "second"), ("total_point", 150)),
            Row.Of(("code", "last"), ("total_point", 500), ("repeat_point", 200)),
            Row.Of(("code", "of another part"), ("total_point", 150), ("repeat_point", 50)),
        ];
        Assert.Equal(times, rewards.Select(score.TakeDue));
        // The same score is asked again without new points. What was taken before must be
        // remembered for each reward separately, so nothing is due.
        Assert.Equal([0, 0, 0, 0], rewards.Select(score.TakeDue));
    }

    /// <summary>As the tenth kind of file had it: one counter for two rewards that came again and again. From 1,800 points on no duel could end.</summary>
    [Fact]
    public async Task A_season_that_had_counted_too_far_goes_on()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // One point short, so that the duel after the restart carries him over 1,800 whether he
        // wins or loses.
        await test.Act(client, static call => Season.Find(call, Contest)!.Score.Points = 1799);
        await test.Stop();
        // The server is stopped before its file is changed from outside. Without pooling, closing
        // the connection also lets go of the file before the restart opens it.
        using (var connection = new SqliteConnection($"Data Source={Path.Combine(test.Folder, "library.db")};Pooling=False"))
        {
            connection.Open();
            using var command = connection.CreateCommand();
            // Puts a bare number where the counts for each reward are kept now, and sets the
            // version back to 10, so that the restart has to bring the old record into the present
            // form.
            command.CommandText = """
                UPDATE season_score SET record = json_set(record, '$.repeats', 8) WHERE json_extract(record, '$.code') = 'code_pvp_0001';
                PRAGMA user_version=10;
                """;
            command.ExecuteNonQuery();
        }
        await test.Restart();
        using var again = await test.LogIn();
        var start = await again.Post("battles/start", Order(again, (await Rivals(again))["rivals"]!["player1"]!));
        var result = await again.Post("battles/finish", Report(test, start));
        // The counts are now kept by reward code, and the duel must have ended with its reward
        // paid.
        Assert.Contains("code_pvp_0001_reward_08", await test.Act(again, static call => Season.Find(call, Contest)!.Score.Repeats.Keys));
        Assert.NotEmpty(result["reward"]!["event_rewards"]!);
    }

    /// <summary>
    /// Each call may offer others, so a row should be ordered before the list is fetched again.
    /// </summary>
    private static Task<JObject> Rivals(TestClient client) => client.Post("pvp_events/top", new { event_code = Contest });

    /// <summary>
    /// Reads only display_id from the rival, which is why a friend's Player can be passed as well
    /// as a row of the list. Without unitIds he goes with client.Party. Season and kind belong
    /// together: an event's code needs PartyKind.EventDuel.
    /// </summary>
    private static object Order(
        TestClient client,
        JToken rival,
        string season = Contest,
        PartyKind kind = PartyKind.Duel,
        IEnumerable<int>? unitIds = null
    ) =>
        new
        {
            code = rival["display_id"],
            party_kind = (int)kind,
            event_code = season,
            unit_ids = unitIds ?? client.Party,
        };

    /// <summary>
    /// Describes one party by its places in order, with 0 for an empty one. The leader is the first
    /// place, even when that is empty.
    /// </summary>
    private static object Layout(PartyKind kind, params int[] unitIds) =>
        new
        {
            kind = (int)kind,
            groups = unitIds,
            leaders = new[] { new { leader_index = 0 } },
        };

    /// <summary>
    /// Needs the answer to the start of this very duel, from which PlayedBattle works out what the
    /// client would report.
    /// </summary>
    private static object Report(TestServer test, JObject start) =>
        new { event_code = Contest, from_client = PlayedBattle.Report(test, start) };

    /// <summary>What the next login tells of the season.</summary>
    private static async Task<JToken> Known(TestClient client) =>
        (await client.LogIn("device"))["pvp_details"]!.Single(static season => (string?)season["pvp_code"] == Contest);
}
