using System.Globalization;

namespace LocalServer.Requests;

/// <summary>
/// What happened, in a file: nobody reads the output of a server. Whatever could log someone in never comes here: no addresses with
/// their queries, no bodies, no identifiers.
/// </summary>
public sealed class Log : IDisposable
{
    private const int LongestQuote = 500;

    /// <summary>Whoever asks without end must not fill the disk with it.</summary>
    private const int MostBytes = 16 * 1024 * 1024;

    private readonly string path;
    private StreamWriter file;
    private readonly Lock writing = new();

    public Log(string path)
    {
        this.path = path;
        file = Begin();
    }

    /// <summary>Hears of each line, on whatever thread writes it.</summary>
    public event Action<string>? Written;

    public void Write(string line)
    {
        Try(() =>
        {
            if (file.BaseStream.Length > MostBytes)
            {
                file.Dispose();
                file = Begin();
            }
            file.WriteLine($"{DateTime.Now.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture)} {line}");
        });
        Written?.Invoke(line);
    }

    /// <summary>What a client has sent, so that it can't pass for lines of our own.</summary>
    public static string OneLine(string text) => string.Concat(text.Where(letter => !char.IsControl(letter)).Take(LongestQuote));

    public void Dispose() => Try(file.Dispose);

    /// <summary>What was written before stays beside it: whoever died may have said why.</summary>
    private StreamWriter Begin()
    {
        if (File.Exists(path))
            File.Move(path, path + ".before", overwrite: true);
        return new StreamWriter(path, append: false) { AutoFlush = true };
    }

    /// <summary>On a full disk the server goes on without its log.</summary>
    private void Try(Action action)
    {
        lock (writing)
            try
            {
                action();
            }
            catch (Exception problem) when (problem is IOException or ObjectDisposedException)
            {
                // The log itself can't be written: there is nowhere to say so.
            }
    }
}
