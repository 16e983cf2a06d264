using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.Presents;

/// <summary>Opens presents, one by one or a page at a time.</summary>
public static class PresentRoutes
{
    private const int PerPage = 50;
    private const int WithoutAp = 2;

    public static void Add(Routes routes)
    {
        routes.Read("present_boxes", call => View(call, []));
        routes.Post("present_boxes/{}/receive", Receive);
        routes.Post("present_boxes/receive_all", ReceiveAll);
    }

    private static object Receive(Call call)
    {
        var present = PresentBox.Waiting(call.Records, call.Player.Id, call.Now).Find(present => present.Id == call.Id);
        return Open(call, present ?? throw new Refusal("このプレゼントは、もうありません。"));
    }

    private static object ReceiveAll(Call call)
    {
        var withoutAp = call.Values.Number("kind") == WithoutAp;
        var opened = Page(call)
            .Where(present => !withoutAp || (ItemKind)Inventory.Row(call.Masters, present.AttachCode).Number("kind") != ItemKind.Ap)
            .Select(present => Open(call, present))
            .ToList();
        return View(call, opened);
    }

    private static Reward Open(Call call, Present present)
    {
        present.ReceivedAt = call.Now;
        return Rewarding.Give(call, present.AttachCode, present.AttachNum);
    }

    /// <summary>The newest first.</summary>
    private static List<Present> Page(Call call) =>
        [
            .. Enumerable
                .Reverse(PresentBox.Waiting(call.Records, call.Player.Id, call.Now))
                .Skip((Math.Max(1, call.Values.Number("page", 1)) - 1) * PerPage)
                .Take(PerPage),
        ];

    private static object View(Call call, List<Reward> opened)
    {
        var waiting = PresentBox.Waiting(call.Records, call.Player.Id, call.Now).Count;
        return new
        {
            ReceivablePresentBoxes = Page(call).Select(present => View(call, present)),
            ReceivedPresentBoxes = call
                .Records.Of<Present>(call.Player.Id)
                .Where(present => present.ReceivedAt is not null)
                .OrderByDescending(present => present.ReceivedAt)
                .Take(PerPage)
                .Select(present => View(call, present)),
            RewardItems = opened,
            MaxPage = Math.Max(1, (waiting + PerPage - 1) / PerPage),
        };
    }

    private static object View(Call call, Present present) =>
        new
        {
            present.Id,
            present.Subject,
            present.AttachCode,
            present.AttachNum,
            AttachName = Inventory.Row(call.Masters, present.AttachCode).Text("name"),
            TimeLimitWords = $"あと{Math.Max(1, (int)Math.Ceiling((present.ExpiresAt - call.Now).TotalDays))}日",
            ReceivedAt = present.ReceivedAt is { } time ? (object)time : "",
        };
}
