using LocalServer.Requests;

namespace LocalServer.Guardians;

/// <summary>The guardian that stands for a player in the war of the forces.</summary>
public sealed class GuardianRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Post("guardians/set_units", Set);
        routes.Post("guardians/set_recommended_units", GuardianRoles.SetRecommended);
    }

    public override object OfPlayer(Call call) => new { GuardianBase = GuardianRoles.Of(call.Records, call.Masters, call.Player) };

    private static object? Set(Call call)
    {
        GuardianRoles.Set(call);
        return null;
    }
}
