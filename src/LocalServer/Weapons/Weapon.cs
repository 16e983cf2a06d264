using LocalServer.Storage;

namespace LocalServer.Weapons;

/// <summary>A weapon of a player.</summary>
public sealed class Weapon : Record
{
    public required string WeaponCode { get; init; }

    /// <summary>The fighter who carries it; 0 for none.</summary>
    public int UnitId { get; set; }

    /// <summary>The weapon's place among those of its fighter, from 1.</summary>
    public int Position { get; set; }

    public int Level { get; set; } = 1;

    public int Exp { get; set; }

    public bool Favorited { get; set; }

    /// <summary>Some fighter keeps it in his set.</summary>
    public bool IsSetPresets { get; set; }

    public List<Stamp> WeaponPassiveAbilities { get; set; } = [];
}

/// <summary>A passive ability stamped onto a weapon.</summary>
public sealed class Stamp
{
    public const int MostOnWeapon = 10;

    public required int Id { get; init; }

    /// <summary>The slot that it is in, from 0.</summary>
    public required int Position { get; init; }

    public string PassiveAbilityCode { get; set; } = "";

    public int Rarity { get; set; }

    /// <summary>One that was drawn and waits for the player to take or leave it.</summary>
    public string? SelectedPassiveCode { get; set; }

    public int SelectedRarity { get; set; }

    public string? UsedItemCode { get; set; }

    public bool IsLock { get; set; }

    public int RequireLevel { get; set; }
}
