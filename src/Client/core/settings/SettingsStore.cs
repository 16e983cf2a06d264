using System.Security.Cryptography;
using System.Text;

namespace Orvane.Core;

/// <summary>
/// The texts that outlive a run, one file for each. A file is replaced as a whole, so that a crash leaves the old text or the new one, and a seal
/// below the text tells when something else has changed it. Until a folder is opened they live as long as the program.
/// </summary>
public static class SettingsStore
{
    /// <summary>All that was loaded from the previous folder counts no more.</summary>
    public static event Action? Opened;

    /// <summary>What was loaded of the one before is not his who plays now.</summary>
    public static event Action? PlayerChanged;

    /// <summary>Who has logged in; 0 until somebody has.</summary>
    public static int Player
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            PlayerChanged?.Invoke();
        }
    }

    /// <summary>The key under which whoever plays keeps what belongs to him alone.</summary>
    public static string OwnKey(string key) => Player > 0 ? $"{key} {Player}" : key;

    /// <summary>What was loaded belongs to another edition of the game.</summary>
    public static event Action? EditionChanged;

    /// <summary>Which edition of the game runs; empty for the usual one.</summary>
    public static string Edition
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            EditionChanged?.Invoke();
        }
    } = "";

    /// <summary>The key under which this edition keeps what the others must not know.</summary>
    public static string EditionKey(string key) => Edition.Length > 0 ? $"{key} {Edition}" : key;

    public static void Open(string? folder)
    {
        SettingsStore.folder = folder;
        texts.Clear();
        lost.Clear();
        Player = 0;
        Opened?.Invoke();
    }

    /// <summary>The text under the key; empty when there is none.</summary>
    public static string Get(string key)
    {
        if (!texts.TryGetValue(key, out var text))
            texts[key] = text = Read(key);
        return text;
    }

    /// <summary>There was something under the key, and this run could not read it.</summary>
    public static bool IsLost(string key) => lost.Contains(key);

    /// <summary>The text makes no sense: it is kept for whoever can mend it, since the next one takes its place.</summary>
    internal static void GiveUp(string key)
    {
        lost.Add(key);
        texts[key] = "";
        if (folder is null || !File.Exists(PathOf(key)))
            return;
        string kept = PathOf(key) + ".damaged";
        Log.Error($"The setting '{key}' is damaged and begins anew. What was there is kept as '{kept}'.");
        Try(() => File.Copy(PathOf(key), kept, overwrite: true));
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
    private static readonly HashSet<string> lost = [];
    private static string? folder;

    /// <summary>Some keys hold what rows bring: they may name a file, never a place.</summary>
    private static string PathOf(string key) => Path.Combine(folder!, Uri.EscapeDataString(key));

    private static string Read(string key)
    {
        string? stored = null;
        if (folder is null)
            return "";
        if (!Try(() => stored = File.Exists(PathOf(key)) ? File.ReadAllText(PathOf(key)) : null))
        {
            // What can't be read now must not be replaced by defaults: this run keeps its settings to itself.
            folder = null;
            lost.Add(key);
        }
        if (stored is null)
            return "";
        // Older games wrote no seal.
        if (
            stored.Length > 0
            && stored.Split('\n') is [var text, .. var seal]
            && (seal is [] || seal is [var told] && told == SealOf(text))
        )
            return text;
        GiveUp(key);
        return "";
    }

    private static string SealOf(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    private static void Replace(string key, string text)
    {
        Directory.CreateDirectory(folder!);
        PrivateFile.Write(PathOf(key), $"{text}\n{SealOf(text)}");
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
