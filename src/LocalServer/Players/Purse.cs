/*
 * Changes a player's balances in place: a payment larger than the balance is refused before
 * anything is taken, while gains are cut at the limits from the settings without telling the
 * caller.
 */
using LocalServer.Masters;
using LocalServer.Requests;

namespace LocalServer.Players;

/// <summary>What a player pays with.</summary>
public static class Purse
{
    public static void Earn(Player player, int money, MasterRows masters) =>
        player.Money = (int)Math.Min((long)player.Money + money, masters.Settings.Number("limit_money"));

    public static void Pay(Player player, int money)
    {
        if (player.Money < money)
            throw new Refusal("氣力が足りません。");
        player.Money -= money;
    }

    /// <summary>What was given is spent before what was bought.</summary>
    public static void PayPower(Player player, int power)
    {
        if (player.FreePower + player.PaidPower < power)
            throw new Refusal("龍玉が足りません。");
        // With 30 free and 50 bought, a price of 40 takes all 30 and then 10 of the bought.
        var free = Math.Min(player.FreePower, power);
        player.FreePower -= free;
        player.PaidPower -= power - free;
    }

    public static void PayPaidPower(Player player, int power)
    {
        if (player.PaidPower < power)
            throw new Refusal("買った龍玉が足りません。");
        player.PaidPower -= power;
    }

    /// <summary>With what was bought it stays below the limit.</summary>
    public static void GivePower(Player player, int power, MasterRows masters)
    {
        // With a limit of 100, 60 free and 30 bought, there is room for 9. Room can be negative,
        // and Clamp throws when its upper bound is below the lower.
        var room = masters.Settings.Number("limit_power") - 1 - player.FreePower - player.PaidPower;
        player.FreePower += Math.Clamp(power, 0, Math.Max(0, room));
    }
}
