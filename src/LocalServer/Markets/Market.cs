/*
 * Lets players put things on offer, buy them and take them back. Selling checks the offer first,
 * then takes the goods from the seller and stores them as a MarketOffer, which others see once its
 * preparation is over. Buying takes the taxed price, passes the goods on through Receive and lets
 * HandOver note the trade, shrink the offer and pay the seller; taking back uses Receive too, but
 * books no trade. A weapon on offer stays in the records without an owner, and the offer's
 * WeaponId leads back to it.
 */
using LocalServer.Items;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Weapons;
using Rules.Formulas;

namespace LocalServer.Markets;

/// <summary>The rules of the market: everybody has one offer of each thing, the cheapest is sold first, and the house keeps a tax.</summary>
public static class Market
{
    /// <summary>What is kept of the trades in each thing: whoever deals a lot in one pushes out nothing of the others.</summary>
    public const int MostTrades = 50;

    /// <summary>
    /// An offer made at 12:00 is shown to others from 12:10; until then OnShow leaves it out.
    /// </summary>
    private static readonly TimeSpan Preparation = TimeSpan.FromMinutes(10);

    /// <summary>What the player can buy of a thing, the cheapest first.</summary>
    public static List<MarketOffer> Offers(Call call, string itemCode) =>
        [.. OnShow(call).Where(offer => offer.ItemCode == itemCode).OrderBy(offer => offer.Price).ThenBy(offer => offer.Id)];

    /// <summary>All that the player can buy.</summary>
    public static IEnumerable<MarketOffer> OnShow(Call call) =>
        call.Records.All<MarketOffer>().Where(offer => offer.PlayerId != call.Player.Id && offer.DisplayAt <= call.Now);

    /// <summary>What was sold of a thing, the oldest first.</summary>
    public static IEnumerable<MarketTrade> Trades(Call call, string itemCode) =>
        call.Records.All<MarketTrade>().Where(trade => trade.ItemCode == itemCode);

    public static void SellItem(Call call, string itemCode, int count, int price)
    {
        // A weapon has to go through SellWeapon, which ties the offer to that very weapon; here
        // the offer would carry only a count.
        if (KindOf(call, itemCode) == ItemKind.Weapon)
            throw Refusal.Unreadable("item_code");
        // Throws before anything is taken, so a refused offer costs the player nothing.
        CheckOffer(call, itemCode, count, price);
        Inventory.Take(call, itemCode, count);
        Add(call, itemCode, count, price, 0);
    }

    /// <summary>Only a new weapon that nobody carries.</summary>
    public static void SellWeapon(Call call, Weapon weapon, int price)
    {
        // Offers name items, not weapon codes, so the item that stands for this weapon is looked
        // up. First throws if the masters have none.
        var item = call
            .Masters.All("item_masters")
            .First(row => (ItemKind)row.Number("kind") == ItemKind.Weapon && row.Text("kind_code") == weapon.WeaponCode)
            .Text("code");
        // Favourites and weapons with a locked stamp are refused as well as those that are
        // levelled or carried.
        if (weapon.Level > 1 || weapon.UnitId > 0 || weapon.Favorited || weapon.WeaponPassiveAbilities.Exists(stamp => stamp.IsLock))
            throw new Refusal("この装備品は、出品できません。");
        CheckOffer(call, item, 1, price);
        WeaponRoutes.Forget(call, [weapon]);
        // Nobody owns it while it is on offer. The record must stay, for Receive finds it by its
        // id and gives it the next owner.
        weapon.PlayerId = 0;
        Add(call, item, 1, price, weapon.Id);
    }

    /// <returns>The weapon, if it is one.</returns>
    public static Weapon? Buy(Call call, MarketOffer offer, int count)
    {
        // Part of the offer may have been sold since the buyer saw it.
        if (count > offer.Count)
            throw new Refusal("この出品は、もう売り切れました。");
        // Expects an offer that is on show to this player, so that the list has a first entry.
        // Equal prices pass: of offers at 100, 100 and 120, either of the first two can be bought,
        // but the third is refused.
        if (Offers(call, offer.ItemCode)[0].Price < offer.Price)
            throw new Refusal("もっと安い出品があります。");
        var total = MarketPrice.WithTax(count, offer.Price, call.Masters.Settings.Number("market_tax"));
        // Inventory takes an int, so a larger total is refused while the argument is worked out,
        // before any money is taken.
        Inventory.Take(call, CurrencyOf(call, offer.ItemCode), total <= int.MaxValue ? (int)total : throw Refusal.Unreadable("count"));
        var weapon = Receive(call, offer, count);
        HandOver(call, offer, count, call.Player.Name, call.Now);
        return weapon;
    }

    /// <returns>The weapon, if it is one.</returns>
    public static Weapon? TakeBack(Call call, MarketOffer offer)
    {
        // Gives back only what is still unsold. If the armoury is full this throws before the
        // offer is removed, and the offer stands.
        var weapon = Receive(call, offer, offer.Count);
        call.Records.Remove(offer);
        return weapon;
    }

    /// <summary>Books what was sold. The seller finds the price among his presents, without the tax.</summary>
    public static void HandOver(Call call, MarketOffer offer, int count, string buyer, DateTime at)
    {
        // The seller is usually not the player of the call, so he is found through the offer. The
        // buyer comes as a bare name and needs no record here.
        var seller = call.Records.Find<Player>(offer.PlayerId)!;
        call.Records.Add(
            new MarketTrade
            {
                ItemCode = offer.ItemCode,
                Count = count,
                Price = offer.Price,
                SellerName = seller.Name,
                BuyerName = buyer,
                SoldAt = at,
            }
        );
        call.Records.KeepNewest(Trades(call, offer.ItemCode), MostTrades);
        offer.Count -= count;
        // No empty offer may stay behind: it would still count against the seller's limit and bar
        // him from offering the same thing again.
        if (offer.Count == 0)
            call.Records.Remove(offer);
        // The trade is noted for stallholders too, but they get no present.
        if (Stallholders.IsOne(call, seller))
            return;
        // Three sold at 100 bring the seller 300, whatever tax the buyer paid on top.
        PresentBox.Put(
            call.Records,
            seller.Id,
            $"バザーの売り上げ「{Inventory.Row(call.Masters, offer.ItemCode).Text("name")}」{count}個",
            CurrencyOf(call, offer.ItemCode),
            offer.Price * count,
            call.Now
        );
        PresentBox.TellCount(call, seller);
    }

    /// <summary>Weapons are paid in silver, all else in 氣力.</summary>
    public static string CurrencyOf(Call call, string itemCode) =>
        (call.Masters.All("market_price_masters").FirstOrDefault(row => row.Text("item_code") == itemCode) ?? throw NotDealtIn()).Text(
            "currency_item_code"
        );

    /// <summary>
    /// Changes nothing and throws on the first broken rule, so it must run before the goods leave
    /// the seller.
    /// </summary>
    private static void CheckOffer(Call call, string itemCode, int count, int price)
    {
        var own = call.Records.Of<MarketOffer>(call.Player.Id);
        if (!Inventory.Row(call.Masters, itemCode).Flag("marketable"))
            throw NotDealtIn();
        // Offers still in preparation count too, since all of the player's own are read, not just
        // those on show.
        if (own.Exists(offer => offer.ItemCode == itemCode))
            throw new Refusal("同じ品を、もう出品しています。");
        if (own.Count >= call.Player.MaxMarketItemCount)
            throw new Refusal("これ以上出品できません。");
        // Multiplied as long: 100,000 pieces at 100,000 make 10,000,000,000, which as an int would
        // wrap to 1,410,065,408 and could slip under the limit.
        if ((long)count * price > call.Masters.Settings.Number("limit_money"))
            throw new Refusal("合計の値段が高すぎます。");
    }

    /// <summary>
    /// The goods must already be out of the seller's hands. A weaponId of 0 means that no stored
    /// weapon belongs to the offer.
    /// </summary>
    private static void Add(Call call, string itemCode, int count, int price, int weaponId) =>
        call.Records.Add(
            new MarketOffer
            {
                PlayerId = call.Player.Id,
                ItemCode = itemCode,
                Count = count,
                Price = price,
                WeaponId = weaponId,
                DisplayAt = call.Now + Preparation,
            }
        );

    /// <summary>
    /// Gives the goods to the player of the call, whether he buys or takes back; the offer itself
    /// is left to the caller.
    /// </summary>
    private static Weapon? Receive(Call call, MarketOffer offer, int count)
    {
        if (KindOf(call, offer.ItemCode) != ItemKind.Weapon)
        {
            Rewarding.Give(call, offer.ItemCode, count);
            return null;
        }
        // Checked before a weapon is made or changes hands.
        if (Armoury.Room(call) == 0)
            throw new Refusal("装備品がいっぱいです。");
        // Without a stored weapon behind the offer, a new one is made from the item's kind_code.
        if (offer.WeaponId == 0)
            return Armoury.Add(call, Inventory.Row(call.Masters, offer.ItemCode).Text("kind_code"), 1)[0];
        // Otherwise the very weapon that was offered changes its owner, and no second one comes
        // into being.
        var weapon = call.Records.Find<Weapon>(offer.WeaponId)!;
        weapon.PlayerId = call.Player.Id;
        return weapon;
    }

    private static ItemKind KindOf(Call call, string itemCode) => (ItemKind)Inventory.Row(call.Masters, itemCode).Number("kind");

    /// <summary>
    /// Returned rather than thrown, so that callers can use it in a throw expression after ??.
    /// </summary>
    private static Refusal NotDealtIn() => new("この品は、市では扱いません。");
}
