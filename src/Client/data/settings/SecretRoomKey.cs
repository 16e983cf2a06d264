namespace Orvane.Core;

/// <summary>The pass phrase of the last closed room.</summary>
public partial class SecretRoomKey : SavableSingleton<SecretRoomKey>, IPlayersOwn
{
    public string? secretKey;
}
