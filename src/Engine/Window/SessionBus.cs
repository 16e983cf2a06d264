using static SDL.SDL3;

namespace Engine;

/// <summary>
/// The bus between a desktop's programs. Where there is none, the window's library would start one and wait for its address through a pipe
/// that a server started in the same moment keeps open: for ever.
/// </summary>
internal static class SessionBus
{
    private const string address = "DBUS_SESSION_BUS_ADDRESS";

    /// <summary>Call it before the library begins.</summary>
    public static void DoWithoutIfThereIsNone()
    {
        string runtime = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "";
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable(address) is null && !File.Exists(Path.Combine(runtime, "bus")))
            SDL_setenv_unsafe(address, "disabled:", 0);
    }
}
