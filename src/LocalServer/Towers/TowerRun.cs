using LocalServer.Storage;

namespace LocalServer.Towers;

/// <summary>How far a player has come in a tower, and what his fighters have left.</summary>
public sealed class TowerRun : Record
{
    public required string TowerCode { get; init; }

    public string CurrentStepCode { get; set; } = "";

    public int CurrentWallHp { get; set; }

    public DateTime BeganAt { get; set; }

    /// <summary>The day on which all fighters were last healed by themselves; only in an event's tower.</summary>
    public DateTime RestedAt { get; set; }

    public DateTime? LastRevivedAt { get; set; }

    /// <summary>When the run ends by itself; null for a tower that is never reset.</summary>
    public DateTime? NextResetAt { get; set; }

    /// <summary>Set once the whole tower is climbed.</summary>
    public DateTime? LastStepCompletedAt { get; set; }

    /// <summary>The entry is paid.</summary>
    public bool Initialized { get; set; }

    /// <summary>The highest step of an event's tower whose reward has been given.</summary>
    public int RewardedTo { get; set; }

    public string RuleChoiceCode { get; set; } = "";

    public List<TowerUnit> Units { get; set; } = [];

    public List<Chest> Chests { get; set; } = [];

    public override string Key() => KeyOf(PlayerId, TowerCode);
}

/// <summary>What a fighter has left, with and without what he carries.</summary>
public sealed class TowerUnit
{
    public required int Id { get; init; }

    public required int UnitId { get; init; }

    public int Hp { get; set; }

    public int Mp { get; set; }

    public int RealHp { get; set; }

    public int RealMp { get; set; }

    /// <summary>All that he had, with what he carried, when this was noted.</summary>
    public int FullHp { get; set; }

    public int FullMp { get; set; }
}

public sealed class Chest
{
    public required int Id { get; init; }

    public required string Code { get; init; }

    public required DateTime DroppedAt { get; init; }
}
