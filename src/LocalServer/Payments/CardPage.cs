/*
 * Lets a player pay for a pack on a web page outside the client. Order signs a token with the
 * buyer, the pack and a fresh transaction id; Answer takes the page's request and has Write check
 * the token, then show the offer, sell or give up through Counter. The client later calls Finish,
 * which hands over the goods and closes the order. The transaction id ties these steps together:
 * it names the stored order, so a repeated request finds it instead of paying again.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using LocalServer.Accounts;
using LocalServer.Items;
using LocalServer.Links;
using LocalServer.Masters;
using LocalServer.Pages;
using LocalServer.Players;
using LocalServer.Requests;
using Microsoft.AspNetCore.Http;

namespace LocalServer.Payments;

/// <summary>
/// The counter's page for those who pay in a window of the web. Its address carries a signed order: who buys what, once.
/// </summary>
public sealed class CardPage(World world)
{
    private const string Path = "/api/payment_shops/connect_to_sbps";
    /// <summary>
    /// Signed into the token and compared in Write, so that a token signed for another use isn't
    /// taken for an order.
    /// </summary>
    private const string Purpose = "card_page";
    private static readonly TimeSpan Life = TimeSpan.FromHours(1);

    public static bool Serves(HttpRequest request) => HttpMethods.IsGet(request.Method) && request.Path == Path;

    /// <param name="end">The server ends.</param>
    public async Task Answer(HttpContext context, CancellationToken end)
    {
        if (!await world.Pace.Await(context.Connection.Id, context.RequestAborted, end))
            return;
        context.Response.Headers.CacheControl = "no-store";
        var values = await Parameters.Of(context.Request);
        var page = "";
        try
        {
            // A Refusal thrown inside Write comes out through Act and becomes a page of its own.
            // The page is sent only after Act has ended.
            await Call.Act(world, call => page = Write(call, values));
        }
        catch (Refusal refusal)
        {
            page = SitePages.Html("お支払いできませんでした", $"<p>{SitePages.Text(refusal.Message)}</p>{Leave}");
        }
        await SitePages.Send(context, page);
    }

    /// <summary>What the page's address says: signed, so that nobody changes what is bought or who pays.</summary>
    public static string Order(Call call) =>
        SignedTokens.Sign(
            call.Records,
            new JsonObject
            {
                ["aud"] = Purpose,
                ["sub"] = $"{call.Player.Id}",
                ["jti"] = Secrets.New(),
                ["product"] = Packs.Find(call, call.Values.Text("payment_shop_code")).Text("code"),
            },
            call.Now + Life
        );

    /// <summary>Hands over what was paid for since the last question.</summary>
    public static object Finish(Call call)
    {
        // Takes the first order from this page that is paid or cancelled; others wait for the next
        // call.
        var order = Counter.Of(call, OrderStatus.Paid, OrderStatus.Cancelled).Find(order => order.PaidBy == PaidBy.CardPage);
        if (order is null)
            return new { Status = PaymentState.Welcome };
        // Read before HandOver, which moves a paid order on to HandedOver. For a cancelled order
        // HandOver does nothing.
        var isPaid = order.Status == OrderStatus.Paid;
        Counter.HandOver(call, order);
        // Either way the order drops out of the search above, so the next call doesn't report it
        // again.
        if (isPaid)
            order.Status = OrderStatus.Settled;
        else
            call.Records.Remove(order);
        var code = order.Pack.Text("code");
        return new
        {
            Status = isPaid ? PaymentState.Complete : PaymentState.GivenUp,
            PaymentShopCode = code,
            SbpsProductId = code,
        };
    }

    private const string Leave = "<p>この窓を閉じると、お店に戻ります。</p>";

    private static string Write(Call call, Parameters values)
    {
        var token = values.Text("payment_shop_code");
        if (SignedTokens.Read(call.Records, token, call.Now) is not { } order || (string?)order["aud"] != Purpose)
            throw new Refusal("このご注文は、もう使えません。");
        var buyer = call.Records.Find<Player>(int.Parse((string)order["sub"]!, CultureInfo.InvariantCulture))!;
        var transaction = (string)order["jti"]!;
        // The request itself names no player. The buyer from the token must be set before packs
        // are looked up or sold, because Counter works on the call's player.
        call.Become(buyer);
        // Reloading the page after paying or leaving ends here, with the outcome already on
        // record, and takes no second price.
        if (call.Records.Find<StoreOrder>(transaction) is { } known)
            return Told(known);
        var pack = Packs.Find(call, (string)order["product"]!);
        // Only these two words change anything. Opening the plain address, or one with an unknown
        // act, just shows the sheet.
        return values.OptionalText("act") switch
        {
            "pay" => Told(Counter.Sell(call, pack, PaidBy.CardPage, transaction)),
            "leave" => Told(Counter.GiveUp(call, pack, transaction)),
            _ => Sheet(call, pack, $"{Path}?payment_shop_code={Uri.EscapeDataString(token)}&act="),
        };
    }

    /// <summary>
    /// The address ends in "act=", and each link adds its own word to it. Both carry the same
    /// token, so they lead back to the same transaction.
    /// </summary>
    private static string Sheet(Call call, Row pack, string address)
    {
        var currency = pack.Text("currency_item_code");
        var name = SitePages.Text(Inventory.Row(call.Masters, currency).Text("name"));
        return SitePages.Html(
            pack.Text("name"),
            $"""
            <p>お支払い　<strong>{name} {pack.Number("price"):N0}</strong></p>
            <p>持っている{name}　{Inventory.Count(call, currency):N0}</p>
            <p><a href="{SitePages.Text(address + "pay")}">支払う</a></p>
            <p><a href="{SitePages.Text(address + "leave")}">やめる</a></p>
            """
        );
    }

    /// <summary>
    /// Whatever isn't cancelled counts as paid, so an order that has since been handed over or
    /// settled still shows the same page.
    /// </summary>
    private static string Told(StoreOrder order) =>
        order.Status == OrderStatus.Cancelled
            ? SitePages.Html("お支払いをやめました", Leave)
            : SitePages.Html("お支払いが済みました", Leave);
}
