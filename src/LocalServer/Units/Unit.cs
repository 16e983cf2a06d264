using LocalServer.Storage;

namespace LocalServer.Units;

/// <summary>A fighter of a player.</summary>
public sealed class Unit : Record
{
    public required string UnitCode { get; init; }

    public int Rarity { get; init; }

    public int AttributeKind { get; init; }

    /// <summary>The fighter's level.</summary>
    public int JobLevel { get; set; } = 1;

    /// <summary>Experience since the last level.</summary>
    public int Exp { get; set; }

    /// <summary>The soul rank that it has reached; empty before the first.</summary>
    public string EnhancementCode { get; set; } = "";

    /// <summary>The id that requests about the fighter's soul give: that of the fighter himself.</summary>
    public int EnhancementId => Id;

    public int Grade { get; set; } = 1;

    public int AvatarId { get; set; }

    public bool Favorited { get; set; }

    public int MaxWeaponCount { get; set; } = 1;

    /// <summary>How often he was given presents on the day of <see cref="PresentedAt"/>.</summary>
    public int PresentCount { get; set; }

    public DateTime PresentedAt { get; set; }

    public int BreakNum { get; set; }

    /// <summary>The level of his special skills.</summary>
    public int SpecialLevel { get; set; } = 1;

    /// <summary>The grade up to which he has been rewarded for it.</summary>
    public int RewardedGrade { get; set; } = 1;

    public DateTime CreatedAt { get; init; }

    public List<Skill> ActiveAbilities { get; set; } = [];

    public List<int> UnlockedActiveAbilityPositions { get; set; } = [];

    public List<WeaponPreset> WeaponPresets { get; set; } = [];
}

/// <summary>A skill that a fighter has learned.</summary>
public sealed class Skill
{
    public required string ActiveAbilityCode { get; set; }

    public int Exp { get; set; }

    /// <summary>The slot that it is in, from 1; 0 for none.</summary>
    public int Position { get; set; }

    public bool Active { get; set; } = true;
}

public sealed class WeaponPreset
{
    public required int WeaponId { get; init; }

    public required int Position { get; init; }
}
