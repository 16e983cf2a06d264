/*
 * Checks how fighters, their skills and weapons, and saved parties are raised, equipped and kept.
 * Most tests start a server, log in, read a unit or item with the helpers at the top, post a
 * request and log in again before comparing, because the helpers read the state that the client
 * holds. Expected prices and rewards come from the server's own master rows where possible. One
 * test works on Fighters and Growth directly, without a client.
 */
using LocalServer.Items;
using LocalServer.Rewards;
using LocalServer.Units;
using LocalServer.Weapons;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Units;

public class RaisingTests
{
    private const string Becca = "code_unit_3311_01";
    private const string Dorgan = "code_unit_3312_01";

    /// <summary>
    /// Searches the state the client holds, so log in again before looking for a change. Fails when
    /// the player has no such unit.
    /// </summary>
    private static JToken Unit(TestClient client, string code) => client.State["units"]!.First(unit => (string?)unit["unit_code"] == code);

    /// <summary>
    /// Finds the first weapon that the given unit carries; it fails when the unit carries none.
    /// </summary>
    private static JToken Weapon(TestClient client, int unitId) =>
        client.Player["weapons"]!.First(weapon => (int)weapon["unit_id"]! == unitId);

    /// <summary>
    /// An item without a row counts as zero, so amounts can be compared before the player has ever
    /// held it.
    /// </summary>
    private static int Held(TestClient client, string code) =>
        (int?)client.State["items"]!.FirstOrDefault(item => (string?)item["item_code"] == code)?["num"] ?? 0;

    [Fact]
    public async Task Money_buys_whole_levels_at_their_price()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var unit = Unit(client, Dorgan);
        var (id, level, money) = ((int)unit["id"]!, (int)unit["job_level"]!, (int)client.Player["money"]!);
        // The price of the next level is the required_exp of the rows for the present level, paid
        // one for one in money.
        var price = test
            .Server.World.Masters.All("unit_level_masters")
            .Where(row => row.Number("level") == level)
            .Sum(row => row.Number("required_exp"));
        // One coin less than the price is refused rather than kept towards the level.
        await client.Refused($"units/{id}/level_up_with_money", new { money = price - 1 });
        await client.Post($"units/{id}/level_up_with_money", new { money = price });
        await client.LogIn("device");
        Assert.Equal(level + 1, (int)Unit(client, Dorgan)["job_level"]!);
        // The exact price is gone and no more, which also shows that the refused request cost
        // nothing.
        Assert.Equal(money - price, (int)client.Player["money"]!);
    }

    [Fact]
    public async Task A_soul_takes_what_its_ranks_ask_for()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var unit = Unit(client, Dorgan);
        var before = Ranks(unit);
        // The path names the enhancement and the body names the unit; count is the number of ranks
        // to rise in one request.
        await client.Post($"enhancements/{unit["enhancement_id"]}", new { id = unit["id"], count = 2 });
        await client.LogIn("device");
        Assert.Equal(before + 2, Ranks(Unit(client, Dorgan)));
        await client.Refused($"enhancements/{unit["enhancement_id"]}", new { id = unit["id"], count = 49 });

        // A unit stores the code of its enhancement row, not a rank, so the number is looked up
        // there. Two ranks up means a row whose level is 2 higher.
        int Ranks(JToken unit) => test.Server.World.Masters.Get("enhancement_masters", (string)unit["enhancement_code"]!).Number("level");
    }

    [Fact]
    public async Task The_crystal_that_leads_a_soul_to_gold_counts_for_the_days_mission()
    {
        const string crystal = "code_item_1110_0001";
        const string mission = "code_achievement_0044";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Prepares a matching pair on the server: one crystal, and the first unit whose rarity
        // equals the crystal's kind_code. The new unit's id is returned because the client's state
        // does not know it yet.
        var unit = await test.Act(client, static call =>
        {
            Rewarding.Give(call, crystal, 1);
            var rarity = Inventory.Row(call.Masters, crystal).Text("kind_code");
            var code = call.Masters.All("unit_masters").First(row => row.Text("rarity") == rarity).Text("code");
            return Fighters.Join(call.Records, call.Masters, call.Player.Id, code, call.Now).Id;
        });

        var reply = await client.Post($"enhancements/{unit}/update_by_item", new { item_code = crystal });

        // The mission's progress must come in the reply to this very request, without another
        // login.
        Assert.Contains(reply["updated_achievements"]!, static goal => (string?)goal["achievement_code"] == mission);
    }

    [Fact]
    public async Task A_fond_fighter_brings_what_his_grades_promise_and_takes_a_few_presents_a_day()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var masters = test.Server.World.Masters;
        int most = masters.Settings.Number("max_present_count_to_unit");
        var unit = Unit(client, Dorgan);
        var (id, grade) = ((int)unit["id"]!, (int)unit["grade"]!);
        // Growth.Grades gets a bare Unit that has nothing but its code. The row one above the
        // present grade lists the items and amounts that the next step must bring.
        var promised = Growth
            .Grades(new Unit { UnitCode = Dorgan }, masters)
            .First(row => row.Number("level") == grade + 1)
            .Parts("reward_item_masters")
            .Select(reward => (Code: reward.Text("item_code"), Amount: reward.Number("amount")))
            .ToList();
        // Taken before the present is given and in the same order as promised, so that the two
        // lists can be joined by index below.
        var held = promised.ConvertAll(reward => Held(client, reward.Code));
        await client.Refused($"units/{id}/update_burst_break", new { num = 4 });

        // One present raises the grade by one and counts towards the day's limit.
        await client.Post("evolves", new { id, count = 1 });
        await client.LogIn("device");

        Assert.Equal(grade + 1, (int)Unit(client, Dorgan)["grade"]!);
        Assert.Equal(1, (int)Unit(client, Dorgan)["present_count"]!);
        // For each promised item the stock must be the old amount plus the reward: 3 held and 5
        // promised would have to give 8.
        Assert.Equal(promised.Select((reward, i) => held[i] + reward.Amount), promised.Select(reward => Held(client, reward.Code)));

        // A day later the count of presents is back at zero, while the grade has no part in this
        // check.
        test.Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
        await client.LogIn("device");
        Assert.Equal(0, (int)Unit(client, Dorgan)["present_count"]!);
        // With a limit of one, the single present above would already have used up the day; the
        // test wants room for more.
        Assert.True(most > 1);
    }

    [Fact]
    public async Task Whoever_is_raised_uses_as_many_skills_as_whoever_came_so_far_but_nothing_that_he_has_put_aside()
    {
        await using var test = await TestServer.Start();
        var masters = test.Server.World.Masters;
        var raised = Fighters.New(masters, Dorgan, default);
        // Both codes are cut after their first ten characters, so 3312_01 becomes 3311_01 inside
        // the skill's code. The result is a skill that is not among the fighter's own.
        var asideCode = raised.ActiveAbilities[0].ActiveAbilityCode.Replace(Dorgan[10..], Becca[10..]);
        var aside = new Skill { ActiveAbilityCode = asideCode };
        // It goes to the front, where it would be the first to be put to use if SetGrade did not
        // pass it over.
        raised.ActiveAbilities.Insert(0, aside);
        // Grades are set one after another, as they are for a fighter who is raised, while the
        // other one below is created at grade 3 at once.
        for (var grade = 2; grade <= 3; grade++)
            Growth.SetGrade(raised, grade, masters);
        var arrived = Fighters.New(masters, Dorgan, default, grade: 3);
        // Codes and positions must agree in order too; Skip(1) leaves out the skill that was
        // inserted at the front.
        Assert.Equal(
            arrived.ActiveAbilities.Select(skill => (skill.ActiveAbilityCode, skill.Position)),
            raised.ActiveAbilities.Skip(1).Select(skill => (skill.ActiveAbilityCode, skill.Position))
        );
        // Position 0 marks a skill that is not in use, and raising the grade must leave it so.
        Assert.Equal(0, aside.Position);
    }

    [Fact]
    public async Task The_book_of_the_first_lesson_is_given_as_it_is_read_and_only_once()
    {
        const string book = "code_item_0100_0000_03";
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        // A fresh player has to be created first; the login after it brings the state in which
        // Dorgan is found.
        await client.Post("players");
        await client.LogIn("device");
        var reading = new { unit_id = Unit(client, Dorgan)["id"], item_codes = (string[])[book] };
        // The test hands out no book beforehand, yet the first reading is accepted. The same
        // request a second time finds none left to give and is refused.
        await client.Post("active_abilities/use_books_lvup", reading);
        await client.Refused("active_abilities/use_books_lvup", reading);
    }

    [Fact]
    public async Task Books_raise_a_skill_and_are_used_up()
    {
        const string book = "code_item_0100_0000_03";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var unit = Unit(client, Becca);
        var (skill, held) = (unit["active_abilities"]![0]!, Held(client, book));
        var rows = test.Server.World.Masters;
        // A single skill is addressed by its group_code, which stands in the master row and not in
        // the unit's state.
        var group = rows.Get("active_ability_masters", (string)skill["active_ability_code"]!).Text("group_code");
        await client.Post(
            "active_abilities/use_book",
            new
            {
                unit_id = unit["id"],
                item_codes = (string[])[book, book],
                group_code = group,
            }
        );
        await client.LogIn("device");
        // Each book adds one point of experience to the skill that was named, so two books give 2.
        Assert.Equal(2, (int)Unit(client, Becca)["active_abilities"]![0]!["exp"]!);
        // The same code listed twice takes two from the stock.
        Assert.Equal(held - 2, Held(client, book));
        await client.Refused(
            "active_abilities/use_book",
            new
            {
                unit_id = unit["id"],
                item_codes = (string[])[book],
                group_code = "",
            }
        );
    }

    [Fact]
    public async Task Skills_rise_together_until_the_last_is_at_the_top()
    {
        const string book = "code_item_0100_0000_03";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var unit = Unit(client, Becca);
        // Read before the skill rises. Its code changes with the level, but group_code still names
        // the same skill afterwards.
        var first = test.Server.World.Masters.Get("active_ability_masters", (string)unit["active_abilities"]![0]!["active_ability_code"]!);
        // The last character of a skill's code is its level, so the result reads like 2 2 2, in
        // the order of the unit's skills. This holds for levels of one digit.
        string Levels() =>
            string.Join(' ', Unit(client, Becca)["active_abilities"]!.Select(skill => ((string)skill["active_ability_code"]!)[^1]));

        // What one skill has learnt by itself counts, however often all rise.
        await RaiseAll();
        Assert.Equal("2 2 2", Levels());
        // One book for the first skill alone puts it a step ahead of the other two.
        await client.Post(
            "active_abilities/use_book",
            new
            {
                unit_id = unit["id"],
                item_codes = (string[])[book],
                group_code = first.Text("group_code"),
            }
        );
        await RaiseAll();
        // The first skill has gone from 2 by its own book and by the common one to 4; the others
        // have risen once, to 3.
        Assert.Equal("4 3 3", Levels());

        // The steps lead from 4 3 3 to 5 4 4 and then to 5 5 5. In the second one the first skill
        // is already at the top, and the request is still accepted for the sake of the others.
        for (var step = 0; step < 2; step++)
            await RaiseAll();
        Assert.Equal("5 5 5", Levels());
        // With every skill at level 5 there is nothing left to raise, so the book is refused.
        await client.Refused("active_abilities/use_books_lvup", new { unit_id = unit["id"], item_codes = (string[])[book] });

        // Raises the skills together with one book and logs in again, since Levels reads the
        // client's state.
        async Task RaiseAll()
        {
            await client.Post("active_abilities/use_books_lvup", new { unit_id = unit["id"], item_codes = (string[])[book] });
            await client.LogIn("device");
        }
    }

    [Fact]
    public async Task A_rare_fighter_learns_nothing_from_a_beginners_book()
    {
        const string beginnersBook = "code_item_0100_0000_01";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The player gets the book first, so that the refusal is about the fighter and not about
        // an empty stock.
        await test.Act(client, static call => Rewards.Rewarding.Give(call, beginnersBook, 1));
        await client.Refused(
            "active_abilities/use_books_lvup",
            new { unit_id = Unit(client, Becca)["id"], item_codes = (string[])[beginnersBook] }
        );
    }

    [Fact]
    public async Task Clothes_come_with_the_affection_that_breaks_them()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var unit = Unit(client, Becca);
        var grade = (int)unit["grade"]!;
        // The two requests below depend on this range: a grade in it allows the first break and
        // not yet the second.
        Assert.InRange(grade, 5, 9);
        await client.Post($"units/{unit["id"]}/update_burst_break", new { num = 1 });
        await client.Refused($"units/{unit["id"]}/update_burst_break", new { num = 2 });
    }

    [Fact]
    public async Task Weapons_go_to_those_who_can_carry_them()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var (becca, dorgan) = ((int)Unit(client, Becca)["id"]!, (int)Unit(client, Dorgan)["id"]!);
        // Becca's own weapon, which Dorgan cannot carry.
        var pan = (int)Weapon(client, becca)["id"]!;
        await client.Refused($"weapons/{pan}/equip", new { unit_id = dorgan, position = 1 });
        // Taken off first, so that the recommendation below has to find it again instead of merely
        // leaving it in her hands.
        await client.Post($"weapons/{pan}/unequip", new { unit_id = becca, position = 1 });
        // She can carry the weapon, so here it is the position that is refused.
        await client.Refused($"weapons/{pan}/equip", new { unit_id = becca, position = 9 });
        var chosen = await client.Post("weapons/recommend", new { unit_ids = (int[])[becca], keep_equiped = true });
        Assert.Contains(chosen["equipped_weapons"]!, weapon => (int)weapon["id"]! == pan);
    }

    /// <summary>
    /// The same single weapon is asked for twice over: without regard to sets it goes to whoever is
    /// named first, with it to the one whose set holds it.
    /// </summary>
    [Theory]
    [InlineData(false, Becca)]
    [InlineData(true, Dorgan)]
    public async Task Whoever_is_armed_first_leaves_the_others_what_stands_in_their_sets(bool prefersSets, string bearer)
    {
        const string forAnybody = "code_weapon_3407_01";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // All other weapons are removed, so there is exactly one to hand out and its bearer shows
        // which rule has decided.
        var shield = await test.Act(client, static call =>
        {
            call.Records.Of<Weapon>(call.Player.Id).ForEach(call.Records.Remove);
            return Armoury.Add(call, forAnybody, 1)[0].Id;
        });
        var (becca, dorgan) = ((int)Unit(client, Becca)["id"]!, (int)Unit(client, Dorgan)["id"]!);
        // The weapon stands in Dorgan's set but is not equipped by this.
        await client.Post(
            "weapons/setting_presets",
            new { unit_id = dorgan, weapon_infos = new[] { new { weapon_id = shield, position = 1 } } }
        );

        // Becca comes first in unit_ids. She gets the weapon when sets do not count and must leave
        // it to Dorgan when they do.
        var asked = new { unit_ids = (int[])[becca, dorgan], is_prefer_weapon_preset = prefersSets };
        var chosen = (await client.Post("weapons/recommend", asked))["equipped_weapons"]!;

        int owner = bearer == Becca ? becca : dorgan;
        Assert.Equal(owner, (int)chosen.Single(weapon => (int)weapon["id"]! == shield)["unit_id"]!);
    }

    [Fact]
    public async Task What_is_drawn_onto_a_weapon_waits_for_the_players_word()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var weapon = Weapon(client, (int)Unit(client, Becca)["id"]!);
        var old = (string?)weapon["weapon_passive_abilities"]![0]!["passive_ability_code"];
        // Position counts from 0 here and matches the index in weapon_passive_abilities, whereas
        // the equip requests in the tests above use 1 for the first place.
        var slot = new
        {
            weapon_id = weapon["id"],
            position = 0,
            item_code = "code_item_1150_0001",
        };
        var drawn = (await client.Post("passive_weapons/pick", slot))["weapon_passive_ability"]!;
        // The draw answers with the old ability still in place and the new one beside it as
        // selected_passive_code.
        Assert.Equal(old, (string?)drawn["passive_ability_code"]);
        // An ability other than the one drawn cannot be chosen, and the refusal must not use up
        // the draw, which is confirmed next.
        await client.Refused(
            "passive_weapons",
            new
            {
                weapon_id = weapon["id"],
                position = 0,
                ability_code = "code_passive_ability_0001_01",
            }
        );
        await client.Post(
            "passive_weapons",
            new
            {
                weapon_id = weapon["id"],
                position = 0,
                ability_code = drawn["selected_passive_code"],
            }
        );
        await client.LogIn("device");
        // Looked up anew after the login, because the token in weapon still shows the ability from
        // before.
        var now = Weapon(client, (int)Unit(client, Becca)["id"]!)["weapon_passive_abilities"]![0]!;
        Assert.Equal((string?)drawn["selected_passive_code"], (string?)now["passive_ability_code"]);
    }

    [Fact]
    public async Task Parties_are_kept_under_a_name()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Three units and a 0 for the empty fourth place; the 0 is not among the units that come
        // back.
        var units = client.State["units"]!.Take(3).Select(unit => (int)unit["id"]!).Append(0).ToArray();
        // Clients count on over those that were deleted.
        const int number = 250;
        await client.Ask("party_preset/register_party", Preset(number));
        await Rename("灯り組");
        var kept = (await client.Ask("party_preset/get_preset_party_info", new { preset_kind = 0 })).Expect();
        var row = Assert.Single(kept);
        // Leader index 2 is sent inside leader_indexes and returned as a plain leader_index; the
        // party has 3 units, not 4.
        Assert.Equal(("灯り組", 2, 3), ((string)row["party_name"]!, (int)row["leader_index"]!, row["party_units"]!.Count()));

        await Rename("");
        kept = (await client.Ask("party_preset/get_preset_party_info", new { preset_kind = 0 })).Expect();
        Assert.Equal("", (string)Assert.Single(kept)["party_name"]!);

        // Ninety-nine more, together with number 250, make 100 presets.
        for (int i = 1; i < 100; i++)
            (await client.Ask("party_preset/register_party", Preset(i))).Expect();
        // The limit is on how many there are and not on the number they bear: 250 was accepted,
        // while 100 is refused as the hundred-and-first.
        Assert.Equal("編成セットは、100件までです。", await client.Refused("party_preset/register_party", Preset(100)));
        // Those that are there can be laid out anew.
        (await client.Ask("party_preset/register_party", Preset(number))).Expect();

        // Renames the one preset that the test registered first.
        Task Rename(string name) =>
            client.Post(
                "party_preset/change_preset_name",
                new
                {
                    preset_kind = 0,
                    party_preset_id = number,
                    preset_name = name,
                }
            );

        // Uses the same units and leader for any number, so presets differ in their number alone.
        object Preset(int id) =>
            new
            {
                preset_kind = 0,
                party_preset_id = id,
                unit_ids = units,
                leader_indexes = new[] { new Dictionary<string, int> { ["0"] = 2 } },
            };
    }
}
