namespace Rules.Protocol;

/// <summary>What the server says of a request, in the answer's header "App-Status".</summary>
public enum AnswerStatus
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
