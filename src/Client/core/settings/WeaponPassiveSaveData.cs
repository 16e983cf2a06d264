namespace Orvane.Core;

/// <summary>Whether choosing a weapon's special effect asks back.</summary>
public partial class WeaponPassiveSaveData : SavableSingleton<WeaponPassiveSaveData>
{
    public bool _confirmation = true;
}
