using Orvane.VO;

namespace Orvane.Battle;

/// <summary>What a battle brought, as a result window shows it.</summary>
public sealed record ResultRewards
{
    public required List<List<UnitVO>> Parties { get; init; }

    /// <summary>What was fought.</summary>
    public string Title { get; init; } = "戦果";

    /// <summary>Stands on the right page when nothing will come there: an empty one looks torn out. Windows with a page of their own have none.</summary>
    public string NoteOnNothing { get; init; } = "";

    public bool IsNothing => Drops.Count + Firsts.Count + NewUnits.Count + Events.Sum(static group => group.Count) == 0;

    /// <summary>What was found and what the first victory brings come out of a chest.</summary>
    public bool FillsChest => Drops.Count + Firsts.Count + NewUnits.Count > 0;

    /// <summary>How the fighter in the portrait takes it.</summary>
    public bool IsGlad { get; init; } = true;

    /// <summary>For each fighter.</summary>
    public int Exp { get; init; }

    public List<ItemVO> Drops { get; init; } = [];

    /// <summary>For the first victory.</summary>
    public List<ItemVO> Firsts { get; init; } = [];

    /// <summary>Whoever has joined, with the first victory or later.</summary>
    public List<UnitVO> NewUnits { get; init; } = [];

    public bool IsFirstVictory { get; init; }

    /// <summary>For what has been gathered in an event; each group begins a page of its own.</summary>
    public List<List<RewardItemVO>> Events { get; init; } = [];

    /// <summary>The larger chest.</summary>
    public bool IsBossStep { get; init; }

    /// <summary>Whose portrait is shown; one by chance when empty.</summary>
    public string WinUnitCode { get; init; } = "";

    /// <summary>The time is among the best.</summary>
    public bool IsRankedIn { get; init; }

    /// <summary>Only when several players fought: they are shown with their damage.</summary>
    public BattleReportVO? Report { get; init; }

    /// <summary>In the training camp nobody gains experience here.</summary>
    public bool IsTrainingCamp { get; init; }

    /// <summary>The first pieces of equipment are among it: the navigator says what they are for.</summary>
    public bool TeachesEquipment { get; init; }

    /// <summary>The player knows the game well now: he is asked what he thinks of it.</summary>
    public bool AsksForReview { get; init; }

    /// <summary>Runs once when all is shown.</summary>
    public Action? Completed { get; init; }
}
