/*
 * Plays alliance hunts on a server running inside the test, partly over the routes a client calls
 * and partly by reaching into its records with test.Act. A hunt goes from gathering a required
 * item to striking the beast, then to spoils handed out as presents and a day of rest. Tests that
 * don't care for the gathering write the status onto the Hunt record themselves and go straight to
 * the strike. Hours and days pass by moving test.Time. Replies carry both the hunt's status and a
 * next_status that tells a player once what has changed, so the order in which players ask
 * matters.
 */
using LocalServer.Guilds;
using LocalServer.Items;
using LocalServer.Presents;
using LocalServer.Tests.Battles;
using LocalServer.Tests.Realtime;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Guilds;

public class HuntTests
{
    /// <summary>
    /// Two members race to fill one requirement. What was really taken is read from the stock they
    /// have left, since the replies to the two requests say nothing certain about who came first.
    /// </summary>
    [Fact]
    public async Task All_that_several_supply_counts_once_and_nobody_gives_more_than_is_missing()
    {
        await using var test = await TestServer.Start();
        using var first = await test.LogIn("first");
        using var second = await test.LogIn("second");
        var guild = (int)(await GuildTests.Found(first, "蜂蜜の会"))["id"]!;
        await second.Post($"guilds/{guild}/join");
        var row = await test.Act(first, call => Hunting.Of(call).Row);
        var (item, required) = (row.Text("required_item_code"), row.Number("required_item_num"));
        // Only the difference is put in, so both hold exactly twice the requirement whatever they
        // began with. If 50 were required and one had 8, he would get 92 more and hold 100.
        foreach (var client in (TestClient[])[first, second])
            await test.Act(client, call =>
                Inventory.Put(call.Records, call.Player.Id, item, 2 * required - Inventory.Count(call, item), call.Now)
            );
        // The listener has to be subscribed before anything is supplied, or the message sent at
        // the moment of filling would be gone before it is awaited below.
        using var listener = await TestListener.Greet(test.Server.Address);
        await listener.Subscribe((string)second.Player["player_ch"]!);
        await listener.Subscribe(GuildBook.Channel(guild));
        Assert.Equal(0, (int)(await second.Get("huntings"))["next_status"]!);

        // Both want to give the rest at the same moment.
        await Task.WhenAll(
            first.Post("huntings/supply", new { amount = required - 10 }),
            second.Post("huntings/supply", new { amount = required - 10 })
        );
        // Together they offer 2 * required - 20, and only what is missing may be taken. If 50 were
        // required, they would offer 80 out of 200, 50 would go and 150 remain. Taking both offers
        // whole would leave 120.
        Assert.Equal(
            4 * required - required,
            await test.Act(first, call => Inventory.Count(call, item)) + await test.Act(second, call => Inventory.Count(call, item))
        );
        Assert.Contains("そろいました", await first.Refused("huntings/supply", new { amount = 1 }));
        var news = (await listener.Delivery(GuildBook.Channel(guild)))["data"]!;
        Assert.Equal("new_hunting_message", (string?)news["command_type"]);
        // The status has moved on to 2, and one of the two is told so as news.
        Assert.Equal((2, 2), Status(await Look(first, second)));
        // By now the first has either filled it himself or been told within Look, so the status
        // stays 2 but there is no news left for him.
        Assert.Equal((2, 0), Status(await first.Get("huntings")));
    }

    [Fact]
    public async Task What_several_strike_adds_up_and_the_spoils_are_everybodys_once()
    {
        await using var test = await TestServer.Start();
        using var first = await test.LogIn("first");
        using var second = await test.LogIn("second");
        var guild = (int)(await GuildTests.Found(first, "早寝の会"))["id"]!;
        await second.Post($"guilds/{guild}/join");
        await first.Get("huntings");
        // Skips the gathering by setting the status, and takes the id and both strengths along,
        // because the strikes below are reckoned from the full values.
        var (id, hp, barrier) = await test.Act(first, call =>
        {
            var hunt = Hunting.Of(call).Hunt;
            (hunt.Status, hunt.Since) = (HuntStatus.Hunting, call.Now);
            return (hunt.Id, hunt.Hp, hunt.BarrierHp);
        });
        // None of these strikes is meant to fell the beast alone. With hp at 10,000 they are worth
        // 9,900, 9,500 and 1,000: the second brings the sum past hp, and the third, still naming
        // the same hunt, must not bring the spoils again.
        await test.Act(first, call => Hunting.Of(call).Strike(id, hp - 100, barrier));
        await test.Act(second, call => Hunting.Of(call).Strike(id, hp - 500, barrier - 7));
        await test.Act(second, call => Hunting.Of(call).Strike(id, 1000, 0));
        Assert.Equal((3, 3), Status(await first.Get("huntings")));
        // The whole sequence of item codes is compared with the rewards in the masters, so a
        // missing item, a second set or another order would fail. Both members are checked, as
        // both struck.
        foreach (var client in (TestClient[])[first, second])
            Assert.Equal(
                test.Server.World.Masters.Get("hunting_masters", await test.Act(client, call => Hunting.Of(call).Hunt.Code))
                    .Parts("reward_item_masters")
                    .Select(item => item.Text("item_code")),
                await test.Act(client, call =>
                    call.Records.Of<Present>(call.Player.Id)
                        .Where(present => present.Subject.StartsWith("同盟の討伐", StringComparison.Ordinal))
                        .Select(present => present.AttachCode)
                        .ToList()
                )
            );

        // Joins a minute after the beast fell. He sees the alliance's hunts but gets nothing for a
        // hunt that was over before he came.
        using (var late = await test.LogIn("late"))
        {
            test.Time.Advance(60);
            await late.Post($"guilds/{guild}/join");
            await late.Get("huntings");
            Assert.DoesNotContain(await test.Act(late, call => call.Records.Of<Present>(call.Player.Id)), static present =>
                present.Subject.StartsWith("同盟の討伐", StringComparison.Ordinal)
            );
        }

        // A day of rest, in which the next one announces itself.
        var next = await first.Get("huntings");
        // The first was told of the kill above, so this reply already shows the following hunt:
        // status 1, no news, and a time from which it can be hunted. Until then supplies are
        // refused, and after 24 hours that time is gone from the reply.
        Assert.Equal((1, 0), Status(next));
        Assert.NotNull((string?)next["next_huntable_at"]);
        await first.Refused("huntings/supply", new { amount = 1 });
        test.Time.Advance(24 * 3600);
        Assert.Null((string?)(await first.Get("huntings"))["next_huntable_at"]);
    }

    /// <summary>Nobody goes from one alliance to the next for the spoils of each.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public async Task Whoever_joins_in_the_middle_has_to_help_and_hunts_with_one_alliance_at_a_time(bool helps, int parts)
    {
        // The two cases differ only in whether the guest supplies anything. If he does, he does so
        // in both alliances, and still a single part is expected in the end, not two.
        await using var test = await TestServer.Start();
        using var guest = await test.LogIn("guest");
        // Both alliances have their hunt before the guest joins either of them, and the minute
        // that passes below puts his joining after its beginning.
        TestClient[] owners = [await test.LogIn("first"), await test.LogIn("second")];
        foreach (var owner in owners)
        {
            await GuildTests.Found(owner, "早寝の会");
            await owner.Get("huntings");
        }
        foreach (var owner in owners)
        {
            test.Time.Advance(60);
            var hunt = await test.Act(owner, call => Hunting.Of(call).Hunt);
            await guest.Post($"guilds/{hunt.GuildId}/join");
            await guest.Get("huntings");
            if (helps)
            {
                // He needs the item in hand before he can supply it. A single one is enough to
                // count as help.
                await test.Act(guest, call =>
                    Inventory.Put(call.Records, call.Player.Id, Hunting.Of(call).Row.Text("required_item_code"), 1, call.Now)
                );
                await guest.Post("huntings/supply", new { amount = 1 });
            }
            // Strikes with the full hp and barrier, so one blow fells the beast. This relies on
            // repeated calls of Hunting.Of within one call giving the same hunt, otherwise the
            // status set first would not be there for the strike.
            await test.Act(owner, call =>
            {
                Hunting.Of(call).Hunt.Status = HuntStatus.Hunting;
                Hunting.Of(call).Strike(hunt.Id, hunt.Hp, hunt.BarrierHp);
            });
            // Nobody is told of spoils that are not his.
            var hasPart = helps && owner == owners[0];
            // Only the first alliance's kill is news to a guest who helped. In the second he has
            // helped as well, but his part in the first hunt stands in the way, so he is told 0.
            Assert.Equal(hasPart ? HuntStatus.Hunted : 0, (HuntStatus)(int)(await guest.Get("huntings"))["next_status"]!);
            // He has to leave before he can join the next alliance. The owners are held in an
            // array without a using, so they are disposed of here as the loop is done with them.
            await guest.Post($"guilds/{hunt.GuildId}/quit");
            owner.Dispose();
        }
        Assert.Equal(parts, await CountSpoils(test, guest));
    }

    [Fact]
    public async Task Whoever_founds_one_alliance_after_the_other_rests_between_two_hunts_as_all_do()
    {
        await using var test = await TestServer.Start();
        using var owner = await test.LogIn();
        // The second number is the running total after that round. The first kill counts, the
        // second comes without any rest and adds nothing, and the third comes 24 hours later and
        // brings the total to 2.
        foreach (var (hours, parts) in ((int, int)[])[(0, 1), (1, 1), (24, 2)])
        {
            test.Time.Advance(hours * 3600);
            var guild = (int)(await GuildTests.Found(owner, "早寝の会"))["id"]!;
            await test.Act(owner, static call =>
            {
                var hunt = Hunting.Of(call).Hunt;
                hunt.Status = HuntStatus.Hunting;
                Hunting.Of(call).Strike(hunt.Id, hunt.Hp, hunt.BarrierHp);
            });
            // Ends the alliance so that the same owner can found another in the next round. The
            // rest must therefore hang on the player too, since the new alliance has no past of
            // its own.
            await owner.Post($"guilds/{guild}/deactivate");
            Assert.Equal(parts, await CountSpoils(test, owner));
        }
    }

    /// <summary>
    /// The beast is not struck here at all; the alliance ends while items are still being gathered.
    /// </summary>
    [Fact]
    public async Task What_no_beast_has_heard_of_goes_back_to_its_givers_when_the_alliance_ends()
    {
        await using var test = await TestServer.Start();
        using var owner = await test.LogIn("owner");
        using var member = await test.LogIn("member");
        var guild = (int)(await GuildTests.Found(owner, "早寝の会"))["id"]!;
        await member.Post($"guilds/{guild}/join");
        var item = await test.Act(owner, static call => Hunting.Of(call).Row.Text("required_item_code"));
        // The owner gives twice, with the member in between, so that the return has to add up
        // gifts by giver: 5 + 2 = 7 for him and 3 for the member.
        foreach (var (client, amount) in new[] { (owner, 5), (member, 3), (owner, 2) })
        {
            await test.Act(client, call => Inventory.Put(call.Records, call.Player.Id, item, amount, call.Now));
            await client.Post("huntings/supply", new { amount });
        }

        await owner.Post($"guilds/{guild}/deactivate");

        // Sums the amounts over all presents with that item, so it makes no difference whether the
        // 7 come back as one present or as two.
        foreach (var (client, amount) in new[] { (owner, 7), (member, 3) })
            Assert.Equal(
                amount,
                await test.Act(client, call =>
                    call.Records.Of<Present>(call.Player.Id)
                        .Where(present => present.AttachCode == item)
                        .Sum(static present => present.AttachNum)
                )
            );
    }

    [Fact]
    public async Task Residents_hunt_by_themselves_for_two_to_four_days()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var days = new List<double>();
        // Goes through the alliances that the masters bring along. The client joins none of them,
        // so whatever happens to their hunts happens without a player.
        foreach (var guild in test.Server.World.Masters.All("guild_masters"))
        {
            // Keeps the time before the first Follow, from which the length of the hunt is
            // counted.
            var begun = await test.Act(client, call =>
                (call.Now, Id: call.Records.All<Guild>().Find(own => own.Code == guild.Text("code"))!.Id)
            );
            await test.Act(client, call => Hunting.Follow(call, begun.Id));
            HuntStatus status;
            do
            {
                // Moves on by a quarter of a day and lets the hunt catch up, until it is found
                // felled. Follow has to run before the record is read, as it brings the hunt up to
                // the present time.
                test.Time.Advance(6 * 3600);
                status = await test.Act(client, call =>
                {
                    Hunting.Follow(call, begun.Id);
                    return call.Records.Find<Hunt>(Hunt.KeyOf(begun.Id))!.Status;
                });
            } while (status != HuntStatus.Hunted);
            // Counts up to Since, which is set together with the status, and not to the moment of
            // looking.
            days.Add(await test.Act(client, call => (call.Records.Find<Hunt>(Hunt.KeyOf(begun.Id))!.Since - begun.Now).TotalDays));
        }
        Assert.All(days, day => Assert.InRange(day, 2, 4));
    }

    [Fact]
    public async Task What_the_others_have_felled_meanwhile_lies_among_his_presents_when_he_comes()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // A code that isn't empty marks an alliance from the masters, whose residents hunt without
        // him.
        var guild = await test.Act(client, call => call.Records.All<Guild>().Find(static own => own.Code.Length > 0)!.Id);
        await client.Post($"guilds/{guild}/join");
        await client.Get("huntings");
        // Residents need four days at most, as the test above requires, so after four and a half a
        // beast has been felled. He only logs in afterwards and does not ask for the hunts, so the
        // presents must be there from the login alone.
        test.Time.Advance(4.5 * 24 * 3600);
        await client.LogIn("device");
        Assert.Contains(await test.Act(client, call => call.Records.Of<Present>(call.Player.Id)), static present =>
            present.Subject.StartsWith("同盟の討伐", StringComparison.Ordinal)
        );
    }

    [Theory]
    [InlineData("code_hunting_0001")]
    [InlineData("code_hunting_0002")]
    [InlineData("code_hunting_0003")]
    public async Task A_battle_takes_from_the_beast_what_it_took_in_the_hall_and_its_fighters_rest(string code)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var units = client.Party;
        // The same order is sent twice: once to fight, and once more below to show that its units
        // are resting.
        var order = await Meet(test, client, code);
        var before = (int)(await client.Get("huntings"))["hunting"]!["enemy_hp"]!;
        var result = await client.FightInHall(test, await client.Post("battles/start", order));
        var hunt = (await client.Get("huntings"))["hunting"]!;
        // At least one point of damage must have been done, and the hp must not drop below zero.
        Assert.InRange((int)hunt["enemy_hp"]!, 0, before - 1);
        // The newest message names the damage with thousands separated: from 12,000 down to 10,500
        // it reads 1,500. The report further down gives the same as a negative change, -1500,
        // summed over the units.
        Assert.Contains($"{before - (int)hunt["enemy_hp"]!:#,0}ダメージ", (string?)hunt["messages"]!.Last!["content"]);
        Assert.Equal(units, hunt["units"]!.Select(fighter => (int)fighter["unit_id"]!));
        // The window after the battle names the same number.
        Assert.Equal((int)hunt["enemy_hp"]! - before, result["battle_report"]!["take"]!.Sum(unit => (int)((JProperty)unit).Value));
        Assert.Contains("休みます", await client.Refused("battles/start", order));
        test.Time.Advance(24 * 3600);
        Assert.Empty((await client.Get("huntings"))["hunting"]!["units"]!);
    }

    /// <summary>Whoever sees that it goes badly could otherwise begin anew with the same ones.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Fighters_have_had_their_turn_also_when_their_battle_is_left(bool endsGame)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var order = await Meet(test, client, "code_hunting_0001");
        await client.Post("battles/start", order);

        // Two ways out of a running battle: logging in again, where the reply says that the battle
        // left behind has made its fighters rest, or giving up. Both must leave the party listed
        // as having fought.
        if (endsGame)
            Assert.True((bool)(await client.LogIn("device"))["left_battle_rests"]!);
        else
            await client.Post("battles/surrender");

        Assert.Equal(client.Party, (await client.Get("huntings"))["hunting"]!["units"]!.Select(static fighter => (int)fighter["unit_id"]!));
        Assert.Contains("休みます", await client.Refused("battles/start", order));
    }

    [Fact]
    public async Task Those_who_get_at_the_barrier_are_recommended_while_it_stands()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await GuildTests.Found(client, "障壁の会");
        // The element that the barrier is weak to comes from the boss of whichever hunt this
        // alliance got, so the test doesn't depend on which one it is.
        var (code, element) = await test.Act(client, call =>
            (Hunting.Of(call).Hunt.Code, Hunting.Of(call).Boss.Number("attribute_barrier_kind"))
        );

        int before = await CountRecommended();
        await test.Act(client, call => Hunting.Of(call).Hunt.BarrierHp = 0);
        // The second count is taken here, after the barrier was set to zero. The first must be
        // higher by at least one: if 4 units of the element are recommended now, there must have
        // been 5 or more before.
        Assert.InRange(before, await CountRecommended() + 1, 12);

        // Counts units of the barrier's element over all recommended parties together. The request
        // leaves every filter open, so the difference can come only from the state of the hunt.
        async Task<int> CountRecommended()
        {
            var parties = await client.Ask(
                "parties/recommend",
                new
                {
                    kind = 3,
                    kind_code = code,
                    main_attribute_kind = -1,
                    attribute_kinds = (int[])[10, 11, 12, 20, 21, 30, 31],
                    group_kind = -1,
                    is_special_effect = false,
                }
            );
            return ((JArray)parties.Expect())
                .SelectMany(static party => party["party_units"]!)
                .Count(unit =>
                    test.Server.World.Masters.Get("unit_masters", (string)unit["unit_code"]!).Number("attribute_kind") == element
                );
        }
    }

    /// <summary>The client's alliance has found the beast.</summary>
    /// <returns>What sends his party to it.</returns>
    private static async Task<object> Meet(TestServer test, TestClient client, string code)
    {
        await GuildTests.Found(client, "三戦の会");
        await test.Act(client, call =>
        {
            var begun = Hunting.Of(call).Hunt;
            // Hunts are found by a key made from the alliance's id, so the one already begun has
            // to go before another for the same alliance is added. That is how a test gets the
            // beast it names.
            call.Records.Remove(begun);
            call.Records.Add(
                new Hunt
                {
                    GuildId = begun.GuildId,
                    Code = code,
                    Status = HuntStatus.Hunting,
                    BegunAt = call.Now,
                    Since = call.Now,
                    CountedUntil = call.Now,
                    // Where small ones begin to heal themselves: what the others took from a beast must not come back.
                    Hp = Hunting.BossOf(call.Masters, call.Masters.Get("hunting_masters", code)).Number("max_hp") / 5 * 2,
                }
            );
        });
        return new
        {
            code,
            party_kind = (int)PartyKind.Hunt,
            unit_ids = client.Party,
        };
    }

    /// <summary>In how many hunts he has had a part.</summary>
    private static Task<int> CountSpoils(TestServer test, TestClient client) => test.Act(client, call =>
        {
            // A hunt brings one present for each reward item, so presents divided by items gives
            // hunts: 6 presents at 3 items make 2. The division drops remainders, so an incomplete
            // set would not count as a hunt.
            var hunted = call.Masters.Get("hunting_masters", Hunting.RowAt(call.Masters, call.Now).Text("code"));
            return call.Records.Of<Present>(call.Player.Id)
                    .Count(present => present.Subject.StartsWith("同盟の討伐", StringComparison.Ordinal))
                / hunted.Parts("reward_item_masters").Count();
        });

    private static async Task<JObject> Look(TestClient first, TestClient second)
    {
        // Both are asked, which uses up the news for either. A test that calls this can't expect
        // the same news from a later request.
        var (one, other) = (await first.Get("huntings"), await second.Get("huntings"));
        // Whoever has filled it has seen it; the other has not.
        return (int)one["next_status"]! != 0 ? one : other;
    }

    /// <summary>
    /// The hunt's status now, and the status the asking player is being told of for the first time,
    /// 0 when there is no news.
    /// </summary>
    private static (int, int) Status(JObject reply) => ((int)reply["hunting"]!["status"]!, (int)reply["next_status"]!);
}
