using LocalServer.Storage;

namespace LocalServer.Requests;

/// <summary>What was answered, for a client that did not hear it and asks again.</summary>
public sealed class KeptReply : Record
{
    public required string Request { get; init; }

    /// <summary>Whose answer it is; 0 for somebody who has no account yet.</summary>
    public required int AccountId { get; init; }

    public required string Path { get; init; }

    public required DateTime At { get; init; }

    public required AnswerStatus Status { get; init; }

    public string Message { get; init; } = "";

    public string? Cookie { get; init; }

    public required WrittenJson Body { get; init; }
}
