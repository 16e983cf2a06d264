/*
 * Plays purchases for real money from the shop dialog through the store's sheet to the server's
 * records, and breaks them at chosen points. A test enters with an age, opens the shop, lets Buy
 * lead up to the store's question and answers it; Owned then tells what the server holds. Planned
 * faults spoil the sending of the receipt, while PurchaseStore.Outcome settles what the store
 * itself says. After a broken purchase the tests come back, by a restart or a new login, and
 * expect the receipt to be sent again.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Payments;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;
using Scenes.ChargeShop;
using Scenes.Gacha.Probability;

namespace Client.Tests.shops;

/// <summary>A player at the counter, with a server that answers well and badly.</summary>
public class CounterTests : OnlineTest
{
    private const string pack = "code_payment_shop_newcomer";
    /// <summary>
    /// So much power is gone once the pack is paid for, and the constant below says how many
    /// presents the pack puts into the player's records.
    /// </summary>
    private const int price = 50;
    private const int things = 3;

    [Fact]
    public void Whoever_has_told_his_age_buys_a_pack_and_finds_it_in_his_history()
    {
        // Age 0 leaves the age untold, so the shop button leads to the question of age before the
        // shop.
        Enter(age: 0);
        SceneLoader.Instance.globalMenu.OnClickPaymentShopButton();
        PlayUntil(() => IsShown("AgeSelectDialog(Clone)"));
        Play(0.4);
        // A birth year of 1899 is turned down with a dialog that has to be confirmed before the
        // input can be corrected.
        Write("YearInput", "1899");
        Write("MonthInput", "04");
        Confirm();
        Answer("ConfirmButton");
        // As a Japanese keyboard writes them.
        Write("YearInput", "１９９０");
        Confirm();
        // The month is still the 04 from the first attempt and is shown as 4, while the year
        // appears in the wide digits in which it was typed.
        Assert.Equal(
            "お客様は\n１９９０年4月生まれ\nでしょうか？",
            DialogManager.instance.GetTopDialog()!.Find("MainText")!.Get<Label>()!.Text
        );
        Answer("YesButton");
        PlayUntil(() => IsShown("ChargeShopDialog(Clone)") && IsFree);
        // Read before the purchase, as the client's own figure changes with it.
        int power = App.core.playerVO.power;
        Buy();
        Answer("PayButton");
        PlayUntil(() => IsShown("ConfirmDialog(Clone)") && IsFree);
        Assert.Equal("購入が完了しました。", Message);
        Assert.Equal(power - price, App.core.playerVO.power);
        Answer("ConfirmButton");
        // The shop learns of the purchase a little later, so its count is waited for and not
        // asserted at once.
        PlayUntil(() => ChargeShopDialog.Instance!.PackOf(pack).current_count == 1 && IsFree);

        ChargeShopDialog.Instance!.OnClickPurchaseHistoryButton();
        PlayUntil(() => IsShown("PurchaseHistoryDialog(Clone)"));
        Assert.Equal("はじめの灯りパック", Find("PurchaseHistoryContent(Clone)").Find("TxtItemName")!.Get<Label>()!.Text);
        Assert.Equal((power - price, things), Owned());
    }

    /// <summary>However the store or the server answer: what is paid for comes, and nothing else is paid.</summary>
    [Theory]
    [InlineData("cancelled", "購入をキャンセルしました。", false)]
    [InlineData("declined", "お支払いに問題がありました。", false)]
    [InlineData("unknown", "購入処理を行えませんでした。", false)]
    [InlineData("later", "はじめの灯りパックのご購入は保留状態となりました。", false)]
    [InlineData("status 101", "購入に失敗しました。\nエラーコード:101", true)]
    [InlineData("status 305", "購入に失敗したため、再度送信します。\nエラーコード:305", true)]
    [InlineData("status 102", "購入を確認できませんでした。アプリの再起動後に、もう一度確認します。\nエラーコード:102", true)]
    [InlineData("no status", "購入を確認できませんでした。アプリの再起動後に、もう一度確認します。\nエラーコード:", true)]
    [InlineData("refused", "エラーが発生しました。\nもう一度、サーバにレシートを送信しますか？", true)]
    public void What_is_paid_for_comes_sooner_or_later(string end, string message, bool isPaid)
    {
        Enter(age: 30);
        int power = App.core.playerVO.power;
        OpenShop();
        // Cancelled purchases and paid ones both leave the decision to the player: the button
        // tapped below makes the difference. The other three are decided by the store without a
        // sheet to answer.
        PurchaseStore.Outcome = end switch
        {
            "declined" => PurchaseOutcome.Declined,
            "unknown" => PurchaseOutcome.Unknown,
            "later" => PurchaseOutcome.Later,
            _ => PurchaseOutcome.AsThePlayerDecides,
        };
        // The fault is planned before Buy, so that it is in place when the receipt goes out. For
        // "status 101" the answer becomes {"status": 101}, for "no status" an empty object.
        if (isPaid)
            Server.Faults.Plan(
                end == "refused"
                    ? new PlannedFault("payment_shops/after_payment", Fault.Refuse)
                    : new PlannedFault(
                        "payment_shops/after_payment",
                        Fault.Rubbish,
                        Message: end == "no status" ? "{}" : $$"""{"status": {{end.Split(' ')[1]}}}"""
                    )
            );
        Buy();
        if (PurchaseStore.Outcome == PurchaseOutcome.AsThePlayerDecides)
            Answer(isPaid ? "PayButton" : "CancelButton");
        // The store has decided by now. Its outcome is set back so that the visit after the
        // restart runs undisturbed.
        PurchaseStore.Outcome = PurchaseOutcome.AsThePlayerDecides;
        PlayUntil(() => Shown("ConfirmDialog(Clone)", "YesNoDialog(Clone)") && IsFree);
        Assert.Equal(message, Message);
        // What the server has answered there is none of its answers.
        Assert.Equal(end is "status 102" or "no status" ? 1 : 0, Logged.RemoveAll(static text => text.Contains("[AfterPayment]")));

        // The game is closed here, and the next day somebody looks in again.
        Server.Faults.Clear();
        Time.Advance(700);
        Restart();
        OpenShop();
        // A payment put off until later is expected to have gone through by the second visit, just
        // like one that was made at once.
        bool comes = isPaid || end == "later";
        // The server has given a definite answer: the store has nothing left to say.
        if (comes && end != "status 101")
        {
            PlayUntil(() => IsShown("ConfirmDialog(Clone)") && IsFree);
            Assert.Equal("未送信の課金情報を送信します。", Message);
            Answer("ConfirmButton");
            PlayUntil(() => IsShown("ConfirmDialog(Clone)") && IsFree && Message.Contains("完了"));
        }
        // Status 101 is expected to end here too with 50 less power and three presents, though no
        // notice of a second sending is awaited for it. What was cancelled, declined or unknown
        // changes neither number.
        Assert.Equal((power - (comes ? price : 0), comes ? things : 0), Owned());
        Assert.Equal(Owned().Power, App.core.playerVO.power);
    }

    /// <summary>The day may change, or the server close, between payment and receipt: the player logs in again without closing the game.</summary>
    [Theory]
    [InlineData(Fault.Stall)]
    [InlineData(Fault.Refuse)]
    public void What_was_paid_for_when_the_session_ended_comes_with_the_next_one(Fault fault)
    {
        Enter(age: 30);
        OpenShop();
        // The status and the message matter to Refuse, which answers with maintenance. Stall holds
        // the request back instead.
        Server.Faults.Plan(new PlannedFault("payment_shops/after_payment", fault, (int)AnswerStatus.Maintenance, "大そうじ中です。"));
        Buy();
        Answer("PayButton");
        // A refusal shows a dialog whose button leads back to the title. A stalled request shows
        // none, so the test waits until the server holds it and then goes to the title itself.
        if (fault == Fault.Refuse)
            Answer("ConfirmButton");
        else
        {
            PlayUntil(() => Server.Faults.Held > 0);
            App.ReturnToTitle();
        }
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.TapStart && IsFree);
        // No restart here: the login follows in the same running game. The fault is not cleared
        // either, so the test relies on the first receipt having used it up.
        LogInAndWait();

        OpenShop();
        PlayUntil(() => IsShown("ConfirmDialog(Clone)") && IsFree);
        Assert.Equal("未送信の課金情報を送信します。", Message);
        Answer("ConfirmButton");
        PlayUntil(() => IsShown("ConfirmDialog(Clone)") && IsFree && Message.Contains("完了"));
        Assert.Equal(things, Owned().Presents);
    }

    /// <summary>The store keeps what was paid for: nobody has to send the receipt now to go on at the counter.</summary>
    [Fact]
    public void Whoever_does_not_want_to_try_again_is_free()
    {
        Enter(age: 30);
        OpenShop();
        Server.Faults.Plan(new PlannedFault("payment_shops/after_payment", Fault.Refuse));
        Buy();
        Answer("PayButton");
        PlayUntil(() => IsShown("YesNoDialog(Clone)") && IsFree);
        // The guard keeps taps off the counter while the question is open. It has to go with a No
        // as well, or the shop could not be used any more.
        Assert.True(IsShown("TapGuard"));
        Answer("NoButton");
        Assert.False(IsShown("TapGuard"));
    }

    [Fact]
    public void A_store_that_stays_shut_says_why()
    {
        Enter(age: 30);
        // The request for the store's purchases is refused, and its message reappears inside the
        // dialog's text. OpenShop is not used, since the error dialog is what has to be awaited.
        Server.Faults.Plan(new PlannedFault("store/purchases", Fault.Refuse, Message: "棚おろし中です。"));
        ChargeShopDialog.Show();
        PlayUntil(() => IsShown("ConfirmDialog(Clone)") && IsFree);
        Assert.Equal("初期化に失敗しました:棚おろし中です。PurchasingUnavailable", Message);
    }

    [Fact]
    public void Whatever_the_store_breaks_on_the_counter_is_free_again()
    {
        Enter(age: 30);
        OpenShop();
        // There is no such pack.
        Stage.Root.GetBelow<IAPManager>()!.StartPayment(null!);
        PlayUntil(() => IsShown("ConfirmDialog(Clone)"));
        Answer("ConfirmButton");
        // Buy also returns when a ConfirmDialog shows up, so the line after it makes sure that it
        // was the store's sheet.
        Buy();
        Assert.True(IsShown("StoreSheet(Clone)"));
    }

    [Fact]
    public void A_pass_has_its_second_cover_as_soon_as_it_is_paid()
    {
        Enter(age: 30);
        OpenShop();
        Assert.False(HasCover());

        // Buy is not used here: this pack's dialog has a BuyButton where the other one has a
        // PurchaseButton.
        ChargeShopDialog.Instance!.OnClickPackItem(ChargeShopDialog.Instance.PackOf("code_payment_shop_battle_pass_0001"));
        Answer("BuyButton");
        Answer("PayButton");
        PlayUntil(() => IsShown("ConfirmDialog(Clone)") && IsFree);
        Answer("ConfirmButton");

        // The client's own copy of the pass is watched, which changes without a new login.
        PlayUntil(HasCover);
        Assert.True(App.core.playerVO.UpdateBattlePassBadgeFlag);

        // A player without a current pass gives null, which does not match the pattern and counts
        // as no cover.
        static bool HasCover() => App.core.playerVO.CurrentBattlePass(1) is { havePremiumPass: true };
    }

    [Fact]
    public void A_pack_of_a_new_rank_leads_to_the_counter_and_asks_for_nothing()
    {
        Enter(age: 30);
        RankUpPackDialog.ShowAll();
        Play(1);

        Tap("RankUpPaymentData(Clone)");

        PlayUntil(() => IsShown("ChargeShopDialog(Clone)") && IsFree);
        Play(1);
        // Only the shop may be left: neither the rank dialog nor a question lies over or under it.
        Assert.Single(DialogManager.instance.Node.GetAllBelow<DialogBase>());
    }

    [Fact]
    public void Whoever_comes_for_a_pass_finds_it_in_whatever_tab_it_lies()
    {
        Enter(age: 30);
        OpenShop();
        var shop = ChargeShopDialog.Instance!;
        var (pass, other) = (shop.PackOf("code_payment_shop_battle_pass_0001"), shop.PackOf("code_payment_shop_growth"));
        // The pass is moved into the same tab as the growth pack, so it no longer lies where
        // passes usually do.
        pass.kind = other.kind;
        // Seven entries of the same pack surround the pass, which comes fourth, so the tab has to
        // scroll to bring it into view.
        shop.Initialize([other, other, other, pass, other, other, other, other], moveToBattlePass: true);
        Play(0.5);

        Find("PackToggle1").Get<Toggle>()!.IsOn = true;
        Play(0.5);

        Assert.Equal(240, Find("ItemPackContent").Position.Y);
    }

    [Fact]
    public void A_pack_whose_time_is_up_leaves_the_counter()
    {
        Enter(age: 30);
        OpenShop();
        var shop = ChargeShopDialog.Instance!;
        var (lasting, ending) = (shop.PackOf("code_payment_shop_growth"), shop.PackOf(pack));
        ending.kind = lasting.kind;
        // The time must be set before Initialize lays out the goods. The half second and the 3
        // seconds played below add up to 3.5, just past the end.
        ending.end_at = App.Now.AddSeconds(3);
        shop.Initialize([lasting, ending], moveToBattlePass: false);
        Find("PackToggle1").Get<Toggle>()!.IsOn = true;
        Play(0.5);
        Assert.Equal([lasting.name, ending.name], OnSale());

        Play(3);

        // Initialize is not called again: the shop has to drop the pack by itself while time goes
        // by.
        Assert.Equal([lasting.name], OnSale());

        // Items that are switched off may still be in the tree, so only active ones count as on
        // sale.
        IEnumerable<string> OnSale() =>
            Stage
                .Root.GetAllBelow<ChargePackItem>()
                .Where(static item => item.Node.ActiveInTree)
                .Select(static item => item.Node.Find("TitleText")!.Get<Label>()!.Text);
    }

    [Fact]
    public void A_crystal_in_a_pack_tells_what_it_is_like_any_other_thing()
    {
        Enter(age: 30);

        Scenes.ChargeShop.PackPart.OpenDetails(new() { kind = 1, item_code = "code_item_1020_0001" });

        PlayUntil(() => IsShown("ItemDetailDialog(Clone)"));
    }

    [Fact]
    public void Whoever_corrects_his_age_may_buy_by_it_at_once()
    {
        Enter(age: 15);
        OpenShop();
        Find("PackToggle2").Get<Toggle>()!.IsOn = true;
        Play(0.5);
        // At 15 the dearest gems are barred. The same shop stays open while the age is corrected,
        // so its buttons must be brought up to date in place.
        Assert.False(CanBuyTheDearest());

        ChargeShopDialog.Instance!.OnClickAgeSelectButton();
        Play(0.5);
        Write("YearInput", "1990");
        Write("MonthInput", "4");
        Confirm();
        Answer("YesButton");

        PlayUntil(() => !IsShown("AgeSelectDialog(Clone)") && IsFree);
        Play(0.5);
        Assert.True(CanBuyTheDearest());

        // Takes the last gem item in the tree for the dearest, so the test depends on the order in
        // which the shop lists them.
        bool CanBuyTheDearest() => Stage.Root.GetAllBelow<ChargeGemItem>()[^1].Get<Button>()!.Interactable;
    }

    [Fact]
    public void The_odds_of_a_ticket_are_those_of_all_draws_that_take_it()
    {
        Enter(age: 30);
        ProbabilityDialog.Show(Scenes.ChargeShop.PackPart.GachasOf(new PaymentShopItemVO { item_code = "code_item_1040_0002" }));
        var names = new List<string>();
        PlayUntil(() => IsShown("ProbabilityDialog(Clone)") && IsFree);
        Play(0.5);
        // Collects a name, then goes right as long as there is an arrow. Each step waits for the
        // name to change, so two neighbouring draws must not share one.
        for (names.Add(Draw()); IsShown("RightGachaButtonGO"); names.Add(Draw()))
        {
            Tap("RightGachaButtonGO");
            PlayUntil(() => Draw() != names[^1] && IsFree);
        }
        Assert.Equal(["えらんで一冊", "刃物は選んで", "十冊いっぺん"], names);
        Assert.True(IsShown("LeftGachaButtonGO"));

        string Draw() => Find("GachaText").Get<Label>()!.Text;
    }

    /// <summary>
    /// The outcome is static and would carry over into the next test if one failed before setting
    /// it back.
    /// </summary>
    protected override void Leave()
    {
        PurchaseStore.Outcome = PurchaseOutcome.AsThePlayerDecides;
        base.Leave();
    }

    /// <summary>
    /// The birthday is put in January of the year that many years ago, so the age holds whatever
    /// month it is now. With 0 no age is sent.
    /// </summary>
    private void Enter(int age)
    {
        LogInAndWait();
        if (age > 0)
            App.proxy.playerProxy.UpdateAge(App.Now.Year - age, 1, null);
        PlayUntil(() => IsFree);
    }

    private void Restart()
    {
        StartAgain();
        LogInAndWait();
    }

    /// <summary>
    /// A shop that is already open is used again instead of laying a second one over it.
    /// </summary>
    private void OpenShop()
    {
        if (ChargeShopDialog.Instance == null)
            ChargeShopDialog.Show();
        PlayUntil(() => IsShown("ChargeShopDialog(Clone)") && IsFree);
        Play(0.5);
    }

    /// <summary>Up to the store's own question.</summary>
    private void Buy()
    {
        // When the store decides without asking, a ConfirmDialog comes in place of the sheet, so
        // either of them ends the wait.
        var shop = ChargeShopDialog.Instance!;
        shop.OnClickPackItem(shop.PackOf(pack));
        Answer("PurchaseButton");
        PlayUntil(() => Shown("StoreSheet(Clone)", "ConfirmDialog(Clone)") && IsFree);
    }

    /// <summary>
    /// Waits until the button can be seen and no request is under way. The pauses give dialogs time
    /// to finish moving before the tap and after it.
    /// </summary>
    private void Answer(string button)
    {
        PlayUntil(() => IsShown(button) && IsFree);
        Play(0.5);
        Tap(button);
        Play(0.5);
    }

    private void Confirm() => Answer("ConfirmationButton");

    private void Write(string field, string text) => Find(field).Get<TextField>()!.Text = text;

    private bool Shown(params string[] names) => names.Any(IsShown);

    /// <summary>
    /// Asks the server's records and not the client. Free and paid power are added up, as a price
    /// may come out of either, and the pack's goods are counted as presents bearing its name.
    /// </summary>
    private (int Power, int Presents) Owned() =>
        OnServer(records =>
        {
            var player = records.Find<Player>(App.core.playerVO.id)!;
            return (
                player.FreePower + player.PaidPower,
                records.Of<Present>(player.Id).Count(present => present.Subject == "はじめの灯りパック")
            );
        });
}
