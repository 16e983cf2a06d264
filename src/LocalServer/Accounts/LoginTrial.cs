using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Accounts;

/// <summary>Logs in whoever played last, and undoes it.</summary>
public static class LoginTrial
{
    /// <summary>What he would be told if he came now; nothing when nobody has played yet.</summary>
    /// <param name="question">What he asks for then, of whose answer alone he is told.</param>
    public static async Task<byte[]> Reply(World world, Answer? question = null)
    {
        byte[] reply = [];
        try
        {
            await world.Database.Run<bool>(records =>
            {
                if (Account.LastPlayed(records) is { } last)
                {
                    var call = new Call(world, records, Parameters.None, [], null);
                    var welcome = AccountRoutes.LogIn(call, records.Find<Account>(last.Uuid)!);
                    reply = Json.Reply(question is null ? welcome : question(call));
                }
                throw new Over();
            });
        }
        catch (Over)
        {
            // Thrown only to undo the login: a trial leaves nothing behind.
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
