namespace Orvane.Core;

/// <summary>For an account that is only tried out. Nothing uses it: devices log in with <see cref="LoginID"/>.</summary>
public partial class TemporaryLoginID : SavableSingleton<TemporaryLoginID>
{
    public string uuid = "";
}
