/*
 * Shows the present box and moves presents out of it into the player's holdings. Both the list and
 * the taking of a whole page go through Page, which first divides presents too large to be held
 * and then cuts out the page asked for. Taking always runs in the same order: check for room, mark
 * as received, give the content, then tell the client the new count. Presents that are taken stay
 * in the records and are shown as a second list.
 */
using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;
using Rules.Formulas;

namespace LocalServer.Presents;

/// <summary>Opens presents, one by one or a page at a time.</summary>
public sealed class PresentRoutes : Subject
{
    private const int PerPage = 50;

    public override void Add(Routes routes)
    {
        routes.Get("present_boxes", call => View(call, []));
        routes.Post("present_boxes/{}/receive", Receive);
        routes.Post("present_boxes/receive_all", ReceiveAll);
    }

    public override void Arrive(Call call) => PresentBox.Tidy(call.Records, call.Player.Id, call.Now);

    public override object Badges(Call call) => new { Present = PresentBox.Waiting(call.Records, call.Player.Id, call.Now).Count };

    private static object Receive(Call call)
    {
        // Only waiting presents are searched, so one that was taken or has run out is refused, and
        // a repeated request can't give it twice.
        var present = PresentBox.Waiting(call.Records, call.Player.Id, call.Now).Find(present => present.Id == call.Id)
            ?? throw new Refusal("このプレゼントは、もうありません。");
        if (!Rewarding.HasRoom(call, present.AttachCode, present.AttachNum))
            throw new Refusal("上限を超えるため受け取れませんでした。");
        var reward = Open(call, present);
        PresentBox.TellCount(call);
        return Json.Join(reward, Progress.Tell(call));
    }

    /// <summary>Takes a page, but for what the player can't hold.</summary>
    private static object ReceiveAll(Call call)
    {
        var withoutAp = call.Values.Number("kind") == (int)PresentChoice.WithoutAp;
        var opened = new List<Reward>();
        // The page is a finished list, so opening presents doesn't shift it. Room is checked anew
        // for each one, after those before it were given; what is passed over goes on waiting.
        foreach (var present in Page(call))
            if ((!withoutAp || KindOf(call, present) != ItemKind.Ap) && Rewarding.HasRoom(call, present.AttachCode, present.AttachNum))
                opened.Add(Open(call, present));
        // Built after the opening, so it shows the page of that number among what still waits.
        return Json.Join(View(call, opened), Progress.Tell(call));
    }

    /// <summary>
    /// Callers check HasRoom first, since the present is marked as taken before its content is
    /// given.
    /// </summary>
    private static Reward Open(Call call, Present present)
    {
        present.ReceivedAt = call.Now;
        return Rewarding.Give(call, present.AttachCode, present.AttachNum);
    }

    private static ItemKind KindOf(Call call, Present present) => (ItemKind)Inventory.Row(call.Masters, present.AttachCode).Number("kind");

    /// <summary>The newest first. Past the last page there is the last one.</summary>
    private static List<Present> Page(Call call)
    {
        PresentBox.Divide(call);
        var waiting = PresentBox.Waiting(call.Records, call.Player.Id, call.Now);
        waiting.Reverse();
        // With 120 waiting there are 3 pages: page 3 skips 100 and holds 20, and a request for
        // page 9 gets page 3 as well.
        var page = Math.Clamp(call.Values.Number("page", 1), 1, PageCount(waiting));
        return [.. waiting.Skip((page - 1) * PerPage).Take(PerPage)];
    }

    /// <summary>
    /// Rounds up: 50 make one page, 51 make two. An empty box still has one, as the Clamp in Page
    /// needs an upper bound of at least 1.
    /// </summary>
    private static int PageCount(List<Present> waiting) => Math.Max(1, (waiting.Count + PerPage - 1) / PerPage);

    /// <summary>Some may have run out since the player was last told how many there are.</summary>
    private static object View(Call call, List<Reward> opened)
    {
        var page = Page(call);
        PresentBox.TellCount(call);
        return new
        {
            ReceivablePresentBoxes = page.Select(present => View(call, present)),
            ReceivedPresentBoxes = call
                .Records.Of<Present>(call.Player.Id)
                .Where(present => present.ReceivedAt is not null)
                .OrderByDescending(present => present.ReceivedAt)
                .Take(GameLimits.TakenPresents)
                .Select(present => View(call, present)),
            RewardItems = opened,
            MaxPage = PageCount(PresentBox.Waiting(call.Records, call.Player.Id, call.Now)),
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
            // Nothing for what was taken. A begun day counts whole: without the second taken off, thirty days would read as thirty-one.
            TimeLimitWords = present.ReceivedAt is null ? TimeLeft.Words(present.ExpiresAt - call.Now - TimeSpan.FromSeconds(1)) : "",
            ReceivedAt = present.ReceivedAt is { } time ? (object)time : "",
        };
}
