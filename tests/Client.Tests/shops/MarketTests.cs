/*
 * Plays buying, offering and taking back on the player market against a server whose records the
 * tests may change behind the client's back. Enter stocks the player and one resident's offer and
 * opens the bazaar; Offer puts something up for sale. The client keeps its own count of goods and
 * money after each step, and AssertKnown compares that count with what a fresh login brings. A
 * change to either side's counting shows up there.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Items;
using LocalServer.Markets;
using LocalServer.Residents;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.shops;

public class MarketTests : OnlineTest
{
    private const string honey = "code_item_1999_0005";
    private const string shears = "code_item_0001_3302_01";

    [Fact]
    public void What_is_bought_offered_and_taken_back_is_counted_as_the_server_counts_it()
    {
        var screen = Enter();
        int owned = Owned(honey);
        screen.OnClickBazaarListItem(honey);
        PlayUntil(() => IsShown("BazaarIndexListItem(Clone)") && IsFree);
        int money = App.core.playerVO.money;
        Answer("BazaarIndexListItem(Clone)");
        PlayUntil(() => IsShown("BazaarBuyDialog(Clone)"));
        Answer("BuyButton");
        PlayUntil(() => !IsShown("BazaarBuyDialog(Clone)") && IsShown("BazaarListItem(Clone)") && IsFree);
        // This count is the client's own, taken without a new login.
        Assert.Equal(owned + 1, Owned(honey));
        Assert.True(App.core.playerVO.money < money);

        Answer("ChangeBazzarSell");
        PlayUntil(() => IsShown("ChangeBazzarBuy") && IsFree);
        Offer(screen, honey, () =>
        {
            // The dialog starts at one piece, so ten more make the 11 that are missing afterwards.
            Answer("PlusTenButton");
            // Past nine a wheel begins anew, and its neighbour stays.
            var wheels = Find("BazaarSellDialog(Clone)").Get<BazaarSellDialog>()!;
            int price = wheels.singlePrice;
            // Wheel 5 stands for the hundred thousands. Turned down from 0 it shows 9, which adds
            // 900,000; turned up again it returns to 0 and carries nothing over. This needs a
            // starting price with a 0 in that place.
            wheels.OnClickDownPriceButton(5);
            Assert.Equal(price + 900_000, wheels.singlePrice);
            wheels.OnClickUpPriceButton(5);
            Assert.Equal(price, wheels.singlePrice);
        });
        Assert.Equal(owned + 1 - 11, Owned(honey));
        Offer(screen, shears, static () => { });
        // Logs in anew in the middle of the test, and the screen opened before goes on being used.
        AssertKnown();

        screen.OnClickMyListButton();
        PlayUntil(() => IsShown("BazaarMyListItem(Clone)") && IsFree);
        Assert.Equal("出品数2/5", Find("SellNumText").Get<Label>()!.Text);
        Answer("BazaarMyListItem(Clone)");
        Answer("DecideButton");
        // The text is waited for as well, because the dialog may close before the list is counted
        // anew.
        PlayUntil(() => !IsShown("BazaarCancelDialog(Clone)") && IsFree && Find("SellNumText").Get<Label>()!.Text == "出品数1/5");
        // The tab that he came from leads back.
        Answer("Tab2");
        PlayUntil(() => IsShown("BazaarListItem(Clone)") && IsFree);
        AssertKnown();
    }

    [Fact]
    public void Whoever_is_too_late_hears_of_it_and_keeps_his_money()
    {
        var screen = Enter();
        MarketItemVO? offer = null;
        App.proxy.bazaarProxy.GetMinimumuPrice(honey, cheapest => offer = cheapest);
        PlayUntil(() => offer is not null && IsFree);
        screen.OpenBuyItemDialog(offer!);
        PlayUntil(() => IsShown("BazaarBuyDialog(Clone)"));
        // The offer vanishes only on the server, after the dialog has opened, so the client still
        // believes in it when it buys.
        OnServer(records => records.Remove(records.Find<MarketOffer>(offer!.id)!));
        string before = Known();
        Answer("BuyButton");
        PlayUntil(() => !IsShown("BazaarBuyDialog(Clone)") && IsFree);
        // Neither goods nor money may change on the client before it logs in again; the next line
        // then checks this against the server.
        Assert.Equal(before, Known());
        AssertKnown();
    }

    /// <summary>Others buy on while he looks at his offers.</summary>
    [Fact]
    public void Of_an_offer_that_was_sold_in_part_the_rest_comes_back()
    {
        var screen = Enter();
        int owned = Owned(honey);
        Offer(screen, honey, () => Answer("PlusTenButton"));
        screen.OnClickMyListButton();
        PlayUntil(() => IsShown("BazaarMyListItem(Clone)") && IsFree);
        // Eleven were offered and 4 are sold, so 7 come back: the player ends with 4 fewer than at
        // the start. Single demands that this is the player's only offer.
        OnServer(records => records.Of<MarketOffer>(App.core.playerVO.id).Single().Count -= 4);
        Answer("BazaarMyListItem(Clone)");
        Answer("DecideButton");
        PlayUntil(() => !IsShown("BazaarCancelDialog(Clone)") && IsFree);
        Assert.Equal(owned - 4, Owned(honey));
        AssertKnown();
    }

    /// <summary>Room for more costs him: he is asked only if he needs it.</summary>
    [Theory]
    [InlineData(0, "YesNoDialog(Clone)")]
    [InlineData(1, "BazaarSellDialog(Clone)")]
    public void A_place_that_has_become_free_since_he_came_in_can_be_used(int sold, string dialog)
    {
        var screen = Enter();
        OnServer(records =>
        {
            // Fills each place the player has, directly on the server, so the client learns of it
            // only when it opens the list.
            for (int i = 0; i < App.core.playerVO.max_market_item_count; i++)
                records.Add(
                    new MarketOffer
                    {
                        PlayerId = App.core.playerVO.id,
                        ItemCode = shears,
                        Count = 1,
                        Price = 1,
                        DisplayAt = Server.World.Now.AddDays(1),
                    }
                );
        });
        screen.OnClickMyListButton();
        PlayUntil(() => IsShown("BazaarMyListItem(Clone)") && IsFree);
        Answer("ChangeBazzarSell");
        PlayUntil(() => IsShown("BazaarListItem(Clone)") && IsFree);
        // The list is copied first, so that removing offers does not disturb the run through them.
        // With 0 sold the places stay full and the question comes; with 1 sold the selling dialog
        // opens at once.
        OnServer(records => records.Of<MarketOffer>(App.core.playerVO.id).Take(sold).ToList().ForEach(offer => records.Remove(offer)));
        screen.OnClickBazaarListItem(honey);
        PlayUntil(() => (IsShown("YesNoDialog(Clone)") || IsShown("BazaarSellDialog(Clone)")) && IsFree);
        Assert.True(IsShown(dialog));
    }

    [Fact]
    public void What_he_wants_to_keep_he_can_not_offer()
    {
        LogInAndWait();
        // Only a weapon that nobody carries and that is not yet marked can show the difference:
        // the mark alone lowers the number by one, without asking the server.
        var weapon = App.core.playerVO.weapons.Find(static weapon => weapon is { level: 1, unit_id: 0, favorited: false })!;
        var item = MasterVO.Instance.item_masters.Find(row => row.kind_code == weapon.weapon_code)!;
        int free = item.have_num_in_bazaar;
        weapon.favorited = true;
        Assert.Equal(free - 1, item.have_num_in_bazaar);
    }

    /// <summary>A set with a weapon that is gone could neither be kept nor put on.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    public void A_weapon_that_is_offered_leaves_its_set_and_one_that_is_in_none_goes_first(int owned, int left)
    {
        var screen = Enter(owned);
        var set = App.core.unitVOs[0].weapon_presets;
        // One of the player's free shears goes into the set. If it is the only pair, selling it
        // empties the set; of two, the one outside is sold and the set keeps its 1. The set must
        // be empty before.
        set.Add(new(App.core.playerVO.weapons.Find(static weapon => weapon is { weapon_code: "code_weapon_3302_01", unit_id: 0 })!.id, 1));
        Offer(screen, shears, static () => { });
        Assert.Equal(left, set.Count);
    }

    /// <summary>
    /// The first login makes the player known, so that the server's records can be filled for him;
    /// the second brings those goods to the client. The offer belongs to a resident, as the player
    /// needs somebody else's to buy.
    /// </summary>
    private BazaarScreen Enter(int shearsOwned = 1)
    {
        LogInAgain();
        OnServer(records =>
        {
            var player = records.Find<LocalServer.Players.Player>(App.core.playerVO.id)!;
            Inventory.Put(records, player.Id, honey, 30, Server.World.Now);
            records.Add(
                new MarketOffer
                {
                    PlayerId = records.All<Resident>()[0].PlayerId,
                    ItemCode = honey,
                    Count = 5,
                    Price = 120,
                    DisplayAt = Server.World.Now,
                }
            );
            // The generator starts from the same seed each time, so the weapons come out alike in
            // every run.
            for (int i = 0; i < shearsOwned; i++)
                LocalServer.Weapons.Armoury.Add(records, Server.World.Masters, player.Id, "code_weapon_3302_01", new Random(1));
        });
        LogInAgain();
        var screen = Dialogs.New<BazaarScreen>(SceneLoader.Instance.mainContentGO);
        screen.Initialize(isBuy: true, static _ => { }, null, null);
        PlayUntil(() => IsShown("BazaarListItem(Clone)") && IsFree);
        return screen;
    }

    /// <summary>
    /// The caller's choice is made after the price is set and before the sale, so it can change
    /// both number and price.
    /// </summary>
    private void Offer(BazaarScreen screen, string item, Action choose)
    {
        screen.OpenSellItemDialog(item);
        PlayUntil(() => IsShown("BazaarSellDialog(Clone)") && IsFree);
        Play(0.4);
        var dialog = Find("BazaarSellDialog(Clone)").Get<BazaarSellDialog>()!;
        // An offer needs a price, so a wheel is turned up once if none is suggested.
        if (dialog.singlePrice == 0)
            dialog.OnClickUpPriceButton(1);
        choose();
        Answer("SellButton");
        PlayUntil(() => !IsShown("BazaarSellDialog(Clone)") && IsFree);
    }

    /// <summary>The client has counted along: a fresh login tells the same.</summary>
    private void AssertKnown()
    {
        // Has to be read before the login, which replaces the client's figures with the server's.
        string counted = Known();
        LogInAgain();
        Assert.Equal(Known(), counted);
    }

    private void LogInAgain()
    {
        LogInAndWait();
    }

    private void Answer(string button)
    {
        PlayUntil(() => IsShown(button) && IsFree);
        Play(0.4);
        Tap(button);
        Play(0.3);
    }

    /// <summary>
    /// The number stands in the client's shared item row, so it shows what the client has counted
    /// and not what the server holds.
    /// </summary>
    private static int Owned(string item) => MasterVO.Instance.ItemMasterDic[item].have_num;
}
