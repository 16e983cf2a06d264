/*
 * Makes the running program the one that the system starts for addresses of the game's scheme.
 * Await calls TryRegister before it opens its pipe, and this writes to the registry on Windows or
 * a desktop entry on Linux. When access is refused or a process can't be started, a warning is
 * logged and the waiting begins all the same.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.Versioning;
using Microsoft.Win32;

namespace Orvane.Core;

// Tells the system who opens the game's own addresses. It is done when the first one is awaited, for this user alone.
public static partial class OwnAddress
{
    /// <summary>A test or a picture must not change the player's system.</summary>
    public static bool IsRegistered { get; set; } = true;

    private static void TryRegister()
    {
        // IsRegistered begins as true, so nothing is written until other code sets it to false.
        if (IsRegistered || Environment.ProcessPath is not { } program)
            return;
        // Set before the attempt, so that a failed one is not repeated for the next address.
        IsRegistered = true;
        try
        {
            if (OperatingSystem.IsWindows())
                RegisterOnWindows(program);
            else if (OperatingSystem.IsLinux())
                RegisterOnLinux(program);
            else
                Log.Warning("On this system the browser does not find its way back to the game.");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or Win32Exception)
        {
            Log.Warning("The browser may not find its way back to the game: " + failure.Message);
        }
    }

    [SupportedOSPlatform("windows")]
    private static void RegisterOnWindows(string program)
    {
        using var scheme = Registry.CurrentUser.CreateSubKey($@"Software\Classes\{Scheme}");
        // Windows takes the key for a URL scheme only when a value of this name exists.
        scheme.SetValue("URL Protocol", "");
        using var command = scheme.CreateSubKey(@"shell\open\command");
        // The quotes keep a path with spaces in one piece, and Windows puts the address in place
        // of %1.
        command.SetValue("", $"\"{program}\" \"%1\"");
    }

    private static void RegisterOnLinux(string program)
    {
        string folder = Path.Combine(PlayerFolder.UserData, "applications");
        Directory.CreateDirectory(folder);
        const string entry = "luminart-callback.desktop";
        // The browser does not know where .NET lies.
        string way = Environment.GetEnvironmentVariable("DOTNET_ROOT") is { Length: > 0 } root ? $"env \"DOTNET_ROOT={root}\" " : "";
        // The entry must lie in the folder before xdg-mime is told to make it the default.
        File.WriteAllText(
            Path.Combine(folder, entry),
            $"""
            [Desktop Entry]
            Type=Application
            Name=ルミナート
            NoDisplay=true
            Exec={way}"{program.Replace("\"", "\\\"")}" %u
            MimeType=x-scheme-handler/{Scheme};

            """
        );
        // Nobody waits for its end: disposing gives up the handle and leaves the process running.
        using var choice = Process.Start("xdg-mime", ["default", entry, "x-scheme-handler/" + Scheme]);
    }
}
