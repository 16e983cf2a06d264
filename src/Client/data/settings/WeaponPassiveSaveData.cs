using System.Text.Json.Serialization;

namespace Orvane.Core;

/// <summary>Whether choosing a weapon's special effect asks back.</summary>
public partial class WeaponPassiveSaveData : SavableSingleton<WeaponPassiveSaveData>, IPlayersOwn
{
    public bool _confirmation = true;

    [JsonIgnore]
    public bool confirmation
    {
        get => _confirmation;
        set => _confirmation = value;
    }
}
