/*
 * Sends one client call per case to a scripted server whose reply holds only the bare necessities,
 * and compares what the client then knows with the expected value. Each entry of cases joins the
 * reply, that value and Ask, which calls a proxy and hands the outcome to told. The theory logs
 * the sample game in, points the client at the scripted server, runs Ask and plays frames until
 * the outcome fits or the patience ends. Player, Result and Held read the game's shared state at
 * the moment they are used, so many cases take a figure before the call and tell the difference
 * after it.
 */
using Engine;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Proxy;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.Util;
using Orvane.VO;

namespace Client.Tests.net;

/// <summary>
/// Other servers tell what they must and no more. Nothing fails over what the one that comes along tells besides, and no figure is lost that the reply
/// leaves out.
/// </summary>
public class PlainRepliesTests : GameTest
{
    /// <param name="Ask">Gets the proxies, and whom to tell what the player sees then.</param>
    private sealed record Case(string Reply, object? Told, Action<AppProxy, Action<object?>> Ask);

    /// <summary>
    /// The entries are built with the class, before any test has logged in, so the game's state may
    /// be read only inside Ask. Outcomes are compared as objects: the type has to match as well as
    /// the value, so an int 2 is not the text "2", while tuples are equal when their parts are.
    /// </summary>
    private static readonly Dictionary<string, Case> cases = new()
    {
        // The player.
        ["a name"] = new("""{"name":"灯"}""", "灯", static (api, told) => api.playerProxy.UpdateName("灯", () => told(Player.name))),
        ["a force"] = new("""{"group":2}""", 2, static (api, told) => api.playerProxy.SetGroup(() => told(Player.group))),
        ["an age"] = new("""{"age_yaer":1990,"age_months":4}""", 1990, static (api, told) =>
            api.playerProxy.UpdateAge(1990, 4, () => told(Player.age_yaer))
        ),
        ["a lesson with gifts"] = new(
            """{"power":null,"money":500,"key_rings":[],"items":[{"item_code":"code_item_1999_0001","num":2}],"tutorial_masters":[]}""",
            (500, 2),
            static (api, told) =>
            {
                // Kept from before the call, because the 500 and the 2 in the reply are gains on
                // top of what the player has.
                var (money, jam) = (Player.money, Held);
                api.tutorialProxy.Show(202, _ => told((Player.money - money, Held - jam)), () => { });
            }
        ),
        // Battles.
        ["quests that are not fought"] = new(
            """{"player_ap":40,"speed_ticket_results":{"reduce_num":5,"battle_rewards":[{"money":30,"exp":9,"items":[]},{"money":30,"exp":9}]}}""",
            (40, 60, 18, 0, true),
            static (api, told) =>
            {
                // The two rewards add up: 30 and 30 make 60 money, 9 and 9 make 18 experience for
                // the fighter. The supporter gets none, and the player's rank stays where it was
                // because the reply does not mention it.
                var (money, rank, fighter, supporter) = (Player.money, Player.rank_exp, App.core.unitVOs[0], App.core.unitVOs[1]);
                (fighter.job_level, fighter.exp, supporter.exp) = (30, 0, 0);
                // Experience starts from 0, so what is read afterwards is the gain itself.
                api.battleProxy.UseSpeedTicket([fighter.id, 0], [supporter.id], skipped, 2, null, _ =>
                    told((Player.ap, Player.money - money, fighter.exp, supporter.exp, Player.rank_exp == rank))
                );
            }
        ),
        ["a battle that begins"] = new(
            """{"battle":{"battle":{"id":3,"quest_code":"code_quest_main_0101_20","enemy_group_codes":["code_enemy_group_main_0101_20_1"]},"other_parties":[],"raid_flag":false},"ap":50,"bp":3,"ebp":2}""",
            (3, 50, 3),
            static (api, told) =>
            {
                // A party has to be selected before the start, as Start is given none.
                App.core.selectedPartyVOs = [App.core.partyVOs[0]];
                // The battle is looked at one frame after the callback, not within it.
                api.battleProxy.Start(skipped, 0, [], [], false, () =>
                    Utils.NextFrameCall(() => told((App.core.currentBattleVO!.id, Player.ap, Player.bp)))
                );
            }
        ),
        ["a battle that is won"] = new(
            """{"ap":41,"bp":3,"ebp":2,"rank_exp":90000,"won":true,"battle_report":null,"reward":{"money":70,"exp":9}}""",
            (41, 70, 90000, true),
            static (api, told) =>
            {
                // The reply mixes totals and gains: ap 41 and rank_exp 90000 replace the old
                // figures, while the 70 is added to this money.
                int money = Player.money;
                // Has to be there before Finish, whose result is then found in its battleResultVO.
                App.core.currentBattleVO = new();
                api.battleProxy.Finish(null, Take, -1);

                // Runs when Finish is through and enters the result as the next step. The figures
                // are told only after that, so they cover both steps.
                void Take()
                {
                    var result = App.core.currentBattleVO!.battleResultVO;
                    api.battleProxy.UpdateAfterBattleResult(result);
                    told((Player.ap, Player.money - money, Player.rank_exp, result.won));
                }
            }
        ),
        ["missions finished in battle, without their prizes"] = new(
            """{"ap":41,"bp":2,"ebp":2,"won":true,"battle_report":null,"completed_achievements":[{"achievement_code":"new","status":2}]}""",
            true,
            static (api, told) =>
            {
                App.core.currentBattleVO = new();
                // The reply has no reward at all, and the finished mission must still find its way
                // to the player.
                api.battleProxy.Finish(
                    null,
                    () => told(Player.achievements.Exists(static mission => mission is { achievement_code: "new", status: 2 })),
                    -1
                );
            }
        ),
        ["a duel without prizes"] = new(
            """{"ap":41,"bp":2,"ebp":2,"won":true,"battle_report":null,"pvp_master":{"code":"code_pvp_0001"}}""",
            ("code_pvp_0001", 0),
            static (api, told) =>
            {
                App.core.currentBattleVO = new();
                // Marks the battle as a duel before Finish is called. With no reward in the reply
                // the list of prizes must still exist, so its count is 0 and reading it does not
                // throw.
                App.core.selectedPartyKind = (int)PartyVO.KINDS.PVP;
                api.battleProxy.Finish(null, () => told((Result.pvp_master.code, Result.reward.winRewardItemVOs.Count)), 0);
            }
        ),
        ["more weapons than there is room for"] = new(
            """{"battle_report":null,"reward":{"event_rewards":[[{"weapons":[{"id":1,"weapon_code":"w"},{"id":2,"weapon_code":"w"}]}],[{"weapons":[{"id":3,"weapon_code":"w"}]}]]}}""",
            "1",
            static (api, told) =>
            {
                int held = Player.weapons.Count;
                // Leaves room for exactly one more. The reply brings the weapons 1 and 2 in one
                // group and 3 in another, so only 1 may be added.
                Player.max_weapon_count = held + 1;
                App.core.currentBattleVO = new();
                api.battleProxy.Finish(
                    null,
                    () =>
                    {
                        // The check comes after this step, so a weapon too many would show whether
                        // Finish or this call had added it.
                        api.battleProxy.UpdateAfterBattleResult(Result);
                        // New weapons stand at the end of the list, so skipping the old ones
                        // leaves just those that were added, here "1".
                        told(string.Join(' ', Player.weapons.Skip(held).Select(static weapon => weapon.id)));
                    },
                    -1
                );
            }
        ),
        ["a delivery"] = new("""{"quest":{"quest_code":"code_quest_delivery_0102_01"}}""", true, static (api, told) =>
            api.questProxy.Delivery("code_quest_delivery_0102_01", () =>
                told(Player.quests.Exists(static quest => quest.quest_code == "code_quest_delivery_0102_01"))
            )
        ),
        ["the areas of an event"] = new("""[{"area_code":"code_area_main_0101","reward_received_count":"2"}]""", 2, static (api, told) =>
            api.areaProxy.OpenEventArea(() => told(Player.areas.Single().reward_received_count))
        ),
        ["a room whose members are ready"] = new("""{"ready":true}""", "ready", static (api, told) =>
            api.matchingProxy.AllReady(null, () => told("ready"))
        ),
        ["a tower"] = new(
            """{"tower_code":"code_tower_0001","current_step_code":"code_tower_step_0001_01_02","units":[],"chests":[]}""",
            "code_tower_step_0001_01_02",
            static (api, told) => api.towerProxy.EnterTower("code_tower_0001", 10, tower => told(tower.current_step_code))
        ),
        ["a tower of which nobody knows"] = new("{}", "nothing", static (api, told) =>
            api.towerProxy.EnterTower("code_tower_0001", 10, static _ => { }, () => told("nothing"))
        ),
        ["a raid without times"] = new("""{"player_rank":"-"}""", true, static (api, told) =>
            api.rankingProxy.TimeAttackRaidRanking(new QuestMasterVO(), (_, times) =>
                told(times is { rankings: [], player_ranking: null, player_rank: "-" })
            )
        ),
        // What is paid for.
        ["a battle of the arena for gems"] = new("""{"bp":9}""", 2, static (api, told) =>
        {
            // Set so that the change is plain: from 1 the figure has to end at 2, although the
            // reply speaks of 9.
            Player.bp = 1;
            api.paymentShopProxy.BuyBP(() => told(Player.bp));
        }),
        ["a purchase that did not come about"] = new("", null, static (api, told) => api.paymentShopProxy.BuyBP(() => told(Player.bp))),
        ["a battle of the arena at its gate"] = new("{}", 2, static (api, told) =>
        {
            // Both figures start alike, and the empty reply names neither. The client has to count
            // to 2 by itself and carry that over to bpr too.
            Player.bp = Player.bpr.Value = 1;
            api.pvpProxy.BpRecovery();
            // BpRecovery takes no callback, so the change of bp is what shows that the answer has
            // been dealt with.
            TellWhen(() => Player.bp != 1, () => told(Player.bpr.Value));
        }),
        ["packs for money"] = new(
            """{"shop_items":[{"code":"p","price":120,"pack_items":[{"item_code":"i","quantity":3,"kind":null}],"end_at":null,"restricted_payment_shop_codes":[]}],"total_price":0,"pending":false}""",
            3,
            static (api, told) => api.paymentShopProxy.Load(packs => told(packs[0].pack_items[0].num))
        ),
        ["things from a shop"] = new("""[{"item":{"item_code":"code_item_1999_0001","num":2}}]""", 2, static (api, told) =>
        {
            // The reply tells what was bought, not what the player then has, so the gain of 2 is
            // measured against this.
            int before = Held;
            api.shopProxy.Buy(new ShopItemVO { id = 1, price = 1 }, 1, "code_item_0000_0001", () => told(Held - before));
        }),
        ["what an older purchase was"] = new(
            """{"payment_logs":[{"name":"n","price":120,"created_at":"2026/04/01 12:00:00","sbps_order_id":1}]}""",
            120,
            static (api, told) => api.paymentShopProxy.GetPaymentLogs(logs => told(logs.payment_logs[0].price))
        ),
        // What comes as a present, or for a goal.
        ["presents"] = new(
            """{"receivable_present_boxes":[{"id":1,"subject":"s"}],"received_present_boxes":[],"max_page":1}""",
            1,
            static (api, told) => api.presentBoxProxy.UpdatePresentBox(_ => told(App.core.presentVOs.Count))
        ),
        ["a present"] = new("""{"item":{"item_code":"code_item_1999_0001","num":2}}""", 2, static (api, told) =>
        {
            // The present given to the call has only an id; what it held is learned from the
            // reply.
            int before = Held;
            api.presentBoxProxy.ReceivePresent(new PresentVO { id = 1 }, () => told(Held - before));
        }),
        ["all presents"] = new(
            """{"receivable_present_boxes":[],"received_present_boxes":[],"max_page":1,"reward_items":[{"item":{"item_code":"code_item_1999_0001","num":2}}]}""",
            (2, 1),
            static (api, told) =>
            {
                // Two different counts are told: the player holds 2 more of the item, but taken is
                // 1, for the single entry in reward_items.
                int before = Held;
                api.presentBoxProxy.ReceiveAllPresent((taken, _, _) => told((Held - before, taken)), 1);
            }
        ),
        ["goals and hunts"] = new(
            """{"achievements":[{"id":1,"achievement_code":"a","status":1,"kind_amount":4}]}""",
            4,
            static (api, told) => api.achievementProxy.LoadAchievements(() => told(Player.achievements[^1].kind_amount))
        ),
        ["all goals of a kind"] = new(
            """{"rank":3,"rank_exp":90000,"achievement_codes":[],"reward_items":[{"item":{"item_code":"code_item_1999_0001","num":2}}]}""",
            (2, 90000),
            static (api, told) =>
            {
                // The item is a gain and is measured as one, whereas rank_exp arrives as the new
                // total and is told as it stands.
                int before = Held;
                api.achievementProxy.CompleteBooks(1, (_, _) => told((Held - before, Player.rank_exp)));
            }
        ),
        ["votes"] = new("""{"last_amount":"7","rewards":[]}""", 7, static (api, told) =>
            api.voteProxy.Vote("e", "v", 1, votes => told(votes))
        ),
        ["a season's track"] = new("""{"battle_pass_code":"b","level":2,"exp":30,"received_rewards":[]}""", 30, static (api, told) =>
            api.battlePassProxy.GetBattlePass("b", pass => told(pass.exp))
        ),
        ["a draw"] = new("""{"items":[{"item":{"item_code":"code_item_1999_0001","num":1},"quantity":2}]}""", 2, static (api, told) =>
        {
            // The item's num of 1 and the entry's quantity of 2 have to be multiplied, or the gain
            // would be 1.
            int before = Held;
            api.gachaProxy.GachaChooseShot("code_gacha_0000_0001", 1, _ => told(Held - before));
        }),
        // Fighters and weapons.
        ["a fighter for things"] = new(
            """{"unit":{"id":9,"unit_code":"code_unit_3101_01","active_abilities":[]},"is_new_unit":true,"is_max_level":false}""",
            9,
            static (api, told) => api.unitTradeProxy.trade("t", "code_item_1999_0001", 1, result => told(result.unit.id))
        ),
        ["a stronger weapon"] = new("""{"weapon":{"id":9,"weapon_code":"w","level":2,"unit_id":0}}""", (9, 2), static (api, told) =>
            api.weaponProxy.Compose(Player.weapons[0], [Player.weapons[1]], weapon => told((Player.weapons[^1].id, weapon.level)))
        ),
        ["recommended parties"] = new("[]", 0, static (api, told) =>
            api.partyProxy.Recommend(0, "", 0, [], 0, false, null, null, all => told(all.Count))
        ),
        ["a raised cost"] = new("""{"cost_expanded_until":"2026/12/31 00:00:00"}""", "2026/12/31 00:00:00", static (api, told) =>
            api.partyProxy.ExpandCost(1, () => told(Player.cost_expanded_until))
        ),
        // Others.
        ["the chat"] = new(
            """{"world":[{"id":1,"content":"やあ"}],"guild":[],"group":[],"beginner":[],"raid":[],"free":[],"event":[],"disaster_raid":[],"team":[{"id":2}]}""",
            2,
            static (api, told) => api.messageProxy.Load(() => told(App.core.messageVOList.Count))
        ),
        ["an alliance of his own"] = new("""{"id":4,"name":"夜番"}""", "夜番", static (api, told) =>
            api.guildProxy.CreateGuild("夜番", 1, "i", _ => told(Player.guild_name))
        ),
        ["supplies for a hunt"] = new(
            """{"hunting_code":"code_hunting_0001","status":1,"item_num":12,"enemy_hp":0,"enemy_barrier_hp":0}""",
            (12, 3),
            static (api, told) => api.huntingProxy.Supply(3, hunt => told((hunt.item_num, hunt.taken_num)))
        ),
        ["an event's alliance"] = new("""{"clan_code":"c"}""", "c", static (api, told) => api.clanProxy.Join(code => told(code))),
        ["how the alliances stand"] = new("""{"rankings":[],"all_player_rank":null,"clan_buff_ratio":null}""", (0, 7), static (api, told) =>
        {
            // A null in the reply must not wipe out what is known: the ratio stays 7, while the
            // missing rank is told as 0.
            Player.clan_buff_ratio = 7;
            api.clanProxy.GetRanking((place, _) => told((place, Player.clan_buff_ratio)));
        }),
        // The rooms.
        ["the rooms"] = new(
            """{"ap":3,"gardens":[{"id":1,"objects":[],"units":[]}],"next_challenge_achievement":null,"hunting_status":1}""",
            (3, 101, 1),
            static (api, told) =>
            {
                // The reply says nothing of the area, so the 101 set here has to be there
                // afterwards.
                Player.current_area_code = 101;
                api.gardenProxy.Load(ap => told((ap, Player.current_area_code, App.core.gardenVOs.Count)));
            }
        ),
        ["furniture that is put up at once"] = new("""{"id":8}""", 8, static (api, told) =>
        {
            // The piece has no id of its own yet. The 8 from the reply must end up in this very
            // object, which the case still holds when it tells.
            var piece = new GardenObjectVO { garden_object_code = MasterVO.Instance.garden_object_masters[0].code };
            api.gardenProxy.BuyAndPut(new GardenVO { objects = [], units = [] }, piece, () => told(piece.id));
        }),
        ["what furniture has made"] = new("""{"lost":false,"last_produced_at":"2026/04/01 12:00:00"}""", 0, static (api, told) =>
            api.gardenObjectProxy.Produce(new GardenVO { objects = [], units = [] }, new GardenObjectVO { id = 5 }, (_, made) =>
                told(made.Count)
            )
        ),
        ["who comes back from a camp"] = new("""{"is_great_success":true,"reward_items":[]}""", true, static (api, told) =>
            api.trainingCampProxy.CompleteTrainingCamp(1, (_, isGreat) => told(isGreat))
        ),
        // Contests.
        ["borders of a contest"] = new("""{"highest_border":30,"higher_border":20,"keep_border":10}""", 30, static (api, told) =>
            api.scoreAttackProxy.LoadBorder(() => told(Player.score_attack_member.highest_border))
        ),
        ["an event's team"] = new(
            """{"teams":[],"team_member":{"team_id":1,"team_code":"t","point":5}}""",
            ("t", true),
            static (api, told) => api.teamBattleProxy.GetTeamBattleInfo("s", info => told((Player.team_code, info.isFirst)))
        ),
        ["the war of the forces"] = new(
            """{"mage_battle_ranking_result":null,"battling_guardian":null,"battle_possible_at":null}""",
            0,
            static (api, told) => api.mageWarsProxy.ReloadMageRanking(() => told(Player.battling_guardian.real_hp))
        ),
    };

    /// <summary>
    /// Only the names go to xUnit. It can serialize strings and list each as a test of its own,
    /// which it could not do with a record that holds a delegate.
    /// </summary>
    public static TheoryData<string> Names => [.. cases.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_server_that_tells_no_more_than_it_must_is_enough(string name)
    {
        // Comes first, because the cases take the player, his fighters, weapons and parties for
        // granted.
        SampleGame.LogIn();
        using var server = new ScriptedServer { Reply = cases[name].Reply };
        // Set before Ask, so that the case's requests go to the scripted server, which gives the
        // same reply to all of them.
        ServerConfig.Instance.SetConfigFromDebugInput(server.Address);
        object? told = null;
        // A case may tell more than once, and the last word counts.
        cases[name].Ask(App.proxy, what => told = what);
        // Some ask for one thing after the other.
        for (int i = 0; i < 20_000 && !HasEnded(); i++)
        {
            // The reply travels in real time, so the thread gives it a moment while the game moves
            // on by only 0.001 a frame. All 20,000 rounds make no more than 20 seconds of game
            // time.
            Thread.Sleep(1);
            Frame(0.001);
        }
        // Plays on a little after the outcome fits, so that a late callback that tells something
        // else is still caught.
        Play(0.1);
        // Also reached when the rounds have run out, and then the failure shows both the expected
        // and the last told value.
        Assert.Equal(cases[name].Told, told);

        // The outcome alone would not do: the purchase that did not come about expects null, which
        // told holds from the start. So the server must have been asked and no request may be
        // under way.
        bool HasEnded() => server.Asked is not null && !ServerRequest.IsAnyUnderway && Equals(cases[name].Told, told);
    }

    /// <summary>
    /// Stands apart from the cases because the outcome is a line on the screen and not a figure
    /// that a callback could tell.
    /// </summary>
    [Fact]
    public void A_skip_tells_of_weapons_that_found_no_place()
    {
        SampleGame.LogIn();
        // The reward names its item under sent, with no entry for what was kept, and that has to
        // be enough for the notice to appear.
        using var server = new ScriptedServer
        {
            Reply =
                """{"player_ap":40,"speed_ticket_results":{"reduce_num":5,"battle_rewards":[{"items":[{"kind":10,"reward_item":{"sent":{"item_code":"w","num":1}}}]}]}}""",
        };
        ServerConfig.Instance.SetConfigFromDebugInput(server.Address);
        bool isDone = false;
        // The lists of fighters are empty, so the notice depends on nobody gaining experience.
        App.proxy.battleProxy.UseSpeedTicket([], [], skipped, 1, null, _ => isDone = true);
        // The answer comes from a real server, so the wait has to go by real time and not only by
        // frames.
        PlayInRealTimeUntil(() => isDone);
        // The notice is looked for a moment after the callback, to give it time to appear.
        Play(0.1);
        Assert.Equal("持ちきれない分は、プレゼントボックスに送りました", Find("UsualText").Get<Label>()!.Text);
    }

    /// <summary>
    /// Used for the skips and for the battle that begins, whose reply names the same quest.
    /// </summary>
    private const string skipped = "code_quest_main_0101_20";

    /// <summary>
    /// Looked up anew at each use, so it gives the player of the current login and not one from an
    /// earlier test.
    /// </summary>
    private static PlayerVO Player => App.core.playerVO;

    /// <summary>
    /// Needs a battle: the cases that use it set currentBattleVO first, and without one this
    /// throws.
    /// </summary>
    private static BattleResultVO Result => App.core.currentBattleVO!.battleResultVO;

    /// <summary>
    /// The replies that hand out things name this same item, so the difference between two readings
    /// is what the client has entered.
    /// </summary>
    private static int Held => InventoryProxy.GetItemTotalNum("code_item_1999_0001");

    /// <summary>
    /// For calls that report nothing back. It looks once per frame and tells as soon as the
    /// condition holds; if that never happens, the limit on the theory's rounds ends the wait and
    /// the comparison fails.
    /// </summary>
    private static void TellWhen(Func<bool> holds, Action tell)
    {
        // Checked at once, so a condition that already holds is told without waiting for a frame.
        if (holds())
            tell();
        else
            Utils.NextFrameCall(() => TellWhen(holds, tell));
    }

    protected override void Leave()
    {
        // App.core outlives the test, and several cases put a battle into it. It is cleared here
        // so that the next test does not start in the middle of one.
        App.core.currentBattleVO = null;
        base.Leave();
    }
}
