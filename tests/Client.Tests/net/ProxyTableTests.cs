/*
 * Checks the client's proxies against a scripted server: what each call sends, and what the caller
 * is told or the session holds afterwards. Most of this is a table, in which a row pairs one call
 * with the request the server must hear, the reply it gives and the value expected at the end. The
 * theory over that table connects, sets the reply, makes the call and plays frames until both have
 * come. The tests after it go into refusals, debug parties, server addresses, encrypted replies
 * and lines that break. Where the scripted server is used, Connect comes first, because it turns
 * the client to the server's address.
 */
using LocalServer.Tests;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.net;

/// <summary>How each request goes out, and what becomes of its reply.</summary>
public class ProxyTableTests : GameTest
{
    /// <param name="Call">Gets the proxies, and whom to tell what came back.</param>
    /// <param name="Asked">What the server hears.</param>
    /// <param name="Told">What the caller gets, or what the session holds then.</param>
    private sealed record Case(Action<AppProxy, Action<object?>> Call, string Asked, string Reply, object? Told);

    /// <summary>
    /// Asked is compared as one whole text, so the method, the path, the order of the keys and the
    /// escapes all count: the two units of the friends' room must appear as
    /// unit_ids%5B%5D=11&amp;unit_ids%5B%5D=12, before the code. A Told of null, as for the room
    /// that has filled up, means that the callback must not run with a value, since the theory
    /// starts from null. Tuples are compared by value, so one row can check several results at
    /// once.
    /// </summary>
    private static readonly Dictionary<string, Case> cases = new()
    {
        ["a title"] = new(
            (api, told) => api.titleProxy.Set("t1", () => told(App.core.playerVO.title_code)),
            """POST /api/titles/set_title.json {"title_code":"t1"}""",
            "{}",
            "t1"
        ),
        ["a stamp in an empty text"] = new(
            (api, told) => api.messageProxy.Create("", MessageVO.Kinds.Guild, guildID: 4, stampName: "s", callback: () => told(1)),
            """POST /api/messages.json {"message":{"content":"","kind":2,"guild_id":4,"stamp_name":"s"}}""",
            "{}",
            1
        ),
        ["stamps in their places"] = new(
            (api, told) =>
                api.stampEditProxy.UpdateEditStampList([new(3, "x")], _ => told(string.Join(' ', App.core.editStampVOList!.Values))),
            """POST /api/chat_stamp_favorites/update_stamp_edit_list.json {"update_stamps":[{"element":3,"stamp_name":"x"}]}""",
            """[{"player_id":1,"element":3,"stamp_name":"x"},{"element":9,"stamp_name":"y"},{"stamp_name":"z"}]""",
            "x y"
        ),
        ["a room for friends"] = new(
            (api, told) =>
                api.matchingProxy.Create("q", [11, 12], [], "", null, null, 0, room => told((room.id, App.core.currentMatchingVO!.id))),
            "POST /api/matchings.json unit_ids%5B%5D=11&unit_ids%5B%5D=12&code=q",
            """{"id":7}""",
            (7, 7)
        ),
        ["a room without a phrase"] = new(
            (api, told) => api.matchingProxy.SecretKeyCheck(null, () => told("open to all")),
            """POST /api/matchings/secret_key_check.json {"secret_key":null}""",
            "{}",
            "open to all"
        ),
        ["a room that has filled up"] = new(
            (api, told) => api.matchingProxy.QuickJoin(7, [11], [], _ => told("in")),
            "POST /api/matchings/7/quick_join.json unit_ids%5B%5D=11",
            "{}",
            null
        ),
        ["a payment that was given up on the card page"] = new(
            (api, told) => api.sbpsProxy.GetSbpsPaymentStatus(status => told(status), _ => told("paid")),
            "GET /api/payment_shops/display_sbps_purchased_items",
            """{"status":304}""",
            304
        ),
        ["a purchase by the form of the server's page"] = new(
            (api, told) => api.paymentShopProxy.CreatePayment("p", 2, reply => told((int?)reply["status"])),
            """POST /api/payment_shops/create_payment.json {"utf8":"✓","payment_shop_code":"p","age_type":"2","commit":"購入","os_type":2}""",
            """{"status":0}""",
            0
        ),
        ["a purchase at the PC store that is asked for first"] = new(
            (api, told) =>
            {
                // This purchase takes no arguments of its own. Shop, age and callback are written
                // into the info that the proxy keeps, and this has to happen before the request is
                // prepared, or they could not appear in the body and nobody would be told.
                var asked = api.paymentShopProxy.LastPreparePaymentInfo;
                (asked.shop_code, asked.age_type, asked.callback) = ("p", 2, reply => told((int?)reply["status"]));
                // The info is cleared straight after this call, before the test has played another
                // frame. The row still expects 101, so the callback has to outlive the clearing.
                api.paymentShopProxy.PreparePaymentVantor();
                api.paymentShopProxy.ClearLastPrePayment();
            },
            """POST /api/vtg/prepare_payment.json {"viewer_id":"","onetime_token":"","age_type":2,"shop_code":"p"}""",
            """{"status":101}""",
            101
        ),
        ["places on both sides of a week"] = new(
            (api, told) => api.rankingProxy.LoadEventRankingResult(10, "now", "-1", results => told(results.Count)),
            "GET /api/rankings/multiple_ranking.json?kind=10&kind_code=now&previous_kind_code=-1",
            """{"present":{"self_ranking":null,"count":1,"rankings":[],"self_rankings":[{"rank":3}]},"previous":null}""",
            1
        ),
        ["damage beyond what fits into a number"] = new(
            (api, told) => api.rankingProxy.TotalDamageRankingsTop("q", (_, result) => told(result.rankings[0].total_damage)),
            "GET /api/total_damage_rankings.json?quest_code=q",
            """{"rankings":[{"total_damage_to_s":"9000000000","ranking_members_as_json":null}]}""",
            9_000_000_000
        ),
        ["rivals of whom one is missing"] = new(
            (api, told) => api.pvpProxy.GetRivalList((wins, rate) => told((wins, rate, api.pvpProxy.pvpRivalList.Count)), "top.json", "e"),
            """POST /api/pvp_events/top.json {"event_code":"e"}""",
            """{"rivals":{"player1":{"id":1,"unit":[]},"player3":{"id":3,"unit":[]}},"win_count":"2","player_rate":1500}""",
            (2, 1500, 2)
        ),
        ["a boss whom others have hurt"] = new(
            (api, told) =>
                api.worldBossProxy.UpdateEnemyAndLoadSelfRanking(new WorldBossMasterVO { code = "b" }, (all, best) => told((all, best))),
            "GET /api/world_boss/world_boss_information.json?world_boss_code=b",
            """{"enemies":null,"attackable_count":3,"self_ranking":[5,null]}""",
            (-1, 5)
        ),
        ["a guild with its members"] = new(
            (api, told) => api.guildProxy.Load(4, guild => told((guild.name, guild.guild_member_vos[0].player_vo.name))),
            "GET /api/guilds/4.json",
            """{"id":4,"name":"夜番","members":[{"role":1,"player_info":{"id":2,"name":"ベッカ"}}]}""",
            ("夜番", "ベッカ")
        ),
        ["a member whom the list doesn't know yet"] = new(
            (api, told) =>
                api.guildProxy.Kick(new GuildVO { id = 4, member_count = 3 }, 9, guild =>
                    told((guild.member_count, guild.guild_member_vos.Count))
                ),
            """POST /api/guilds/4/kick.json {"player_id":9}""",
            "{}",
            (2, 0)
        ),
        ["places for skills, of which none is to be had"] = new(
            (api, told) => api.activeAbilityProxy.Unlock(new UnitVO { id = 5, grade = 99 }, places => told(places.Count)),
            """POST /api/active_abilities/unlock.json {"unit_id":5}""",
            "{}",
            0
        ),
        ["a hunt that rests"] = new(
            (api, told) => api.huntingProxy.Load((hunt, next) => told((hunt.status, next, hunt.inCoolTime))),
            "GET /api/huntings.json",
            """{"hunting":{"status":1,"messages":null},"next_status":null,"next_huntable_at":"2026/12/24 05:00:00"}""",
            (1, 0, true)
        ),
        ["a bingo card"] = new(
            (api, told) =>
                api.bingoProxy.LoadBingos((cards, gifts, _) => told((cards[0].completed_at.Year, cards[0].cells[0].IsSeen(), gifts.Count))),
            "GET /api/bingos.json",
            """{"bingos":[{"bingo_code":"b","completed_at":"2026/12/24 05:00:00","cells":[{"row":1,"seen_at":null}]}],"reward_items":[null,{"amount":2}],"next_bingo_badge":false}""",
            (2026, false, 1)
        ),
        ["packs of cards"] = new(
            (api, told) =>
                api.memorialCardProxy.PackOpen(new ItemMasterVO { code = "p", kind_code = "g" }, 2, packs =>
                    told(string.Join(' ', packs["1"]))
                ),
            """POST /api/gachas/open_pack.json {"gacha_code":"g","count":2}""",
            """{"each_result":{"0":["a"],"1":["b","c"]}}""",
            "b c"
        ),
        ["a goal that brings experience"] = new(
            (api, told) =>
                api.achievementProxy.Complete(new AchievementVO { id = 5 }, reward =>
                    told((reward.event_rewards!.Count, App.core.playerVO.rank_exp))
                ),
            """POST /api/achievements/5/complete.json {"is_memorial":false}""",
            """{"rank":3,"rank_exp":77,"event_rewards":[null,[{"units":[]}]],"reward_items":[]}""",
            (1, 77)
        ),
        ["the only ranking of an event's tower"] = new(
            (api, told) =>
                api.rankingProxy.LoadRankingEventTower(new() { kind = 4, code = "c" }, "t", 2, result => told(result.rankings[0].rank)),
            "GET /api/rankings.json?kind=4&kind_code=t&count=2",
            """{"self_ranking":null,"count":2,"rankings":[{"rank":7}]}""",
            7
        ),
        ["a room as a whole"] = new(
            (api, told) =>
                api.gardenProxy.Save(
                    new()
                    {
                        id = 3,
                        objects = [],
                        units = [new() { unit_id = 8 }],
                    },
                    () => told("saved")
                ),
            """POST /api/gardens.json {"garden_id":3,"garden_objects":[],"garden_units":[{"unit_id":8}]}""",
            "{}",
            "saved"
        ),
        ["the next place for a skill"] = new(
            (api, told) =>
            {
                // A unit that the session already holds is changed here, so the row sees what the
                // proxy does to that very object.
                var unit = App.core.unitVOs[0];
                // The reply is empty, so it names no place and the client has to find it. With 1
                // and 3 open the row expects the gap, 2, and not 4, and expects it at the end of
                // the list: "1 3 2".
                unit.unlocked_active_ability_positions = [1, 3];
                // The id is fixed because it is part of the expected body, where it must read
                // "unit_id":6.
                unit.id = 6;
                // The callback reads the list from the unit and ignores its argument, so the list
                // must already be changed when the callback runs.
                api.activeAbilityProxy.UnlockByItem(unit, "code_item_0010_0003", _ =>
                    told(string.Join(' ', unit.unlocked_active_ability_positions))
                );
            },
            """POST /api/active_abilities/unlock_by_item.json {"unit_id":6,"item_code":"code_item_0010_0003"}""",
            "{}",
            "1 3 2"
        ),
        ["an avatar that is taken off"] = new(
            (api, told) =>
            {
                // The unit gets the id that is handed to ResetAvatar and that the reply names, and
                // an avatar other than 0, so that the 0 expected at the end can only come from the
                // call.
                var unit = App.core.unitVOs[0];
                (unit.id, unit.avatar_id) = (6, 3);
                // The reply holds the id and no avatar. The unit taken before the call is read
                // again in the callback, so the change must reach that object and not just a new
                // one.
                api.avatarProxy.ResetAvatar(6, () => told(unit.avatar_id));
            },
            """POST /api/avatars/unequip {"unit_id":6}""",
            """{"id":6}""",
            0
        ),
        ["a sold weapon in the set of somebody who does not carry it"] = new(
            (api, told) =>
            {
                // Only the id of the weapon is handed to the sale, never the unit, so the proxy
                // itself has to find the sets in which the weapon lies.
                var unit = App.core.unitVOs[0];
                // Two presets show that just the sold weapon goes: after the sale of 7 the one
                // with 8 must remain. Single throws if both are left or none is, so the row checks
                // the count as well as the id.
                unit.weapon_presets = [new WeaponPresetVO(7, 1), new WeaponPresetVO(8, 2)];
                api.weaponProxy.SellWeapons([7], () => told(unit.weapon_presets.Single().weapon_id));
            },
            """POST /api/weapons/sell.json {"ids":[7]}""",
            "{}",
            8
        ),
        ["no stories at all"] = new(
            (api, told) => api.storyProxy.GetStoryCodes(codes => told(codes.Count)),
            "GET /api/stories/story_codes.json",
            "[]",
            0
        ),
        ["a tale that belongs to no quest"] = new(
            (api, told) =>
            {
                // The player may have quests from the sample login, so the row tells the
                // difference and not the count. A reply whose quest is null must add nothing, not
                // even an empty entry, which gives 0.
                int before = App.core.playerVO.quests.Count;
                // The callback must run although quest and both stories are null; otherwise told
                // stays null, which is not equal to 0.
                api.questProxy.StartStroyOnlyQuest("q", () => told(App.core.playerVO.quests.Count - before));
            },
            """POST /api/quests/story_only.json {"code":"q"}""",
            """{"quest":null,"before_story":null,"after_story":null,"rewards":[]}""",
            0
        ),
        ["somebody on his way to the camp"] = new(
            (api, told) => api.trainingCampProxy.StartTrainingCamp("c", [1, 2], 0, callback: party => told(party.id)),
            """POST /api/training_camps/start.json {"code":"c","unit_ids":[1,2],"time_saving_item_code":null}""",
            """{"id":9}""",
            9
        ),
        ["icons, and something new to read"] = new(
            (api, told) => api.miniIconProxy.GetMiniIcons(icons => told(icons.Count)),
            "GET /api/mini_icons/home_icons.json",
            """{"latestPublishDate":"","icons":[{"id":"1"}]}""",
            1
        ),
    };

    /// <summary>
    /// The theory is given names and not the cases themselves, because a case holds a delegate,
    /// which xUnit cannot serialize. With a plain text each row is listed and can be run by itself.
    /// </summary>
    public static TheoryData<string> Names => [.. cases.Keys];

    /// <summary>
    /// xUnit creates the class anew for each test, so replies, refusals and recorded requests do
    /// not pass from one test to the next. Leave disposes of it.
    /// </summary>
    private readonly ScriptedServer server = new();

    /// <summary>
    /// Runs one row of the table. The reply has to be in place before the call, since the server
    /// may answer as soon as it is asked.
    /// </summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void Each_request_goes_out_as_the_server_expects_it(string name)
    {
        var (call, asked, reply, expected) = cases[name];
        Connect();
        server.Reply = reply;
        // Starts as null, which is also the expected value of a row whose callback must stay
        // silent. For such a row the comparison in HasEnded holds from the start, and the wait
        // ends by the request and the veil alone.
        object? told = null;
        call(App.proxy, what => told = what);
        // The count of turns is a limit for failures: if the value never comes, the loop runs out
        // after 20,000 turns and the assertions below say what differs, instead of the test
        // hanging.
        for (int i = 0; i < 20_000 && !HasEnded(); i++)
        {
            // A request needs real time, which the sleep gives it, while the game's time is moved
            // by hand. The step is shorter while a request is under way, so that little game time
            // passes during the wait for the reply.
            Frame(ServerRequest.IsAnyUnderway ? 0.001 : 0.005);
            Thread.Sleep(1);
        }
        // The request is checked before the value, because a wrong request is often the cause of a
        // wrong value and is the more useful thing to read first.
        Assert.Equal(asked, server.Asked);
        Assert.Equal(expected, told);

        // Some go out without a veil, and an answer is read beside the main thread.
        bool HasEnded() =>
            server.Asked is not null
            && !ServerRequest.IsAnyUnderway
            && !SceneLoader.Instance.httpConnectionModalIsActive
            && Equals(expected, told);
    }

    /// <summary>
    /// With one refusal the first purchase has to be sent again before the second gets its turn, so
    /// the server hears "a", "a", "b". An order of "a", "b", "a" would fail as well.
    /// </summary>
    [Fact]
    public void Each_purchase_that_the_store_has_put_off_is_told_until_the_server_knows_it()
    {
        Connect();
        server.Refusals = 1;
        App.Instance!.DeferPurchase("a");
        App.Instance!.DeferPurchase("b");
        // Waits for three requests and not two, since the refused one is counted too.
        PlayUntilAsked(3);
        // Takes the last quoted text of each request. A body that ends in :"a"} is split at the
        // quotes into pieces of which the last is } and the one before it a.
        Assert.Equal(["a", "a", "b"], server.AllAsked.Select(asked => asked.Split('"')[^2]));
    }

    /// <summary>
    /// An empty uuid makes the device a new one. Both logins are refused, so the second must still
    /// ask to be registered; if the first attempt had already ended that state, its request would
    /// lack register=True.
    /// </summary>
    [Fact]
    public void A_new_device_registers_until_a_login_has_succeeded()
    {
        Connect();
        LoginID.Instance.uuid = "";
        server.Refusals = 2;
        for (int login = 1; login <= 2; login++)
        {
            App.proxy.userProxy.Login(null);
            // Waits until this login has been heard and has ended, so that the next one starts
            // with the refusal already known.
            PlayUntilAsked(login);
        }
        Assert.All(server.AllAsked, asked => Assert.Contains("register=True", asked));
    }

    /// <summary>
    /// The three debug units carry the party indexes 0, 1 and 0. Units with the same index belong
    /// together in the order of the reply, and the battle counts its parties one higher, which
    /// gives "1: 5 7, 2: 6". Outside a development build the same reply must give no party.
    /// </summary>
    [Theory]
    [InlineData(true, "1: 5 7, 2: 6")]
    [InlineData(false, "")]
    public void Only_developers_fight_with_whom_their_server_names(bool isDevelopmentBuild, string expected)
    {
        SampleGame.LogIn();
        // The player's own choice is emptied, so that the parties compared below are those that
        // the reply names.
        App.core.selectedPartyVOs = [];
        const string unit = "\"unit_code\":\"code_unit_3101_01\",\"player_id\":9,\"index\":0";
        // Two dollar signs make single braces plain JSON, and only the doubled ones around unit
        // are filled in.
        string start = $$"""
            {"battle":{"id":3,"enemy_group_codes":[]},"other_parties":[],"raid_flag":false,"debug_parties":[
            {"id":5,"party_index":0,{{unit}}},{"id":6,"party_index":1,{{unit}}},{"id":7,"party_index":0,{{unit}}}]}
            """;

        App.IsDevelopmentBuild = isDevelopmentBuild;
        App.proxy.battleProxy.ParseBattleStart(JObject.Parse(start), null, isRaid: false, isSpScoreAttack: false);
        // The flag is static and would reach later tests, so it is put back before an assertion
        // can end this one.
        App.IsDevelopmentBuild = false;

        var parties = App.core.currentBattleVO!.battle_partyVOs;
        Assert.Equal(
            expected,
            string.Join(
                ", ",
                parties.Select(static party => $"{party.party_index}: {string.Join(' ', party.unitVOs.Select(static u => u.id))}")
            )
        );
    }

    [Theory]
    [InlineData(false, "https://api.dev.example", "localhost")]
    [InlineData(true, "https://api.dev.example", "dev.example")]
    [InlineData(true, null, "staging.example")]
    public void Developers_see_the_site_of_their_server(bool isDevelopmentBuild, string? api, string expected)
    {
        // The configuration is shared by all tests. The old one is kept, and a fresh one takes its
        // place, so that no host from an earlier login can decide the result.
        var before = ServerConfig.Instance;
        (ServerConfig.Instance, ServerConfig.StagingDomain, App.IsDevelopmentBuild) = (new(), "staging.example", isDevelopmentBuild);
        ServerConfig.Instance.SetConfigFrom(new AccessPointVO { api_host = api!, asset_host = "" });
        // Read into a local while the test's settings still hold, because they are put back before
        // the comparison.
        string domain = ServerConfig.Domain;
        (ServerConfig.Instance, ServerConfig.StagingDomain, App.IsDevelopmentBuild) = (before, null, false);
        Assert.Equal(expected, domain);
    }

    /// <summary>Who keeps the veil until he has the answer must not hide the message that none will come.</summary>
    [Theory]
    [InlineData("2026-12", "2026-12", "おやすみ", false)]
    [InlineData("2026-11", "2026-12", "サーバー情報が更新されています。\nタイトル画面に戻ります。", true)]
    [InlineData(null, "", "サーバー情報が更新されています。\nタイトル画面に戻ります。", true)]
    public void An_encrypted_reply_is_read_with_the_version_that_the_login_has_told(
        string? told,
        string version,
        string expected,
        bool isMessage
    )
    {
        // The server encrypts with the version in the second argument, and the client reads with
        // the one in the first. Only the row in which both are 2026-12 gets its word; a different
        // version, or none on either side, leads to the message and back to the title.
        Connect();
        (server.Reply, server.AssetsVersion) = ("""{"word":"おやすみ"}""", version);
        // Stands for what a login tells. It comes after Connect, which sets up the configuration
        // itself and could otherwise overwrite the version.
        ServerConfig.Instance.SetConfig(new LoginResultVO { assets_version = told! });
        string? word = null;
        // With nonModalHide the caller keeps the veil even after a good reply, which is the state
        // in which a message could be hidden.
        App.loader.GetJSON("/api/word.json", callback: reply => word = (string?)reply["word"], nonModalHide: true);
        PlayUntilAsked(1);
        Play(1);
        Assert.Equal(expected, isMessage ? Find("MainText").Get<Engine.Label>()!.Text : word);
        // The veil must still be there when the word has come, and must be gone when the message
        // is shown, so the two flags always differ.
        Assert.NotEqual(isMessage, SceneLoader.Instance.httpConnectionModalIsActive);
        if (isMessage)
            Expect("CryptographicException. Return to title.");
    }

    /// <summary>
    /// An empty reply is no answer. The callback would show the party as kept, so here it fails the
    /// test if it is called at all, and the player must get the message instead.
    /// </summary>
    [Fact]
    public void A_party_that_was_put_aside_without_an_answer_is_not_shown_as_kept()
    {
        Connect();
        server.Reply = "";
        App.proxy.partyPresetProxy.RegisterParty(new([1], ["a"], new() { [0] = 0 }), PresetKindType.Solo, 0, _ =>
            Assert.Fail("Nothing came.")
        );
        PlayUntilAsked(1);
        Expect("送られてきた情報がおかしいです");
    }

    /// <summary>
    /// Hands the proxy a request that failed without any answer from a server, and checks that it
    /// opens no dialog, as it might for an event that is over.
    /// </summary>
    [Fact]
    public void A_cut_line_is_not_taken_for_the_end_of_an_event()
    {
        SampleGame.LogIn();
        // Port 1 on the own machine normally has no listener, so the connection is refused and no
        // status or body arrives.
        var request = ServerRequest.Start("http://127.0.0.1:1", new Dictionary<string, string>());
        // No frames are played here, so the request has to finish without the game's loop.
        Assert.True(SpinWait.SpinUntil(() => request.isDone, TestServer.LongestWait));
        App.proxy.towerProxy.errorCallBack(request);
        Assert.False(Orvane.SceneController.DialogManager.isOpenAnyDialog);
    }

    /// <summary>
    /// The address is set after the login, so nothing of the login is among the requests that the
    /// server records and the tests count.
    /// </summary>
    private void Connect()
    {
        SampleGame.LogIn();
        ServerConfig.Instance.SetConfigFromDebugInput(server.Address);
    }

    /// <summary>What waits for a minute does not wait for a real one.</summary>
    private void PlayUntilAsked(int times)
    {
        // Waits for the number of requests and also for the last one to end. Without a request
        // each turn moves the game by 0.05, so a minute takes about 1,200 turns, little more than
        // a second if each lasts a millisecond; 10,000 turns are the limit.
        for (int i = 0; i < 10_000 && (server.AllAsked.Count < times || ServerRequest.IsAnyUnderway); i++)
        {
            Frame(ServerRequest.IsAnyUnderway ? 0.005 : 0.05);
            Thread.Sleep(1);
        }
        // A few more frames let the game deal with the last reply before the test looks at the
        // result.
        Play(0.1);
    }

    /// <summary>
    /// The session is static and outlives the test, so the room that some rows leave in it is taken
    /// out for those that follow.
    /// </summary>
    protected override void Leave()
    {
        server.Dispose();
        App.core.currentMatchingVO = null;
        base.Leave();
    }
}
