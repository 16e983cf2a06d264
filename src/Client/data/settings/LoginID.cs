namespace Orvane.Core;

/// <summary>The account that this device logs in with. In the store's edition it is that of whom the store has named.</summary>
public partial class LoginID : SavableSingleton<LoginID>, IEditionsOwn
{
    /// <summary>Known to nobody but this device and the server.</summary>
    public string uuid = "";

    /// <summary>The player's public id, shown on the title before any login.</summary>
    public string display_id = "";

    /// <summary>When the player last opened the notices.</summary>
    public DateTime lastSeenInformationAt;

    public string? portalToken;

    /// <summary>The account was linked again after it had been taken over.</summary>
    public bool isReCooperation;

    /// <summary>The player has deleted his account from this device. Without it, a device that knows no account has lost it.</summary>
    public bool hasLeft;

    /// <summary>No login has succeeded with <see cref="uuid"/> yet: the server has to be told that it is new.</summary>
    public bool isNew;

    /// <summary>An account was taken over: the next login lets go of its old links.</summary>
    public bool isAccountRecover { get; set; }

    /// <summary>The account begins anew.</summary>
    public bool isInitAccount { get; set; }

    public string? twitterToken
    {
        get => field ??= "";
        set;
    }

    public string? facebookToken
    {
        get => field ??= "";
        set;
    }

    /// <summary>
    /// The device belongs to another account from now on, or to none. What the one before has linked must go: for an hour after he was fetched
    /// from elsewhere it would bring him back here.
    /// </summary>
    public void ChangeTo(string uuid)
    {
        this.uuid = uuid;
        display_id = "";
        portalToken = null;
        lastSeenInformationAt = default;
        isNew = false;
    }

    public void TouchLastSeenInformationAt()
    {
        lastSeenInformationAt = App.Now;
        Save();
    }

    public bool CanLoginTwitter() => !string.IsNullOrEmpty(twitterToken);

    public bool CanLoginFacebook() => !string.IsNullOrEmpty(facebookToken);

    public bool CanLoginPortal() => !string.IsNullOrEmpty(portalToken);

    /// <summary>The networks themselves make the tokens: there is none to be made of what is kept here.</summary>
    public static string BuildTwitterToken() => "";

    public static string BuildFacebookToken() => "";

    public void ClearTwitterToken() => twitterToken = null;

    public void ClearFacebookToken() => facebookToken = null;

    public void ClearPortalToken()
    {
        portalToken = null;
        Save();
    }
}
