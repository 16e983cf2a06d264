using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Accounts;

/// <summary>Logs in whoever played last, and undoes it: that tells whether all can be read that the file says of him.</summary>
internal static class LoginTrial
{
    /// <returns>What went wrong; null when he can come in.</returns>
    public static async Task<Exception?> Run(World world)
    {
        try
        {
            await world.Database.Run<bool>(records =>
            {
                if (Account.LastPlayed(records) is { } last)
                    Json.Reply(AccountRoutes.LogIn(new Call(world, records, Parameters.None, [], null), records.Find<Account>(last.Uuid)!));
                throw new Over();
            });
            return null;
        }
        catch (Exception end) when (end is Over or Refusal)
        {
            return null;
        }
        catch (Exception problem)
        {
            return problem;
        }
    }

    private sealed class Over : Exception;
}
