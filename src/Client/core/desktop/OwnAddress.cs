using System.IO.Pipes;

namespace Orvane.Core;

/// <summary>
/// Addresses of the game's own scheme, with which the player's browser comes back to the game. The system starts the program once more for
/// such an address; that one hands it to the game that waits for it, and ends.
/// </summary>
public static partial class OwnAddress
{
    public const string Scheme = "tidecrest";

    /// <summary>Begins to wait for the address that names that state. Nobody else on this machine can tell where.</summary>
    public static Post Await(string state)
    {
        TryRegister();
        return new(state);
    }

    /// <summary>Gives an address to the game that waits for it.</summary>
    /// <returns>False when none does.</returns>
    public static bool HandOver(string address)
    {
        // The address comes from a web page: what names the pipe must be what the game has made.
        string state = address.Split('?', '&').FirstOrDefault(item => item.StartsWith("state=", StringComparison.Ordinal))?[6..] ?? "";
        if (!Guid.TryParse(state, out _) || address.Length > longest)
            return false;
        try
        {
            using var pipe = new NamedPipeClientStream(".", NameOf(state), PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(TimeSpan.FromSeconds(5));
            using var writer = new StreamWriter(pipe);
            writer.Write(address);
            return true;
        }
        catch (Exception failure) when (failure is IOException or TimeoutException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Where the address will lie.</summary>
    public sealed class Post : IDisposable
    {
        /// <summary>Null until it has come.</summary>
        public string? Received => received;

        public void Dispose() => end.Cancel();

        internal Post(string state) => _ = Wait(NameOf(state));

        private readonly CancellationTokenSource end = new();
        private volatile string? received;

        private async Task Wait(string name)
        {
            try
            {
                await using var pipe = new NamedPipeServerStream(
                    name,
                    PipeDirection.In,
                    1,
                    PipeTransmissionMode.Byte,
                    PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly
                );
                await pipe.WaitForConnectionAsync(end.Token);
                using var reader = new StreamReader(pipe);
                received = await reader.ReadToEndAsync(end.Token);
            }
            catch (OperationCanceledException) { }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Warning("The browser can't find its way back to the game: " + failure.Message);
            }
        }
    }

    private const int longest = 8192;

    /// <summary>Short, since some systems allow a hundred characters for the whole path.</summary>
    private static string NameOf(string state) => "luminart-" + state.Replace("-", "")[..16];
}
