using System.Security.Cryptography;

namespace Orvane.Core;

/// <summary>
/// The texts that outlive a run, one file for each. A file is replaced as a whole, so that a crash leaves the old text or the new one.
/// Until a folder is opened they live as long as the program.
/// </summary>
public static class SettingsStore
{
    /// <summary>All that was loaded from the previous folder counts no more.</summary>
    public static event Action? Opened;

    public static void Open(string? folder)
    {
        SettingsStore.folder = folder;
        texts.Clear();
        Opened?.Invoke();
    }

    /// <summary>The text under the key; empty when there is none.</summary>
    public static string Get(string key)
    {
        if (!texts.TryGetValue(key, out var text))
            texts.Add(key, text = Read(key));
        return text;
    }

    public static void Set(string key, string text)
    {
        texts[key] = text;
        if (folder is not null)
            Try(() => Replace(key, text));
    }

    public static int GetInt(string key, int absent) => int.TryParse(Get(key), out int value) ? value : absent;

    public static void SetInt(string key, int value) => Set(key, value.ToString());

    public static void Delete(string key)
    {
        texts[key] = "";
        if (folder is not null)
            Try(() => File.Delete(PathOf(key)));
    }

    /// <summary>Forgets all of them, the device's identifier too. What is loaded already lives on until the game ends.</summary>
    public static void DeleteAll()
    {
        texts.Clear();
        if (folder is null || !Directory.Exists(folder))
            return;
        Try(() =>
        {
            foreach (string file in Directory.EnumerateFiles(folder))
                File.Delete(file);
        });
    }

    /// <summary>The folder's own secret: letters and digits, made when they are first asked for.</summary>
    internal static string Secret
    {
        get
        {
            if (Get(secretKey) is { Length: secretLength } secret)
                return secret;
            Set(secretKey, RandomNumberGenerator.GetString("abcdefghijklmnopqrstuvwxyz0123456789", secretLength));
            return Get(secretKey);
        }
    }

    private const string secretKey = "secret";
    private const int secretLength = 32;

    private static readonly Dictionary<string, string> texts = [];
    private static string? folder;

    /// <summary>Some keys hold what rows bring: they may name a file, never a place.</summary>
    private static string PathOf(string key) => Path.Combine(folder!, Uri.EscapeDataString(key));

    private static string Read(string key)
    {
        string text = "";
        // What can't be read now must not be replaced by defaults: this run keeps its settings to itself.
        if (folder is not null && !Try(() => text = File.Exists(PathOf(key)) ? File.ReadAllText(PathOf(key)) : ""))
            folder = null;
        return text;
    }

    private static void Replace(string key, string text)
    {
        Directory.CreateDirectory(folder!);
        string draft = PathOf(key) + ".new";
        PrivateFile.Write(draft, text);
        File.Move(draft, PathOf(key), overwrite: true);
    }

    /// <summary>A full or protected disk costs the settings of this run, not the game.</summary>
    private static bool Try(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The settings in '{folder}' can't be used: {failure.Message}");
            return false;
        }
    }
}
