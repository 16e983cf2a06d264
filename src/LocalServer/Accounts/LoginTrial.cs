using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Accounts;

/// <summary>Logs in whoever played last, and undoes it.</summary>
public static class LoginTrial
{
    /// <summary>What he would be told if he came now; nothing when nobody has played yet.</summary>
    public static async Task<byte[]> Reply(World world)
    {
        byte[] reply = [];
        try
        {
            await world.Database.Run<bool>(records =>
            {
                if (Account.LastPlayed(records) is { } last)
                    reply = Json.Reply(
                        AccountRoutes.LogIn(new Call(world, records, Parameters.None, [], null), records.Find<Account>(last.Uuid)!)
                    );
                throw new Over();
            });
        }
        catch (Over)
        {
            // It never happened.
        }
        return reply;
    }

    /// <summary>Tells whether all can be read that the file says of him.</summary>
    /// <returns>What went wrong; null when he can come in.</returns>
    internal static async Task<Exception?> Run(World world)
    {
        try
        {
            await Reply(world);
            return null;
        }
        catch (Refusal)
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
