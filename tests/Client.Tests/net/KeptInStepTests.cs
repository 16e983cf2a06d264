/*
 * Checks that the client's own bookkeeping agrees with the server's. A test logs in, carries out a
 * deed from one of three tables, writes the client's state down as text, logs in again so that the
 * state comes from the server, and compares the two texts. Known, Purse, Draws and Goals supply
 * the parts of that text. The tables differ in what a deed needs: nothing, gifts that are put into
 * the present box first, or a screen that would normally book the cost, for which only the
 * missions are compared.
 */
using Client.Tests.ways.players;
using LocalServer.Accounts;
using LocalServer.Presents;
using Orvane.Core;
using Orvane.Proxy;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.WorldStory;

namespace Client.Tests.net;

/// <summary>What the client works out for itself after a request is what the server tells at the next login.</summary>
public class KeptInStepTests : OnlineTest
{
    /// <summary>
    /// The key names the test case. The action gets the callback that it must pass on to the
    /// request, because the test waits until it is called. It runs after the login and may
    /// therefore pick from what the player owns.
    /// </summary>
    private static readonly Dictionary<string, Action<AppProxy, Action>> deeds = new()
    {
        ["a rank of a soul"] = (api, done) =>
        {
            var unit = App.core.unitVOs.First(static unit => unit.ableToEnhance);
            api.enhancementProxy.Update(unit, unit.nextEnhancementMaster!.code, 1, _ => done());
        },
        ["a delivery"] = (_, done) =>
        {
            // This deed goes through its panel and not straight to a proxy, so what the panel
            // itself books is compared too.
            var panel = Dialogs.New<WorldStoryDeliveryQuestManager>(SceneLoader.Instance.mainContentGO);
            panel.Initialize("code_quest_delivery_0102_01", static () => { }, done, null);
            panel.OnClickDeliveryButton();
        },
        ["a level for money"] = (api, done) =>
        {
            var unit = App.core.unitVOs.MinBy(unit => unit.job_level)!;
            // The price of one step is the sum over the rows of the present level: a unit at level
            // 3 pays what the rows of level 3 ask and is then sent to level 4.
            int price = MasterVO.Instance.unit_level_masters.Where(row => row.level == unit.job_level).Sum(row => row.required_exp);
            api.unitProxy.LevelUpWithMoney(unit, price, unit.job_level + 1, _ => done());
        },
        ["a favourite"] = (api, done) => api.unitProxy.SetFavorite(App.core.unitVOs[1], done),
        ["another weapon"] = (api, done) =>
        {
            // A unit_id of 0 means that nobody carries the weapon, and only a carried one can be
            // taken off.
            var weapon = App.core.playerVO.weapons.First(weapon => weapon.unit_id != 0);
            api.weaponProxy.UnEquip(weapon, UnitVO.FindBy(weapon.unit_id)!, weapon.position, done);
        },
        ["room for weapons"] = (api, done) => api.weaponProxy.Expand(done),
        ["sold weapons"] = (api, done) => api.weaponProxy.SellWeapons([App.core.playerVO.weapons[0].id], done),
        ["a set of weapons"] = (api, done) =>
        {
            var weapon = App.core.playerVO.weapons.First(weapon => weapon.unit_id != 0);
            var set = UnitVO.FindBy(weapon.unit_id)!.weapon_presets;
            // Its dialog keeps it.
            set.Add(new WeaponPresetVO(weapon.id, weapon.position));
            api.weaponMySetProxy.SettingPresets(weapon.unit_id, set, done);
        },
        ["a weapon out of two"] = static (api, done) =>
        {
            var weapons = App.core.playerVO.weapons;
            // The search asks for a carried weapon that has a second one fit as its material, so
            // the Find in the next line is sure to get a hit.
            var weapon = weapons.First(weapon => weapon.unit_id != 0 && weapons.Exists(other => other.IsMaterial(weapon)));
            api.weaponProxy.Compose(weapon, [weapons.Find(other => other.IsMaterial(weapon))!], _ => done());
        },
        ["skills in their places"] = (api, done) => api.activeAbilityProxy.Create(App.core.unitVOs[0], done),
        ["a level of a special skill"] = (api, done) =>
        {
            // Takes a row whose unit the player has and whose items all lie in the inventory in
            // the needed quantity, so the deed needs no gifts.
            var row = MasterVO.Instance.unit_special_level_masters.First(static row =>
                UnitVO.FindByCode(row.unit_code) is not null
                && row.required_item_masters.TrueForAll(static item => InventoryProxy.GetItemTotalNum(item.item_code) >= item.quantity)
            );
            api.activeAbilityProxy.UseItemFcLevelUp(UnitVO.FindByCode(row.unit_code)!, row.required_item_masters, done);
        },
        ["all presents"] = (api, done) => api.presentBoxProxy.ReceiveAllPresent((_, _, _) => done(), page: 1),
        ["ten things"] = (api, done) => api.gachaProxy.GachaChooseShot("code_gacha_0040_0002", 10, _ => done()),
        ["ten weapons"] = (api, done) => api.gachaProxy.GachaChooseShot("code_gacha_0020_0001", 10, _ => done()),
        ["a step of two"] = (api, done) => api.gachaProxy.GachaChooseShot("code_gacha_0031_0001", 10, _ => done()),
        ["a chosen book"] = (api, done) => api.gachaProxy.GachaSelect("code_gacha_0032_0001", ["code_item_0100_0000_02"], _ => done()),
        ["the whole inventory"] = (api, done) => api.inventoryProxy.LoadInventory(done),
    };

    /// <summary>
    /// Looked up again at each use, so a deed gets the unit as it stands after the latest login and
    /// not one kept from before.
    /// </summary>
    private static UnitVO Azuku => UnitVO.FindByCode("code_unit_3415_01")!;

    /// <summary>What is done with things that the player is given before.</summary>
    private static readonly Dictionary<string, Func<(List<string> Gifts, Action<AppProxy, Action> Do)>> deedsWithThings = new()
    {
        ["a skill out of a book"] = static () => Read("", "code_item_0100_3103_01_2"),
        ["a stronger skill"] = static () => Read(Azuku.active_abilities[0].master!.group_code, "code_item_0100_0000_01"),
        ["a level of all skills"] = static () =>
            (["code_item_0100_0000_02"], static (api, done) =>
                api.activeAbilityProxy.UseBooksLvup(Azuku, ["code_item_0100_0000_02"], done)
            ),
        ["a place for a skill"] = static () =>
            (["code_item_1120_0002"], static (api, done) => api.activeAbilityProxy.UnlockByItem(Azuku, "code_item_1120_0002", _ => done())),
        ["affection for presents"] = static () =>
            (Azuku.present_item_codes!, static (api, done) => api.evolveProxy.Evolve(Azuku, 0, 3, _ => done())),
        ["affection for a soul"] = static () =>
            (["code_item_0020_3415_01"], static (api, done) =>
                api.evolveProxy.Evolve(Azuku, Azuku.unitGradeMaster!.required_exp, 1, _ => done())
            ),
        ["a golden soul"] = static () => (["code_item_1110_0001"], static (api, done) =>
            {
                var unit = App.core.unitVOs.First(static unit => unit.ableToEnhanceByTicket);
                // The request names the step to be reached by its code, so the golden row of this
                // very unit has to be found first.
                var golden = MasterVO.Instance.enhancement_masters.First(row =>
                    row.unit_code == unit.unit_code
                    && EnhancementGradeMasterVO.GetEnhanceColor(row.level) == EnhancementGradeMasterVO.SOUL_GRADE_COLOR.GOLD
                );
                api.enhancementProxy.UpdateUseTicket(unit, "code_item_1110_0001", golden.code, _ => done());
            }),
        ["an offer on the market"] = static () =>
            (["code_item_1999_0001"], static (api, done) => api.bazaarProxy.SellItem("code_item_1999_0001", 3, 240, done)),
        ["room on the market"] = static () => ([], static (api, done) => api.bazaarProxy.Expand(done)),
        ["rice for gems"] = static () => ([], static (api, done) => api.paymentShopProxy.BuyAP(1, done)),
        ["an opened box"] = static () =>
        {
            var rows = MasterVO.Instance;
            var box = rows.item_masters.First(static item => item.kind == (int)ItemMasterVO.ITEM_KIND.BOX);
            // A box may have no key. The code is then empty and only the box is given; otherwise
            // the gifts are the box and its key.
            string key = rows.BoxMasterDic[box.kind_code].key_code ?? "";
            return (key.Length > 0 ? [box.code, key] : [box.code], (api, done) => api.inventoryProxy.OpenBox(box.code, _ => done()));
        },
        ["furniture"] = static () =>
        {
            // Pieces without a price would cost nothing and prove nothing. The cheapest of the
            // others is the likeliest to be covered by the 500 of its currency that the test
            // gives.
            var piece = MasterVO.Instance.garden_object_masters.Where(static row => row.price > 0).MinBy(static row => row.price)!;
            return ([piece.currency_item_code], (api, done) => api.gardenProxy.Buy(piece, 1, done));
        },
        ["a fighter for petals"] = static () =>
        {
            var offer = MasterVO.Instance.unit_trade_masters[0];
            // The price depends on whether the player already has this fighter: the first trade
            // has its own number, and later ones use the default. It is therefore worked out after
            // the login and before the trade.
            int price = UnitVO.FindByCode(offer.unit_code) is null ? offer.first_trade_item_num : offer.default_trade_item_num;
            string petals = offer.first_trade_item_code;
            return ([petals], (api, done) => api.unitTradeProxy.trade(offer.code, petals, price, _ => done()));
        },
        ["a memory from its counter"] = static () =>
            Buy("code_shop_0009", static goods => goods.itemMaster?.kind == (int)ItemMasterVO.ITEM_KIND.MEMORY_ILLUSTRATION),
        ["quests that are not fought"] = static () =>
            (
                [MasterVO.Instance.item_masters.First(static item => item.kind == (int)ItemMasterVO.ITEM_KIND.SPEED_TICKET).code],
                static (api, done) =>
                {
                    // Chosen only when the deed runs, since isCleared and ableToEnter depend on
                    // the player's progress.
                    var quest = MasterVO.Instance.quest_masters.First(static row =>
                        row is { can_skip: true, isCleared: true, ableToEnter: true, daily_count_limit: 0 }
                    );
                    api.battleProxy.UseSpeedTicket([App.core.unitVOs[0].id], [], quest.code, 2, null, _ => done());
                }
            ),
    };

    /// <summary>
    /// Builds the entry for a deed with a book: the book is the gift and is then used up on the
    /// unit. The family is empty for a new skill, and is the group code of the present skill when
    /// that one is to be strengthened.
    /// </summary>
    private static (List<string>, Action<AppProxy, Action>) Read(string family, string book) =>
        ([book], (api, done) => api.activeAbilityProxy.UseBook(Azuku, family, [book], _ => done()));

    /// <summary>
    /// Builds the entry for a purchase. The gift is the currency of the shop, read from its master
    /// row.
    /// </summary>
    private static (List<string>, Action<AppProxy, Action>) Buy(string shop, Predicate<ShopItemVO> wanted)
    {
        string currency = MasterVO.Instance.shop_masters.Find(row => row.code == shop)!.currency_item_code;
        // The goods are known only once the shop has loaded, so the purchase sits inside that
        // callback. It is the purchase that gets done; if Load got it, the test would go on before
        // anything was bought.
        return ([currency], (api, done) => api.shopProxy.Load(shop, goods =>
            {
                CanvasModal.Instance.Hide();
                api.shopProxy.Buy(goods.Find(wanted)!, 1, currency, done);
            }));
    }

    /// <summary>Their screens take what they cost.</summary>
    private static readonly Dictionary<string, Action<AppProxy, Action>> deedsOfScreens = new()
    {
        ["a gift"] = (api, done) =>
        {
            var unit = App.core.unitVOs.First(static unit => unit.able_to_present);
            api.unitProxy.Present(unit, unit.present_item_codes!, done);
        },
        ["a tap on who stands at home"] = static (api, done) => api.playerProxy.UpdateHomeTapAchievement(done),
        ["the door of a tower that asks for food"] = static (api, done) => api.towerProxy.EnterTower("code_tower_0001", 1, _ => done()),
        ["a begun battle"] = static (api, done) =>
        {
            // The battle is only begun and never reported, so whatever moves in the missions comes
            // from the start alone.
            var quest = MasterVO.Instance.quest_masters.First(static row => row is { can_skip: true, isCleared: true, ableToEnter: true });
            api.battleProxy.Start(quest.code, 0, [App.core.unitVOs[0].id], [], useEnemytips: false, done);
        },
    };

    /// <summary>
    /// Taken from the table itself, so a new entry there becomes a test case without further work.
    /// </summary>
    public static TheoryData<string> Names => [.. deeds.Keys];

    public static TheoryData<string> NamesWithThings => [.. deedsWithThings.Keys];

    public static TheoryData<string> NamesOfScreens => [.. deedsOfScreens.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void The_client_knows_what_the_server_knows(string deed)
    {
        LogInAndWait();
        string before = Known() + Draws() + Goals();
        bool isDone = false;
        deeds[deed](App.proxy, () => isDone = true);
        // The callback alone is not enough: the client must also be free again before its state is
        // read or the next request goes out.
        PlayUntil(() => isDone && IsFree);
        // Taken before the second login, which replaces the client's own reckoning with the
        // server's.
        string after = Known() + Draws() + Goals();
        // Has to stand before the next login too. After it both sides would have the same source,
        // and the comparison would show nothing.
        CheckAll();
        LogInAndWait();
        Assert.Equal(Known() + Draws() + Goals(), after);
        // These two may leave the state as it was: one loads what the client already holds, the
        // other sends the skills as they lie. For the other deeds an unchanged text would mean
        // that nothing had been tested.
        if (deed is not ("the whole inventory" or "skills in their places"))
            Assert.NotEqual(before, after);
    }

    [Theory]
    [MemberData(nameof(NamesWithThings))]
    public void What_things_bring_and_cost_is_the_same_for_both_sides(string deed)
    {
        LogInAndWait();
        int player = App.core.playerVO.id;
        // The entry is a function because it looks into the player's units and the master tables,
        // which are there only after the login.
        var (gifts, act) = deedsWithThings[deed]();
        // The gifts go straight into the server's records, unknown to the client. It learns of
        // them by receiving its presents in the next step, as in play.
        OnServer(records => gifts.ForEach(gift => PresentBox.Put(records, player, "手土産", gift, 500, Server.World.Now)));
        Do((api, done) => api.presentBoxProxy.ReceiveAllPresent((_, _, _) => done(), page: 1));
        // Written down after the gifts have arrived, so that only the deed itself can make a
        // difference.
        string before = Known() + Purse();
        Do(act);
        string after = Known() + Purse() + Goals();
        CheckAll();
        LogInAndWait();
        Assert.Equal(Known() + Purse() + Goals(), after);
        // The later text has the missions added at its end, so it would differ from the earlier
        // one in any case. If it still began with the earlier text, neither Known nor Purse would
        // have moved, and the deed would have had no effect.
        Assert.False(after.StartsWith(before, StringComparison.Ordinal));
    }

    /// <summary>To the last field, and what each fighter is worth.</summary>
    private void CheckAll() =>
        Assert.DoesNotContain(Knowledge.Compare(LoginTrial.Reply(Server.World).GetAwaiter().GetResult()), static found =>
            !Allowances.MayDiffer(found)
        );

    /// <summary>
    /// Runs one deed to its end, so that several can follow each other without overlapping.
    /// </summary>
    private void Do(Action<AppProxy, Action> deed)
    {
        bool isDone = false;
        deed(App.proxy, () => isDone = true);
        PlayUntil(() => isDone && IsFree);
    }

    /// <summary>
    /// Compares the missions and nothing else, because these calls skip the screens that take the
    /// cost, and the client's stock would rightly differ from the server's.
    /// </summary>
    [Theory]
    [MemberData(nameof(NamesOfScreens))]
    public void Missions_move_with_what_is_done(string deed)
    {
        LogInAndWait();
        string before = Goals();
        bool isDone = false;
        deedsOfScreens[deed](App.proxy, () => isDone = true);
        PlayUntil(() => isDone && IsFree);
        string after = Goals();
        LogInAndWait();
        Assert.Equal(Goals(), after);
        Assert.NotEqual(before, after);
    }

    /// <summary>The sixth reward of those who hunt the world boss is a memory, of which the album's missions hear.</summary>
    [Fact]
    public void Missions_move_with_what_points_bring()
    {
        LogInAndWait();
        int player = App.core.playerVO.id;
        OnServer(records => PresentBox.Put(records, player, "手土産", "code_item_1062_0001", 3_000_000, Server.World.Now));
        Do(static (api, done) => api.presentBoxProxy.ReceiveAllPresent((_, _, _) => done(), page: 1));
        // Taken after the points have been received, so that their arrival does not count as a
        // move.
        string before = Goals();
        // The six rewards are fetched one by one in table order, each after the one before has
        // been answered.
        foreach (string reward in MasterVO.Instance.world_boss_reward_masters.Take(6).Select(static row => row.code))
            Do((api, done) => api.worldBossProxy.ReceiveReward(reward, _ => done()));
        string after = Goals();
        LogInAndWait();
        Assert.Equal(Goals(), after);
        Assert.NotEqual(before, after);
    }

    /// <summary>Some things are numbers, some lie on the shelf, and souls may bring their fighters.</summary>
    [Fact]
    public void One_of_everything_is_the_same_for_both_sides()
    {
        LogInAndWait();
        int player = App.core.playerVO.id;
        OnServer(records =>
        {
            foreach (var item in MasterVO.Instance.item_masters)
                PresentBox.Put(records, player, "棚おろし", item.code, 1, Server.World.Now);
        });
        // Here -1 stands for "no answer yet", and 0 for an empty box, which ends the loop. One
        // request need not empty the box, so it is repeated as long as something came. Without the
        // reset at the start of each round, the wait could end on the count of the round before.
        int received;
        do
        {
            received = -1;
            App.proxy.presentBoxProxy.ReceiveAllPresent((count, _, _) => received = count, page: 1);
            PlayUntil(() => received >= 0 && IsFree);
        } while (received > 0);
        string known = Known() + Goals();
        LogInAndWait();
        Assert.Equal(Known() + Goals(), known);
    }

    /// <summary>
    /// Adds balances and limits to the text of a deed with things. The cards are sorted by code, so
    /// the order in which the client added them does not matter; the trades are written in the
    /// order of their list, which must therefore agree as well.
    /// </summary>
    private static string Purse()
    {
        var player = App.core.playerVO;
        return $"\n{player.paid_power} {player.bp} {player.ebp} {player.max_market_item_count} {player.clan_point} {player.world_boss_reward_point}"
            + string.Concat(player.unit_trades.Select(static offer => $" {offer.unit_trade_code} {offer.trade_count}"))
            + string.Concat(
                player.memorial_cards.OrderBy(static card => card.memorial_card_code).Select(static card => $" {card.memorial_card_code}")
            );
    }

    /// <summary>What was done towards missions.</summary>
    private static string Goals() =>
        string.Concat(
            App.core.playerVO.achievements.OrderBy(static goal => goal.achievement_code)
                .Select(static goal => $"\n{goal.achievement_code} {goal.kind_amount} {goal.status}")
        );

    /// <summary>How often the player has drawn: the next offer goes by it.</summary>
    private static string Draws() =>
        string.Concat(
            App.core.playerVO.gachas.Where(static gacha => gacha.count > 0)
                .OrderBy(static gacha => gacha.gacha_code)
                .Select(static gacha => $"\n{gacha.gacha_code} {gacha.count} {gacha.daily_count} {gacha.step_count}")
        );
}
