using System.ComponentModel.DataAnnotations.Schema;
using LocalServer.Storage;

namespace LocalServer.Duels;

/// <summary>How good a player is at duels, over all seasons, and against whom he may fight now.</summary>
[Table("standing")]
public sealed class Duelist : Record
{
    public const int FirstRate = 1000;

    /// <summary>How much a duel between equals moves their rates.</summary>
    private const int Stake = 32;
    private const double Spread = 400;

    public int Rate { get; set; } = FirstRate;

    /// <summary>The strongest first.</summary>
    public List<int> RivalIds { get; set; } = [];

    /// <summary>How strong they were when they were chosen. Older games did not note it.</summary>
    public List<int> RivalPowers { get; set; } = [];

    /// <summary>The season for which they were chosen, by what the player goes with there. Older games did not note it.</summary>
    public string RivalsSeason { get; set; } = "";

    /// <summary>He has begun a duel, and had the one that is free.</summary>
    public bool HasFought { get; set; }

    public bool HasWon { get; set; }

    public override string Key() => KeyOf(PlayerId);

    public static Duelist Of(Records records, int playerId) => Find(records, playerId) ?? records.Add(new Duelist { PlayerId = playerId });

    /// <summary>Nothing before he has first been to the arena.</summary>
    public static Duelist? Find(Records records, int playerId) => records.Find<Duelist>(KeyOf(playerId));

    /// <summary>What the winner of a duel gains the other loses: the more, the less it was expected.</summary>
    public static void Settle(Records records, int playerId, int rivalId, bool won)
    {
        var (own, other) = (Of(records, playerId), Of(records, rivalId));
        var expected = 1 / (1 + Math.Pow(10, (other.Rate - own.Rate) / Spread));
        var change = (int)Math.Round(Stake * ((won ? 1 : 0) - expected));
        own.Rate = Math.Max(0, own.Rate + change);
        other.Rate = Math.Max(0, other.Rate - change);
    }

    private static string KeyOf(int playerId) => $"of {playerId}";
}
