namespace Orvane.Core;

/// <summary>The account that this device logs in with.</summary>
public partial class LoginID
{
    public static LoginID Instance { get; set; } = new();

    /// <summary>The player's public id, shown on the title before any login.</summary>
    public string display_id = "";
}
