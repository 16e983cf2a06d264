/*
 * Keeps a card for each player and login bonus, and stamps it when the client asks for its login
 * bonuses. That request does more than read: every row passes through Stamp, which moves the card
 * on and puts the day's items into the present box, and only cards stamped just then are returned.
 * A second request before the next reset leaves those cards out. The detail route shows a card
 * without stamping it.
 */
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using Newtonsoft.Json.Linq;

namespace LocalServer.Presents;

/// <summary>A stamp for each day on which the player comes, with a present for it.</summary>
public static class BonusRoutes
{
    private const int ForComingBack = 3;

    public static void Add(Routes routes)
    {
        routes.Get("users/login_bonus", call => new
        {
            LoginBonuses = call
                .Masters.All("login_bonus_masters")
                .Where(row => Stamp(call, row))
                .Select(row => View(CardOf(call, row), row))
                .ToList(),
            ScoreAttackLoginResult = (object?)null,
        });
        routes.Read("login_bonus/detail", Look);
    }

    private static object Look(Call call)
    {
        var row = call.Masters.Find("login_bonus_masters", call.Values.Text("code")) ?? throw Refusal.Unreadable("code");
        return View(CardOf(call, row), row);
    }

    /// <returns>Whether there was a stamp today.</returns>
    private static bool Stamp(Call call, JObject row)
    {
        var card = CardOf(call, row);
        if (!row.IsOpen(call.Now) || card.StampedAt >= call.Masters.LastReset(call.Now))
            return false;
        // Judged before the day moves: a repeating card of 7 days that stands at 7 goes back to 0
        // and is stamped for day 1 below. Day 0 reaches the second branch only on a card for
        // coming back whose player doesn't qualify now.
        var isFull = card.Day >= row.Number("day_count");
        if (Begins(call.Player, card, row, isFull))
            (card.Day, card.StartedAt) = (0, call.Now);
        else if (card.Day == 0 || isFull)
            return false;
        card.Day++;
        card.StampedAt = call.Now;
        foreach (var item in row.Parts("items").Where(item => item.Number("day") == card.Day))
            PresentBox.Put(
                call.Records,
                call.Player.Id,
                $"{row.Text("name")} {card.Day}日目",
                item.Text("item_code"),
                item.Number("amount"),
                call.Now
            );
        return true;
    }

    /// <summary>A card for coming back begins anew each time that the player has been away for so long.</summary>
    private static bool Begins(Player player, BonusCard card, JObject row, bool isFull) =>
        row.Number("kind") == ForComingBack
            ? player.DaysAway >= row.Number("not_login_days") && !(card.StampedAt >= player.LastLoginAt)
            : card.Day == 0 || (isFull && row.Flag("repeat")) || card.StartedAt < row.Time("beginning_at");

    /// <summary>
    /// Makes the card on first use, even when only its details are asked for. Day 0 marks it as not
    /// begun.
    /// </summary>
    private static BonusCard CardOf(Call call, JObject row) =>
        call.Records.Find<BonusCard>($"{call.Player.Id} {row.Text("code")}")
        ?? call.Records.Add(
            new BonusCard
            {
                PlayerId = call.Player.Id,
                LoginBonusCode = row.Text("code"),
                StartedAt = call.Now,
            }
        );

    private static object View(BonusCard card, JObject row) =>
        new
        {
            card.Day,
            card.LoginBonusCode,
            card.StartedAt,
            ExpiredAt = row.Time("end_at") is { } end ? (object)end : "",
        };
}
