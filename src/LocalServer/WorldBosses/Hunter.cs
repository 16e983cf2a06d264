using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.WorldBosses;

/// <summary>What a player has done against a boss in one round.</summary>
public sealed class Hunter : RoundRecord
{
    public int Points { get; set; }

    /// <summary>The value of <see cref="Points"/> up to which its rewards have been given.</summary>
    public int LastReceivedPoint { get; set; }

    /// <summary>Attacks on the day of <see cref="AttackedAt"/>: each day allows only so many.</summary>
    public int Attacks { get; set; }

    public DateTime AttackedAt { get; set; }

    /// <summary>The enemies that have not fallen since he struck them: he has a share in what they leave behind.</summary>
    public List<string> Struck { get; init; } = [];

    /// <summary>Whether the player has got what his places in the rankings bring.</summary>
    public bool HasPrizes { get; set; }

    protected override void Close(Call call, Row row) => new WorldBoss(call, row).SendPrizes();
}
