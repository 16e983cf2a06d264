using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Requests;

namespace LocalServer.LoginBonuses;

/// <summary>A stamp for each day on which the player comes, with a present for it. There is a card for every day, for events, and for coming back.</summary>
public static class StampCards
{
    private const int ForComingBack = 3;
    private const int Bought = 4;

    /// <summary>What a login brings: nothing before the lesson that opens home, since nobody would see the cards.</summary>
    public static List<object> StampAtLogin(Call call) => call.Player.HasHad(LessonKind.QuestList) ? StampToday(call) : [];

    /// <returns>The cards that got their stamp just now; a second time on the same day there are none.</returns>
    public static List<object> StampToday(Call call)
    {
        var stamped = new List<object>();
        foreach (var row in call.Masters.All("login_bonus_masters").Where(row => row.IsOpen(call.Now)))
        {
            var card = Of(call, row);
            if (card.StampedAt >= call.Masters.LastReset(call.Now) || !HasRoom(call, card, row))
                continue;
            if (card.Id == 0)
                call.Records.Add(card);
            card.Day++;
            card.StampedAt = call.Now;
            GivePresent(call, card, row);
            stamped.Add(View(card, row));
        }
        if (stamped.Count > 0)
            PresentBox.TellCount(call);
        return stamped;
    }

    /// <summary>The player's card; one that he has not begun yet is not kept.</summary>
    public static BonusCard Of(Call call, Row row) =>
        call.Records.Find<BonusCard>(call.Player.Id, row.Text("code"))
        ?? new BonusCard
        {
            PlayerId = call.Player.Id,
            LoginBonusCode = row.Text("code"),
            StartedAt = call.Now,
        };

    /// <summary>Gives the player a fresh card of a bonus that is sold.</summary>
    public static void Begin(Call call, string code, DateTime startsAt, DateTime endsAt)
    {
        var card = Of(call, call.Masters.Get("login_bonus_masters", code));
        if (card.Id == 0)
            call.Records.Add(card);
        (card.Day, card.StampedAt, card.StartedAt, card.EndsAt) = (0, null, startsAt, endsAt);
    }

    public static bool IsFull(Call call, string code)
    {
        var row = call.Masters.Get("login_bonus_masters", code);
        return IsFull(Of(call, row), row);
    }

    /// <summary>Clients are told the day that comes next. After the last one that is the first again, if there is a next card.</summary>
    public static object View(BonusCard card, Row row) =>
        new
        {
            Day = row.Flag("repeat") && IsFull(card, row) ? 1 : card.Day + 1,
            card.LoginBonusCode,
            card.StartedAt,
            ExpiredAt = (card.EndsAt ?? row.Time("end_at")) is { } end ? (object)end : "",
        };

    private static bool IsFull(BonusCard card, Row row) => card.Day >= row.Number("day_count");

    /// <summary>Takes a new card where one is due.</summary>
    private static bool HasRoom(Call call, BonusCard card, Row row)
    {
        if (row.Number("kind") == Bought)
            return card.StartedAt <= call.Now && card.EndsAt > call.Now && !IsFull(card, row);
        if (BeginsAnew(call, card, row))
            (card.Day, card.StartedAt) = (0, call.Now);
        else if (card.Day == 0)
            return false;
        return !IsFull(card, row);
    }

    /// <summary>The card for coming back does each time that the player has been away for so long; that of an event with each of its rounds.</summary>
    private static bool BeginsAnew(Call call, BonusCard card, Row row) =>
        row.Number("kind") == ForComingBack
            ? call.Player.DaysAway >= row.Number("not_login_days") && !(card.StampedAt >= call.Player.LastLoginAt)
            : card.Day == 0 || (IsFull(card, row) && row.Flag("repeat")) || card.StartedAt < row.Time("beginning_at");

    private static void GivePresent(Call call, BonusCard card, Row row) =>
        PresentBox.Put(
            call.Records,
            call.Player.Id,
            $"{row.Text("name")} {card.Day}日目",
            row.Parts("items").Where(item => item.Number("day") == card.Day),
            call.Now
        );
}
