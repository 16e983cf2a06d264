using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Orvane.Util;

namespace Orvane.Core;

/// <summary>
/// Settings of one kind: loaded when they are first asked for, changed in memory, and stored when their owner calls <see cref="Save"/>.
/// <code>public class Lamp : SavableSingleton&lt;Lamp&gt; { public bool isLit; }</code>
/// They belong to the machine, unless they are <see cref="IPlayersOwn"/> or <see cref="IEditionsOwn"/>.
/// </summary>
public abstract class SavableSingleton<T>
    where T : SavableSingleton<T>, new()
{
    public static T Instance => instance ??= Load();

    public static string GetSaveKey() =>
        isPlayersOwn ? SettingsStore.OwnKey(typeof(T).FullName!)
        : isEditionsOwn ? SettingsStore.EditionKey(typeof(T).FullName!)
        : typeof(T).FullName!;

    public virtual void Save()
    {
        string key = GetSaveKey();
        SettingsStore.Set(key, Encrypt(JsonSerializer.Serialize((T)this, SettingsJson.Options)));
        Utils.Log("Saved " + key);
    }

    /// <summary>Forgets what is stored: the next <see cref="Instance"/> has its defaults.</summary>
    public void Reset()
    {
        SettingsStore.Delete(GetSaveKey());
        instance = null;
    }

    /// <summary>
    /// Wakes up all that storing takes, which is several frames the first time: for another thread. It touches no setting.
    /// </summary>
    public static void Prepare()
    {
        using var aes = Aes.Create();
        aes.EncryptCbc(JsonSerializer.SerializeToUtf8Bytes(new T(), SettingsJson.Options), aes.IV);
    }

    public static string Encrypt(string text)
    {
        using var aes = CreateCipher();
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.Unicode.GetBytes(text), AesIV));
    }

    public static string Decrypt(string text)
    {
        using var aes = CreateCipher();
        return Encoding.Unicode.GetString(aes.DecryptCbc(Convert.FromBase64String(text), AesIV));
    }

    static SavableSingleton()
    {
        SettingsStore.Opened += static () => instance = null;
        if (isPlayersOwn)
            SettingsStore.PlayerChanged += static () => instance = null;
        if (isEditionsOwn)
            SettingsStore.EditionChanged += static () => instance = null;
    }

    private static readonly bool isPlayersOwn = typeof(T).IsAssignableTo(typeof(IPlayersOwn));
    private static readonly bool isEditionsOwn = typeof(T).IsAssignableTo(typeof(IEditionsOwn));
    private static T? instance;

    private static byte[] AesKey => Encoding.UTF8.GetBytes(SettingsStore.Secret[..16]);

    private static byte[] AesIV => Encoding.UTF8.GetBytes(SettingsStore.Secret[16..]);

    private static Aes CreateCipher()
    {
        var aes = Aes.Create();
        aes.Key = AesKey;
        return aes;
    }

    private static T Load()
    {
        string stored = SettingsStore.Get(GetSaveKey());
        if (stored.Length == 0 && isPlayersOwn && SettingsStore.Player > 0)
            stored = TakeOver();
        if (stored.Length == 0)
            return new T();
        try
        {
            Utils.Log("Loaded " + GetSaveKey());
            return JsonSerializer.Deserialize<T>(Decrypt(stored), SettingsJson.Options) ?? new T();
        }
        catch (Exception failure) when (failure is FormatException or CryptographicException or JsonException)
        {
            Utils.Log("log : " + failure.Message);
            SettingsStore.GiveUp(GetSaveKey());
            return new T();
        }
    }

    /// <summary>What was kept before anybody had logged in, or by an older game, belongs to whoever comes first.</summary>
    private static string TakeOver()
    {
        string kept = SettingsStore.Get(typeof(T).FullName!);
        if (kept.Length > 0)
        {
            SettingsStore.Set(GetSaveKey(), kept);
            SettingsStore.Delete(typeof(T).FullName!);
        }
        return kept;
    }
}

/// <summary>Settings that belong to the player, not to the machine: each finds his own.</summary>
public interface IPlayersOwn;

/// <summary>Settings of which each edition of the game has its own: whoever tries another one finds them as they were.</summary>
public interface IEditionsOwn;

internal static class SettingsJson
{
    /// <summary>Records hold their values in fields; what they work out from them is not stored.</summary>
    public static readonly JsonSerializerOptions Options = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };
}
