namespace LocalServer.Storage;

/// <summary>The file with all that the server keeps can't be opened.</summary>
public sealed class UnusableFileException(StartFailure reason, string message, Exception? problem = null) : IOException(message, problem)
{
    public StartFailure Reason => reason;
}
