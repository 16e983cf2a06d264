/*
 * Drives the shop and the trade shop through their own buttons, against a local server whose
 * records the tests can read and change. Most tests stock the player with Give, buy through Open,
 * Choose and Buy, and then compare what the client believes with what a fresh login brings. Others
 * plan a fault for the next shop request and check that the purchase is booked once or not at all,
 * and that the player can go on. Purchases looks at the server's records, Owned at the client's
 * numbers, so the two sides can be checked apart.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Items;
using LocalServer.Requests;
using LocalServer.Shops;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shop;
using Scenes.TradeShop;

namespace Client.Tests.shops;

/// <summary>In the shop with the mouse; the server takes the money and hands out the goods.</summary>
public class ShoppingTests : OnlineTest
{
    private const string general = "code_shop_0001";
    private const string jam = "code_item_1999_0001";

    public ShoppingTests()
    {
        // Each test starts logged in and with the shop's tutorial marked as had, since its
        // navigator would otherwise stand in the way of the taps.
        LogInAndWait();
        App.core.playerVO.UnlockTutorial((int)TutorialDatas.KIND.SHOP);
    }

    /// <summary>A material, money, a weapon, a fighter whom the player has, and exchanges for one thing and for three.</summary>
    [Fact]
    public void An_evenings_shopping_leaves_client_and_server_in_step()
    {
        Give(("code_item_1999_0004", 200), ("code_item_1999_0003", 20), ("code_item_0010_0007", 20), ("code_item_0010_0005", 900));
        Buy(general, "code_shop_item_0001_01", 3);
        Buy(general, "code_shop_item_0001_11", 2);
        Buy("code_shop_0002", "code_shop_item_0002_05", 2);
        Buy("code_shop_0006", "code_shop_item_0006_11", 1);
        Assert.Equal("親愛の欠片に変換されました", Find("UsualText").Get<Label>()!.Text);
        Buy("code_shop_0005_01", "code_shop_item_0005_01_01", 2);
        Buy("code_shop_0005_01", "code_shop_item_0005_01_11", 1);
        // Taken before the login replaces the client's own reckoning with the server's state. If
        // the client had booked a price or an item differently, the two would differ.
        string after = Known();
        LogInAndWait();
        Assert.Equal(Known(), after);
        // One record for each of the six Buy calls, however many pieces were taken in it.
        Assert.Equal(6, Purchases);
    }

    [Fact]
    public void A_fighter_who_is_bought_each_month_comes_once_and_then_learns()
    {
        const string fighter = "code_unit_3415_01";
        int player = App.core.playerVO.id;
        // Takes the fighter away on the server alone; the login inside Give then brings his
        // absence to the client, so the first purchase really hands him over.
        OnServer(records => records.Of<LocalServer.Units.Unit>(player).FindAll(unit => unit.UnitCode == fighter).ForEach(records.Remove));
        Give(("code_item_0010_0005", 1500));
        for (int month = 1; month <= 3; month++)
        {
            Buy("code_shop_0006", "code_shop_item_0006_11", 1);
            Play(3);
            // The first month brings him at level 1, the second and third raise his ability to 2
            // and 3.
            Assert.Equal(month, UnitVO.FindByCode(fighter)!.active_abilities[0].level);
            string after = Known();
            LogInAndWait();
            Assert.Equal(Known(), after);
            // As the next month does.
            OnServer(records => records.Of<BoughtCount>(player).ForEach(records.Remove));
            // With the screens closed and another counter opened, the next Buy has to come to
            // code_shop_0006 anew.
            ScreenManager.CloseAllScreen();
            Open(general);
        }
    }

    /// <summary>His points for the arena are full.</summary>
    [Fact]
    public void Whoever_can_not_hold_what_he_has_bought_reads_where_it_is()
    {
        Buy("code_shop_0002", "code_shop_item_0002_02", 1);
        Assert.Equal("持ちきれない分は、プレゼントボックスに送りました", Find("UsualText").Get<Label>()!.Text);
    }

    /// <summary>One counter takes the souls of whoever can't grow any fonder, as soon as the player comes.</summary>
    [Fact]
    public void Souls_that_nobody_needs_become_oil()
    {
        const string becca = "code_unit_3311_01";
        int top = UnitVO.FindByCode(becca)!.limitGrade;
        // At his highest grade he has no more use for his souls, which is what makes them
        // exchangeable. The change reaches the client with the login in Give.
        OnServer(records => records.Of<LocalServer.Units.Unit>(App.core.playerVO.id).First(unit => unit.UnitCode == becca).Grade = top);
        Give(("code_item_0020_3311_01", 7), ("11", 2));
        Open("code_shop_0008");
        PlayUntil(() => IsShown("ExchangeSoulsDialog(Clone)"));
        Assert.Equal("2→<color=#d9153a>9</color>", Find("NumText").Get<Label>()!.Text);
        // Seven souls become seven oil on top of the two he had, which makes 9, and no soul is
        // left.
        Assert.Equal((9, 0), (Owned("11"), Owned("code_item_0020_3311_01")));
        string after = Known();
        LogInAndWait();
        Assert.Equal(Known(), after);
    }

    /// <summary>The button that buys opens under his finger.</summary>
    [Fact]
    public void Whoever_taps_on_at_a_price_has_not_bought_it()
    {
        const string goods = "code_shop_item_0001_01";
        Open(general);
        Choose(goods, 1);
        // Remembers where the buying button lies while the dialog is open, because the taps below
        // must hit that spot whether or not the button is there yet.
        var place = Find("DecideButton").StagePosition;
        DialogManager.Close();
        Play(1);

        // The finger goes down before the dialog opens and comes up after it, so this release
        // falls on a button that never saw the press. Two more taps follow at about 0.3 and 0.6
        // seconds, and none of the three may buy.
        Stage.Pointer.Down(place);
        Frame();
        Row(goods).onClick();
        Stage.Pointer.Up(place);
        for (int more = 0; more < 2; more++)
        {
            Play(0.3);
            Tap(place);
        }
        Play(1.5);
        Assert.Equal(0, Purchases);
        // After another 1.5 seconds the same tap on the same spot is meant, and must buy.
        Tap(place);
        PlayUntil(() => Purchases == 1);
    }

    /// <summary>Whatever breaks, all of it has happened or nothing, and the player sees which.</summary>
    [Theory]
    [InlineData(Fault.Refuse, 0)]
    [InlineData(Fault.DieBefore, 0)]
    [InlineData(Fault.DieAfter, 1)]
    [InlineData(Fault.Rubbish, 1)]
    public void What_breaks_on_the_way_is_neither_lost_nor_doubled(Fault fault, int bought)
    {
        // DieAfter and Rubbish strike when the server has already booked the purchase, so there
        // bought is 1; with Refuse and DieBefore nothing was booked and it is 0.
        Open(general);
        int money = App.core.playerVO.money;
        int jars = Owned(jam);
        Choose("code_shop_item_0001_01", 2);
        Server.Faults.Plan(new PlannedFault("shops", fault, Message: "満員です"));
        Tap("DecideButton");
        // Either a message tells of the failure or the jars arrive after all; both are a proper
        // end, and which one comes depends on the fault.
        PlayUntil(() => IsFree && (IsShown("MainText") || Owned(jam) > jars));
        LogInAndWait();
        // Two pieces cost 2400 and bring 10 jars. With Rubbish the player therefore has 2400 less
        // and 10 jars more after the login, with Refuse exactly what he had.
        Assert.Equal((bought, money - 2400 * bought, jars + 10 * bought), (Purchases, App.core.playerVO.money, Owned(jam)));
        Logged.Clear();
    }

    [Theory]
    [InlineData(Fault.Refuse)]
    [InlineData(Fault.Rubbish)]
    public void Goods_that_never_come_leave_nobody_behind_the_veil(Fault fault)
    {
        LogInAndWait();
        Server.Faults.Plan(new PlannedFault("shops", fault, Message: "棚卸しです"));
        ShopSceneController.Load();
        // IsFree must come back along with the message; a veil left lying over the scene would
        // keep the player from confirming it.
        PlayUntil(() => IsFree && IsShown("MainText"));
        Logged.Clear();
    }

    [Fact]
    public void Refused_goods_are_asked_for_again_at_the_same_sign()
    {
        // The fault strikes the first request only, so the tap on the sign further down gets its
        // goods.
        Server.Faults.Plan(new PlannedFault("shops", Fault.Refuse, Message: "棚卸しです"));
        ShopSceneController.Load();
        PlayUntil(() => IsFree && IsShown("MainText"));
        Play(1);
        Tap("ConfirmButton");
        Play(1);
        // Confirming the message must leave him at the entrance and not in a shop without goods.
        Assert.False(IsShown("ShopScreen(Clone)"));

        Tap("ShopEntranceListItem(Clone)");

        PlayUntil(() => IsFree && IsShown("ShopScreen(Clone)"));
    }

    [Fact]
    public void An_exchange_that_is_asked_for_again_shows_at_which_counter_it_has_opened()
    {
        Open("code_shop_0005_01");
        Server.Faults.Plan(new PlannedFault("shops", Fault.Refuse, Message: "棚卸しです"));
        // The refused request was for the second exchange, while the first one is still the last
        // that opened.
        Tap("Exchange2");
        PlayUntil(() => IsFree && IsShown("MainText"));
        Play(1);
        Tap("ConfirmButton");
        Play(1);

        // The sign carries code_shop_0005, which stands for the exchanges as a whole; the counter
        // behind it is code_shop_0005_01.
        Stage.Root.GetAllBelow<ShopEntranceListItem>().First(static sign => sign.GetCode == "code_shop_0005").OnClick();

        PlayUntil(() => IsFree && IsShown("ShopScreen(Clone)"));
        // Goods and toggle must agree: the rows are those of the first exchange, so Exchange1 is
        // on and not the one he tapped before the refusal.
        Assert.Equal(("code_shop_0005_01", true), (Rows[0].shopItemVO.shop_code, Find("Exchange1").Get<Toggle>()!.IsOn));
    }

    [Fact]
    public void Who_asks_for_another_counter_while_he_is_in_the_shop_gets_there()
    {
        Open(general);

        // The shop is already open here, so the request has to change the counter of the screen
        // that stands there.
        Ways.Open(Place.Shop, "code_shop_0006");

        PlayUntil(() => IsFree && IsShown("ShopScreen(Clone)") && Rows[0].shopItemVO.shop_code == "code_shop_0006");
    }

    [Theory]
    [InlineData("code_shop_0003_00_0000", "code_shop_item_0003_00_0000_10", "3418", "code_item_0010_0006")]
    [InlineData("code_shop_0005_02", "code_shop_item_0005_02_09", "3410", "code_item_1999_0003")]
    public void The_soul_of_a_stranger_waits_for_him(string shop, string goods, string fighter, string currency)
    {
        // Makes the fighter a stranger, if the player has him. Only his number is given, hence the
        // search for it within the unit code.
        OnServer(records =>
        {
            if (records.Of<LocalServer.Units.Unit>(App.core.playerVO.id).Find(unit => unit.UnitCode.Contains(fighter)) is { } known)
                records.Remove(known);
        });
        Give((currency, 100), ($"code_item_0020_{fighter}_01", 0));

        Buy(shop, goods, 1);

        // He gets the one soul he bought, but it neither brings the fighter along nor turns into
        // something else.
        Assert.Equal((1, null), (Owned($"code_item_0020_{fighter}_01"), UnitVO.FindByCode($"code_unit_{fighter}_01")));
        string after = Known();
        LogInAndWait();
        Assert.Equal(Known(), after);
    }

    [Fact]
    public void The_client_may_die_before_it_hears_of_its_purchase()
    {
        Open(general);
        int money = App.core.playerVO.money;
        int jars = Owned(jam);
        Choose("code_shop_item_0001_01", 1);
        Tap("DecideButton");
        // Looks at the server's records and not at the screen, so the client can be stopped as
        // soon as the purchase is booked, whether or not it has heard the answer.
        PlayUntil(() => Purchases == 1);
        StartAgain();
        LogInAndWait();
        // One piece costs 1200 and brings five jars; the new client must learn both from the login
        // alone.
        Assert.Equal((money - 1200, jars + 5), (App.core.playerVO.money, Owned(jam)));
    }

    [Fact]
    public void A_fighter_is_traded_for_and_learns_with_each_further_time()
    {
        Give(("code_item_0010_0007", 60));
        TradeShopScene.Load();
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.TradeShop && IsFree && IsShown("UnitInfoGO"));
        Play(1);
        // Keeps the fighter himself and his level before the trade, so that the same object shows
        // whether it was raised once.
        var fighter = UnitVO.FindByCode("code_unit_3411_01")!;
        int level = fighter.active_abilities[0].level;
        Tap("Trade");
        Play(0.5);
        Tap("DecideButton");
        PlayUntil(() => IsFree && IsShown("UnitGetScreen(Clone)"));
        // What he has learnt is shown, and not learnt twice.
        Play(3);
        Assert.Equal(level + 1, fighter.active_abilities[0].level);
        // A trade for a fighter he already has costs 20 of the 60 petals, which leaves 40, and
        // uses up one of five trades.
        PlayUntil(() => Find("ItemNum").Get<Label>()!.Text == "40" && Find("Balloon").Get<Label>()!.Text == "残り4回");
        string after = Known();
        LogInAndWait();
        Assert.Equal(Known(), after);
    }

    /// <summary>
    /// Counts anew on the server at each call, so it can be polled in PlayUntil.
    /// </summary>
    private int Purchases => OnServer(records => records.Of<Purchase>(App.core.playerVO.id).Count);

    /// <summary>
    /// What the client believes he has. A code missing from the item master throws.
    /// </summary>
    private static int Owned(string code) => MasterVO.Instance.ItemMasterDic[code].have_num;

    /// <summary>
    /// A counter shows either the common list or the one for exchanges. Needs an open shop, since
    /// with neither list there it throws.
    /// </summary>
    private List<ShopListItemData> Rows =>
        Stage.Root.GetBelow<ShopItemScrollView>() is var list && list != null
            ? list.tableData
            : Stage.Root.GetBelow<ShopExchangeScrollView>()!.tableData;

    private ShopListItemData Row(string code) => Rows.First(row => row.shopItemVO.shop_item_code == code);

    /// <summary>
    /// Buys in one go from opening the counter to closing the dialog that may follow. It waits
    /// until buy_count equals count, so the goods must not have been bought before within the same
    /// limit: an old count of 1 would end the wait for another single piece at once.
    /// </summary>
    private void Buy(string shop, string code, int count)
    {
        Open(shop);
        // Fetched before the purchase, so that the wait below watches the very object the client
        // books on.
        var goods = Row(code).shopItemVO;
        Choose(code, count);
        // He reads what it costs.
        Play(1);
        Tap("DecideButton");
        PlayUntil(() => goods.buy_count == count && IsFree);
        Play(0.5);
        // Not every purchase ends with this dialog; where it comes, it has to be closed before the
        // next counter is opened.
        if (IsShown("PurchasedDialog(Clone)"))
            Tap("DecideButton");
        Play(0.5);
    }

    private void Open(string shop)
    {
        // Inside the shop its manager changes the counter, from anywhere else the whole scene is
        // loaded.
        if (Stage.Root.GetBelow<ShopManager>() is var manager && manager != null)
            manager.OpenShop(shop);
        else
            ShopSceneController.Load(null, shop);
        // The old counter's rows may still be there when the screen is already shown, so the first
        // row has to belong to the new one. A counter without goods would fail here.
        PlayUntil(() => IsFree && IsShown("ShopScreen(Clone)") && Rows[0].shopItemVO.shop_code == shop);
        Play(0.5);
    }

    /// <summary>
    /// Opens the purchase dialog for the goods and sets the amount, but doesn't buy; the caller
    /// taps DecideButton.
    /// </summary>
    private void Choose(string code, int count)
    {
        Row(code).onClick();
        // Sooner a tap would still mean what he has tapped there before.
        Play(0.5);
        Stage.Root.GetBelow<AmountPicker>()!.Choose(count);
    }

    /// <summary>As if he had won them yesterday.</summary>
    private void Give(params (string Code, int Count)[] things)
    {
        int player = App.core.playerVO.id;
        OnServer(records =>
        {
            // Count is what he shall have in the end, while Put takes the difference. If he has 50
            // and shall have 200, 150 are put; if he shall have 0, it is -50. Without a record he
            // counts as having none.
            foreach (var (code, count) in things)
                Inventory.Put(records, player, code, count - (records.Find<Item>($"{player} {code}")?.Num ?? 0), Server.World.Now);
        });
        // The records changed on the server only, and the client learns of them at login.
        LogInAndWait();
    }
}
