using LocalServer.Gardens;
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

    /// <summary>Whoever has posted one finds its stone in his room when he comes again.</summary>
    public override object OfPlayer(Call call)
    {
        var guardian = GuardianRoles.Of(call.Records, call.Masters, call.Player);
        if (guardian.Posted().Any())
            GuardianStone.Raise(call);
        return new { GuardianBase = guardian };
    }

    private static object? Set(Call call)
    {
        GuardianRoles.Set(call);
        return null;
    }
}
