using System.Globalization;

namespace LocalServer.Requests;

/// <summary>
/// What happened, in a file: nobody reads the output of a server. Whatever could log someone in never comes here: no addresses with
/// their queries, no bodies, no identifiers.
/// </summary>
public sealed class Log : IDisposable
{
    private const int LongestQuote = 500;

    private readonly StreamWriter file;
    private readonly Lock writing = new();

    /// <summary>What the run before has written stays beside it: whoever died may have said why.</summary>
    public Log(string file)
    {
        if (File.Exists(file))
            File.Move(file, file + ".before", overwrite: true);
        this.file = new StreamWriter(file, append: false) { AutoFlush = true };
    }

    /// <summary>Hears of each line, on whatever thread writes it.</summary>
    public event Action<string>? Written;

    public void Write(string line)
    {
        Try(() => file.WriteLine($"{DateTime.Now.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture)} {line}"));
        Written?.Invoke(line);
    }

    /// <summary>What a client has sent, so that it can't pass for lines of our own.</summary>
    public static string OneLine(string text) => string.Concat(text.Where(letter => !char.IsControl(letter)).Take(LongestQuote));

    public void Dispose() => Try(file.Dispose);

    /// <summary>On a full disk the server goes on without its log.</summary>
    private void Try(Action action)
    {
        lock (writing)
            try
            {
                action();
            }
            catch (IOException)
            {
                // The log itself can't be written: there is nowhere to say so.
            }
    }
}
