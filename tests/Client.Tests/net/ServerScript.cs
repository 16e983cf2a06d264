using Orvane.Core;

namespace Client.Tests.net;

/// <summary>The server beside the game, played by a short script for the shell.</summary>
internal sealed class ServerScript : IDisposable
{
    /// <param name="lines">It has to say "ready ADDRESS" and to stay until its input ends.</param>
    public ServerScript(string lines)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "There is no such shell.");
        File.WriteAllText(program, $"#!/bin/sh\n{lines}\ncat > /dev/null\n");
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        process = ServerProcess.Current = ServerProcess.Start(program);
    }

    public void Dispose()
    {
        ServerProcess.Current = null;
        process.Dispose();
        File.Delete(program);
    }

    private readonly string program = Path.GetTempFileName();
    private readonly ServerProcess process;
}
