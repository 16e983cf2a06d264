using LocalServer.Requests;

namespace LocalServer.LoginBonuses;

public sealed class LoginBonusRoutes : Subject
{
    public override void Add(Routes routes)
    {
        // Whoever has just done his first steps gets the stamps that his login did not bring.
        routes.Get("users/login_bonus", call => new { LoginBonuses = StampCards.StampToday(call), ScoreAttackLoginResult = (object?)null });
        routes.Read("login_bonus/detail", Look);
    }

    /// <summary>A card that was never begun shows its first day.</summary>
    private static object Look(Call call)
    {
        var row = call.Masters.Find("login_bonus_masters", call.Values.Text("code")) ?? throw Refusal.Unreadable("code");
        return StampCards.View(StampCards.Of(call, row), row);
    }
}
