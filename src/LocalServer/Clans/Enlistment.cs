using LocalServer.Storage;

namespace LocalServer.Clans;

/// <summary>What a player has done in one war, for himself and for his alliance.</summary>
public sealed class Enlistment : RoundRecord
{
    /// <summary>Empty until he has chosen, or was assigned.</summary>
    public string ClanCode { get; set; } = "";

    /// <summary>The points that the player has earned for himself: rewards follow from them.</summary>
    public int Points { get; set; }

    /// <summary>What he has done for the alliance. What he did before he chose one comes along.</summary>
    public int Contribution { get; set; }

    /// <summary>The value of <see cref="Points"/> up to which its rewards have been given.</summary>
    public int LastReceivedPoint { get; set; }

    /// <summary>Whether the player has seen how the war ended.</summary>
    public bool KnowsResult { get; set; }

    /// <summary>Whether the player has got what his place and that of his alliance bring.</summary>
    public bool HasPrizes { get; set; }
}

/// <summary>What the players of an alliance have done together in one war.</summary>
public sealed class ClanEffort : Record
{
    public required string ClanCode { get; init; }

    [NeverMoved]
    public required DateTime Round { get; init; }

    public int Points { get; set; }

    public override string Key() => KeyOf(ClanCode, Round);

    public static string KeyOf(string clanCode, DateTime round) => $"{clanCode} {round:yyyyMMdd}";
}
