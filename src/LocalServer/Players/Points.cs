using LocalServer.Masters;
using LocalServer.Requests;

namespace LocalServer.Players;

/// <summary>What is spent to go anywhere, and comes back with time: おにぎり and マグロ寿司 one by one, 焼きおにぎり with each new day.</summary>
public static class Points
{
    /// <summary>How long an event's arena takes to have another マグロ寿司 ready.</summary>
    private static readonly TimeSpan EbpInterval = TimeSpan.FromHours(3);

    /// <summary>Gives back what has come back since the last look.</summary>
    public static void Recover(Player player, MasterRows masters, DateTime now)
    {
        var before = Told();
        var interval = masters.Settings.Number("recover_ap_interval_seconds");
        var limit = MaxAp(player, masters);
        if (player.Ap < limit && player.NextApRecoveryAt is { } next && next <= now)
        {
            var came = 1 + (int)Math.Min((now - next).TotalSeconds / interval, limit);
            player.Ap = Math.Min(limit, player.Ap + came);
            player.NextApRecoveryAt = next.AddSeconds((double)came * interval);
        }
        // Whoever has left the full state, or has a higher rank now, waits from now on.
        player.NextApRecoveryAt = player.Ap < limit ? player.NextApRecoveryAt ?? now.AddSeconds(interval) : null;
        if (player.NextBpRecoveryAt <= now)
        {
            player.Bp = Math.Max(player.Bp, masters.Settings.Number("max_bp"));
            player.NextBpRecoveryAt = masters.NextReset(now);
        }
        RecoverEbp(player, masters.Settings.Number("max_ebp"), now);
        player.HasUntoldPoints |= before != Told();

        (int, int, int, DateTime?) Told() => (player.Ap, player.Bp, player.Ebp, player.NextApRecoveryAt);
    }

    /// <summary>
    /// Clients count along with what they take and give; of what has come back they only hear from here. News that was still on its way then takes
    /// back what they have counted: with the next minute they hear what there is.
    /// </summary>
    public static void Tell(Call call, Player player)
    {
        foreach (var news in News(player))
            call.Tell(player.PlayerCh, news);
    }

    /// <summary>What there is now, for whoever hands it on.</summary>
    public static object[] News(Player player)
    {
        (player.HasPointsToRepeat, player.HasUntoldPoints) = (player.HasUntoldPoints, false);
        return
        [
            new { Command = "update_ap", Info = new { player.Ap, player.NextApRecoveryAt } },
            new { Command = "update_bp", Info = new { player.Bp } },
            new { Command = "update_ebp", Info = new { player.Ebp } },
        ];
    }

    public static void GiveAp(Player player, int count, MasterRows masters, DateTime now)
    {
        player.Ap += count;
        player.HasUntoldPoints = true;
        Recover(player, masters, now);
    }

    public static void SpendAp(Player player, int count, MasterRows masters, DateTime now)
    {
        if (player.Ap < count)
            throw new Refusal("おにぎりが足りません。");
        player.Ap -= count;
        player.HasUntoldPoints = true;
        Recover(player, masters, now);
    }

    public static void GiveBp(Player player, int count)
    {
        player.Bp += count;
        player.HasUntoldPoints = true;
    }

    public static void GiveEbp(Player player, int count)
    {
        player.Ebp += count;
        player.HasUntoldPoints = true;
    }

    public static void SpendBp(Player player, int count)
    {
        if (player.Bp < count)
            throw new Refusal("焼きおにぎりが足りません。");
        player.Bp -= count;
        player.HasUntoldPoints = true;
    }

    public static void SpendEbp(Player player, int count)
    {
        if (player.Ebp < count)
            throw new Refusal("マグロ寿司が足りません。");
        player.Ebp -= count;
        player.HasUntoldPoints = true;
    }

    private static void RecoverEbp(Player player, int limit, DateTime now)
    {
        if (player.Ebp >= limit)
        {
            player.NextEbpRecoveryAt = null;
            return;
        }
        var next = player.NextEbpRecoveryAt ??= now + EbpInterval;
        if (next > now)
            return;
        var came = 1 + (int)Math.Min((now - next) / EbpInterval, limit);
        player.Ebp = Math.Min(limit, player.Ebp + came);
        player.NextEbpRecoveryAt = player.Ebp < limit ? next + came * EbpInterval : null;
    }

    public static int MaxAp(Player player, MasterRows masters) => Ranks.Row(player.Rank, masters).Number("max_ap");
}
