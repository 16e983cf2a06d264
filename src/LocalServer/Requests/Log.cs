using System.Globalization;

namespace LocalServer.Requests;

/// <summary>
/// What happened, in a file: nobody reads the output of a server. Whatever could log someone in never comes here: no addresses with
/// their queries, no bodies, no identifiers.
/// </summary>
public sealed class Log : IDisposable
{
    private readonly StreamWriter _file;
    private readonly Lock _writing = new();

    public Log(string file) => _file = new StreamWriter(file, append: false) { AutoFlush = true };

    public void Write(string line)
    {
        lock (_writing)
            _file.WriteLine($"{DateTime.Now.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture)} {line}");
    }

    public void Dispose() => _file.Dispose();
}
