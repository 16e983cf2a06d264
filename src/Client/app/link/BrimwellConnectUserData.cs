using System.Security.Cryptography;
using Orvane.Core;
using R3;

namespace Scenes.BrimwellConnect;

/// <summary>The values of the link to the publisher's account. They outlive the run; each change is stored at once, secrets only encrypted.</summary>
public sealed class BrimwellConnectUserData
{
    public readonly ReactiveProperty<string> access_token = Kept(BrwlDataType.AccessToken, Decrypt, SavableSingleton<LoginID>.Encrypt);

    /// <summary>A signed token that names the account.</summary>
    public readonly ReactiveProperty<string> id_token = Kept(BrwlDataType.IDToken, Decrypt, SavableSingleton<LoginID>.Encrypt);

    /// <summary>Belongs to the last web login: the ID token has to name it.</summary>
    public readonly ReactiveProperty<string> nonce = Kept(BrwlDataType.Nonce, Decrypt, SavableSingleton<LoginID>.Encrypt);

    public readonly ReactiveProperty<string> user_id = Kept(BrwlDataType.UserID, text => text, text => text);

    /// <summary>The last web login began at the title: it takes an account over.</summary>
    public readonly ReactiveProperty<bool> from_title = Kept(
        BrwlDataType.FromTitle,
        text => bool.TryParse(text, out bool value) && value,
        value => value.ToString()
    );

    private static ReactiveProperty<T> Kept<T>(BrwlDataType type, Func<string, T> read, Func<T, string> write)
    {
        string key = BrimwellConnectInfo.GetDataTypeTODataString(type);
        var value = new ReactiveProperty<T>(read(SettingsStore.Get(key)));
        value.Skip(1).Subscribe(changed => SettingsStore.Set(key, write(changed)));
        return value;
    }

    private static string Decrypt(string stored)
    {
        try
        {
            return stored.Length == 0 ? "" : SavableSingleton<LoginID>.Decrypt(stored);
        }
        catch (Exception failure) when (failure is FormatException or CryptographicException)
        {
            // Damaged, or written with the secret of another folder: the player links once more.
            return "";
        }
    }
}
