/*
 * Lets a player view a season's pass, take its rewards and buy levels, with each request working
 * on a Pass looked up among the open seasons. Experience arrives either through BuyLevels or as an
 * item through the Holding registered here, and both paths end in Pass.Advance, which caps it at
 * the last level.
 */
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Shops;

namespace LocalServer.BattlePasses;

/// <summary>The season's passes: missions fill them, and each level brings something.</summary>
public sealed class PassRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Read("battle_passes/{}", call => Pass.Find(call, call.Code).View());
        routes.Post("battle_passes/exchange_exp", BuyLevels);
        routes.Post("battle_passes/receive_rewards", call =>
            Pass.Find(call, call.Values.Text("battle_pass_code")).Take(call.Values.Count("level"), call.Values.Flag("is_payment"))
        );
        routes.Post("battle_passes/receive_all_rewards", call =>
            Pass.Find(call, call.Values.Text("battle_pass_code")).TakeAll(call.Values.Flag("is_without_ap"))
        );
    }

    public override void Add(Holdings holdings) => holdings.Add(ItemKind.BattlePassExp, new Experience());

    /// <summary>
    /// Login calls this before it builds the player's view, so rewards left over from ended seasons
    /// are already among the presents counted there.
    /// </summary>
    public override void Arrive(Call call) => Pass.CloseEnded(call);

    public override object OfPlayer(Call call) => new { BattlePasses = Pass.Running(call).Select(pass => pass.View()) };

    private static object BuyLevels(Call call)
    {
        var row = call.Masters.Find("battle_pass_exchange_masters", call.Values.Text("exchange_code"))
            ?? throw Refusal.Unreadable("exchange_code");
        int count = call.Values.Count("count");
        // Finding the exchange row isn't enough: an open season must name it, or levels could be
        // bought for a closed pass.
        var pass = Pass.Running(call).FirstOrDefault(pass => pass.Exchange == row.Text("code"))
            ?? throw new Refusal("このパスは、今は開いていません。");
        // Checked before paying, because Advance drops what exceeds the last level. At level 48 of
        // 50, a count of 3 is refused.
        if (count > pass.LevelsLeft)
            throw new Refusal("レベルの上限を超えています。");
        Purchasing.Pay(call, new Offer(row.Text("code"), new Price(row.Text("currency_item_code"), row.Number("price"))), count);
        int exp = row.Number("exp_quantity") * count;
        pass.Advance(exp);
        return new GivenItem(row.Text("exp_item_code"), exp);
    }

    /// <summary>Experience for battle passes: it counts in every pass that runs, and between two seasons it is worth nothing.</summary>
    private sealed class Experience : Holding
    {
        public override Reward Give(Call call, Row row, int count)
        {
            // Passes that share the item each get the full count, not a part of it.
            foreach (var pass in Pass.Running(call).Where(pass => pass.ExpItem == row.Text("code")))
                pass.Advance(count);
            return new Reward { Item = new GivenItem(row.Text("code"), count) };
        }
    }
}
