namespace LocalServer.Requests;

/// <summary>What an answer says of its request; clients know these numbers.</summary>
public enum Status
{
    Done = 0,

    /// <summary>The player asked for something that does not go; the message says why.</summary>
    Refused = 1,
    NoPlayer = 2,
    InExpedition = 3,
    NoUser = 5,

    /// <summary>Someone else has logged in with this account: back to the title.</summary>
    StaleLogin = 101,
    Maintenance = 102,
    Banned = 103,
}

/// <summary>Ends a request without changing anything, and tells the player why.</summary>
public sealed class Refusal(string message, Status status = Status.Refused) : Exception(message)
{
    public Status Status { get; } = status;

    /// <summary>What no honest client sends.</summary>
    public static Refusal Unreadable(string what) => new($"送られた内容が正しくありません。（{what}）");
}
