using LocalServer.Storage;

namespace LocalServer.Draws;

/// <summary>What a player has drawn from a gacha: how often, and what came last.</summary>
public sealed class PastDraws : RoundRecord
{
    /// <summary>By which clients know it.</summary>
    public string GachaCode => Code;

    /// <summary>Ten things at once are one draw.</summary>
    public int Count { get; set; }

    /// <summary>The step that comes next; beyond the last there is none.</summary>
    public int StepCount { get; set; } = 1;

    /// <summary>Tens on the way to the next thing that is guaranteed.</summary>
    public int StopperStepCount { get; set; }

    /// <summary>How many times a guaranteed thing has been drawn.</summary>
    public int StopperRepeatCount { get; set; }

    /// <summary>Draws on the day of <see cref="PickedAt"/>, which some gachas limit.</summary>
    public int DailyCount { get; set; }

    public DateTime? PickedAt { get; set; }

    public List<DrawnItem> Items { get; set; } = [];

    /// <summary>What lies before the player until he keeps it or draws again.</summary>
    public List<DrawnItem> Offered { get; set; } = [];

    /// <summary>Home no longer reminds the player of it: he has drawn.</summary>
    public bool IsIconHidden { get; set; }
}

/// <param name="SpecialUp">By how much it raises the special skills of a fighter who is there already.</param>
public sealed record DrawnItem(string ItemCode, int Quantity, int SpecialUp = 0);
