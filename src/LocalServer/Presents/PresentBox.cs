using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Presents;

/// <summary>Lays presents into the box of a player.</summary>
public static class PresentBox
{
    private const int DaysKept = 30;

    public static void Put(Records records, int playerId, string subject, string itemCode, int count, DateTime now) =>
        records.Add(
            new Present
            {
                PlayerId = playerId,
                Subject = subject,
                AttachCode = itemCode,
                AttachNum = count,
                ExpiresAt = now.AddDays(DaysKept),
            }
        );

    /// <summary>All that a row promises.</summary>
    /// <param name="items">Its parts: each tells what, and how many of it.</param>
    public static void Put(Records records, int playerId, string subject, IEnumerable<Row> items, DateTime now)
    {
        foreach (var item in items)
            Put(records, playerId, subject, item.Text("item_code"), item.Number("amount"), now);
    }

    /// <summary>Rewards that somebody has earned and not fetched in time: nobody loses them.</summary>
    public static void PutForgotten(Call call, string of, IEnumerable<Row> items)
    {
        foreach (var same in items.GroupBy(item => item.Text("item_code")))
            PutForgotten(call, of, same.Key, same.Sum(item => item.Number("amount")));
    }

    /// <inheritdoc cref="PutForgotten(Call, string, IEnumerable{Row})"/>
    public static void PutForgotten(Call call, string of, string itemCode, int amount) =>
        Put(call.Records, call.Player.Id, $"{of}、受け取り忘れの報酬", itemCode, amount, call.Now);

    /// <summary>What the people of the library send on an occasion: at the first night, after a quest, with a rank, or after many days away.</summary>
    /// <param name="list">Where the letters stand.</param>
    public static void Send(
        Records records,
        MasterRows masters,
        int playerId,
        Func<Row, bool> fits,
        DateTime now,
        string list = "letter_masters"
    )
    {
        foreach (var letter in masters.All(list).Where(fits))
            Put(records, playerId, $"{letter.Text("sender")}「{letter.Text("subject")}」", letter.Parts("items"), now);
    }

    /// <summary>Sends letters to the player of the call, whose client hears of them at once.</summary>
    public static void Send(Call call, Func<Row, bool> fits)
    {
        Send(call.Records, call.Masters, call.Player.Id, fits, call.Now);
        TellCount(call);
    }

    /// <summary>Clients show how many presents wait; only the server can count them.</summary>
    public static void TellCount(Call call) => TellCount(call, call.Player);

    public static void TellCount(Call call, Player player) =>
        call.Tell(
            player.PlayerCh,
            new { Command = "update_badge", Info = new { Present = Waiting(call.Records, player.Id, call.Now).Count } }
        );

    /// <summary>
    /// Throws away what nobody will see again: all of it is read whenever somebody comes. What has run out stays for a year, since it may only seem
    /// so to a clock that is ahead.
    /// </summary>
    public static void Tidy(Records records, int playerId, DateTime now)
    {
        var all = records.Of<Present>(playerId);
        records.KeepNewest(
            all.Where(present => present.ReceivedAt is not null).OrderBy(present => present.ReceivedAt),
            GameLimits.TakenPresents
        );
        records.KeepNewest(all.Where(present => present.ReceivedAt is null && present.ExpiresAt.AddYears(1) <= now), 0);
    }

    /// <summary>A present is taken whole or not at all: one that is larger than what can ever be held becomes several.</summary>
    public static void Divide(Call call)
    {
        foreach (var present in Waiting(call.Records, call.Player.Id, call.Now))
        {
            var row = Inventory.Row(call.Masters, present.AttachCode);
            var most = Holdings.Of(row).Most(call, row);
            for (; present.AttachNum > most; present.AttachNum -= most)
                call.Records.Add(
                    new Present
                    {
                        PlayerId = present.PlayerId,
                        Subject = present.Subject,
                        AttachCode = present.AttachCode,
                        AttachNum = most,
                        ExpiresAt = present.ExpiresAt,
                    }
                );
        }
    }

    public static List<Present> Waiting(Records records, int playerId, DateTime now) =>
        [.. records.Of<Present>(playerId).Where(present => present.ReceivedAt is null && present.ExpiresAt > now)];
}
