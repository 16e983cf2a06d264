using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// On a machine without a sound card the system's sound library writes its whole search for one to the console. To the game that is no fault: it is
/// silent then, and nobody needs to read why.
/// </summary>
internal static unsafe class SoundLibrary
{
    public static void Hush()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetErrorHandler(&Ignore);
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            // Whatever plays the sounds here, it is not this library.
        }
    }

    /// <summary>What follows the format is not looked at.</summary>
    [UnmanagedCallersOnly]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }

    [DllImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static extern int SetErrorHandler(delegate* unmanaged<byte*, int, byte*, int, byte*, void> handler);
}
