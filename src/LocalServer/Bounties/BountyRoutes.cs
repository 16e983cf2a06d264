using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.Bounties;

/// <summary>Pays the price for those who were caught.</summary>
public sealed class BountyRoutes : Subject
{
    public override void Add(Routes routes) => routes.Post("bounties/{}/complete", Complete);

    public override object OfPlayer(Call call) => new { DisplayableBounties = BountyBoard.Of(call) };

    /// <summary>The board of a new day sends what the last one still owes.</summary>
    public override void Arrive(Call call) => BountyBoard.Of(call);

    /// <summary>Whoever is wanted is caught wherever he was met.</summary>
    public override void AfterVictory(Call call, IReadOnlyList<string> enemyGroups, int times) =>
        BountyBoard.CountBeaten(call, enemyGroups, times);

    private static object Complete(Call call)
    {
        if (BountyBoard.Of(call).Find(bounty => bounty.Id == call.Id) is not { Status: BountyStatus.Achieved } bounty)
            throw new Refusal("この手配書の報酬は、受け取れません。");
        bounty.Status = BountyStatus.Completed;
        var row = call.Masters.Get("bounty_masters", bounty.BountyCode);
        return new { RewardItem = Rewarding.Give(call, row.Text("reward_item_code"), row.Number("reward_item_count")) };
    }
}
