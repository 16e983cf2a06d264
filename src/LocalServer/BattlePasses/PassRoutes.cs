using LocalServer.Masters;
using LocalServer.Payments;
using LocalServer.Requests;

namespace LocalServer.BattlePasses;

/// <summary>The season's passes. Nothing brings experience for them yet: everybody stands at their beginning.</summary>
public sealed class PassRoutes : Subject
{
    public override void Add(Routes routes) => routes.Read("battle_passes/{}", Look);

    private static object Look(Call call)
    {
        var season = call.Masters.Find("battle_pass_masters", call.Code) ?? throw Refusal.Unreadable("code");
        return new
        {
            BattlePassCode = season.Text("code"),
            Level = 0,
            Exp = 0,
            PaymentLogId = Packs.OfBattlePass(call, season.Text("code"))?.Id ?? 0,
            ReceivedRewards = Array.Empty<object>(),
        };
    }
}
